import { Fragment } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { ACTIONS, TYPES } from '@/analytics';
import { getConfig } from '@/core/config/app.config';
import type { ProductType } from '@/core/config/productTypes';
import { convertServerDateTime, printServerDateTime } from '@/core/dates';
import { useDispatch } from '@/core/store/hooks';
import { SPACE } from '@/core/theme/design.tokens';
import { formatUsd } from '@/core/util/money';
import { hasPages } from '@/navigation/routePaths';
import { useNavigator } from '@/navigation/toolkit';
import type { EventItem } from '@/shop/product/eventItems.selectors';
import { resetSkuSelection } from '@/shop/tickets/resetSkuSelection';
import { Divider, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { generateDetails } from './generateDetails';
import { SkuSelectionAttraction } from './SkuSelectionAttraction';
import { SkuSelectionShow } from './SkuSelectionShow';

interface ProductDetailsSkuSliceProps {
  skus: readonly EventItem[];
  productType: ProductType;
}

/** The times of one day: up to three as rows, more of them as cards in a strip. */
export const ProductDetailsSkuSlice = ({ skus, productType }: ProductDetailsSkuSliceProps) => {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const { navigate } = useNavigator();
  const available = skus.filter((sku) => sku['@IsAvailable']);

  const propsOf = (sku: EventItem) => {
    const details = generateDetails(sku);
    const day = printServerDateTime(sku.StartDate, { excludeTime: true, excludeYear: true });
    const dateTime = urlDateTime(sku);
    return {
      ...details,
      about: [day, details.price !== undefined && formatUsd(details.price, 0)].filter(Boolean).join(', '),
      i13nModel: { category: productType, action: ACTIONS.CLICK, type: TYPES.LINK, label: dateTime },
      onPress: () => {
        const { '@ProductId': productId } = sku;
        if (!hasPages(productType) || productId === undefined) return;
        dispatch(resetSkuSelection());
        navigate(`${productType}_SkuSelection`, {
          productId,
          productType,
          dateTime,
          skuId: sku['@SkuId'],
          productName: sku['@ProductName'],
        });
      },
    };
  };

  return (
    <>
      <View style={[styles.line, { backgroundColor: colors.line }]} />
      {available.length === 0 ? (
        <SkuSelectionNoShow productType={productType} />
      ) : available.length > MOST_ROWS ? (
        <FlatList
          horizontal
          data={available}
          keyExtractor={({ StartDate }, index) => `${index}-${StartDate}`}
          initialNumToRender={5}
          indicatorStyle="black"
          renderItem={({ item }) => <SkuSelectionAttraction {...propsOf(item)} />}
          style={styles.strip}
          contentContainerStyle={styles.cards}
        />
      ) : (
        <View style={styles.rows}>
          {available.map((sku, index) => (
            <Fragment key={`${index}-${sku.StartDate}`}>
              {index > 0 && <Divider style={styles.divider} />}
              <SkuSelectionShow {...propsOf(sku)} productType={productType} />
            </Fragment>
          ))}
        </View>
      )}
    </>
  );
};

const MOST_ROWS = 3;

/** The day and the time as links have them: "20200305-1930". */
const urlDateTime = ({ StartDate }: EventItem): string => {
  const { year, month, day, hour, minute } = convertServerDateTime(StartDate);
  return `${year}${month}${day}-${hour}${minute}`;
};

const SkuSelectionNoShow = ({ productType }: { productType: ProductType }) => {
  const { colors } = useTheme();
  return (
    <View style={styles.noShow}>
      <Text style={[styles.noShowWords, { color: colors.disabled }]}>
        {getConfig([productType, 'unavailableMessage'])}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  line: { width: 1, marginVertical: 10 },
  rows: { flex: 1, justifyContent: 'center' },
  divider: { marginVertical: 0, marginHorizontal: SPACE.md },
  strip: { flex: 1 },
  cards: { gap: SPACE.sm, padding: SPACE.sm },
  noShow: { flex: 1, minHeight: 60, alignItems: 'center', justifyContent: 'center' },
  noShowWords: { fontSize: 16, lineHeight: 22, fontWeight: '500', textAlign: 'center' },
});
