import { StyleSheet } from 'react-native';
import { ACTIONS, TYPES } from '@/analytics';
import type { Promotion as PromotionRecord } from '@/api/types/orderItems';
import { getConfig } from '@/core/config/app.config';
import type { ProductType } from '@/core/config/productTypes';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { alpha } from '@/core/theme/palette';
import {
  getEventItems,
  getLastPurchase,
  getLowestQuantityInAggregateForEventItemsWithThreshold,
} from '@/shop/product/eventItems.selectors';
import { getProductInfo } from '@/shop/product/productState.selectors';
import { COLOR, Divider, Icon, LitBox, Promotion, Ripple, Text } from '@/ui';
import { removeHTMLEntities } from '@/ui/htmlText';
import { useTheme } from '@/ui/theme';
import { LastBooked, showLastPurchase } from '../search/badges/LastBooked';
import { LowestCapacityLeft } from '../search/badges/LowestCapacityLeft';
import { SoldOutSection } from '../search/badges/SoldOutSection';
import { CycleAnimation } from './CycleAnimation';
import { showTextSheet } from './textSheet';

/** What the card of the product in the results knows, too. */
export interface Urgency {
  hasPromotions?: boolean;
  promotions?: readonly PromotionRecord[];
  anySoldOut?: boolean;
}

/** What there is to know before choosing a time or a room. */
export const ProductDetailsSummary = ({ productType, ...urgency }: Urgency & { productType: ProductType }) => (
  <>
    <UrgencyStrip {...urgency} productType={productType} />
    <Description productType={productType} />
  </>
);

const UrgencyStrip = ({
  productType,
  hasPromotions = false,
  promotions = [],
  anySoldOut = false,
}: Urgency & { productType: ProductType }) => {
  const lastPurchase = useSelector(getLastPurchase);
  const limit = getConfig([productType, 'lowestCapacity'])?.limit ?? 0;
  const lowestCapacity = useSelector((state) =>
    getLowestQuantityInAggregateForEventItemsWithThreshold(state, getEventItems(state), limit),
  );
  return (
    <LitBox color={COLOR.ardenza.colorArdenzaOrange} plateStyle={styles.plate} style={styles.strip}>
      <CycleAnimation>
        {hasPromotions &&
          promotions.map(({ '@Id': id, Type, Name }) => (
            <Promotion key={id} {...look} type={Type} title={Name?.toUpperCase()} />
          ))}
        {showLastPurchase(lastPurchase) && <LastBooked {...look} lastPurchase={lastPurchase} />}
        {anySoldOut && productType !== 'HOTEL' && <SoldOutSection {...look} anySoldOut />}
        {lowestCapacity && <LowestCapacityLeft {...look} lowestCapacity={lowestCapacity} productType={productType} />}
      </CycleAnimation>
    </LitBox>
  );
};

const Description = ({ productType }: { productType: ProductType }) => {
  const { colors } = useTheme();
  const { ProductName, Content: { ShortDescription: short, Description: long } = {} } = useSelector(getProductInfo);
  if (!short && !long) return null;
  return (
    <>
      <Ripple
        i13nModel={{
          type: TYPES.DESCRIPTION,
          category: `${productType} Description`,
          action: ACTIONS.CLICK,
          label: `Open ${productType} description`,
        }}
        onPress={() => showTextSheet(ProductName, long)}
        style={styles.row}
      >
        <Text numberOfLines={3} style={styles.words}>
          {removeHTMLEntities(short || long)}
        </Text>
        <Icon name="chevron-right" size={34} color={alpha(colors.text, 0.6)} style={styles.sign} />
      </Ripple>
      <Divider style={styles.divider} />
    </>
  );
};

const look = {
  iconSize: 18,
  iconColor: COLOR.white,
  textStyle: { fontSize: 15, fontWeight: '500', color: COLOR.white },
} as const;

const styles = StyleSheet.create({
  strip: { minHeight: 35, borderRadius: 0, overflow: 'hidden' },
  plate: { left: 0, right: 0, borderRadius: 0 },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: SPACE.md, paddingLeft: SPACE.lg },
  words: { ...TYPE.body, flex: 1 },
  sign: { marginHorizontal: -SPACE.xs },
  divider: { marginVertical: 0 },
});
