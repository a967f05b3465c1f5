import { StyleSheet, View } from 'react-native';
import { equivalencyKey } from '@/api/records/sku.equivalencyKey';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { changeQuantity } from '@/core/uiSlices/quantitySelect.actions';
import { toggle } from '@/core/uiSlices/simpleToggle.actions';
import { toggleSelectSku } from '@/core/uiSlices/simpleToggle.selectors';
import { useChangeUnderFinger } from '@/platform/patience';
import { getMinimumQuantity, isSkuSoldOut } from '@/shop/tickets/productSkus/ticketsLeft';
import { COLOR, MainButton, Price, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import type { SkuRowProps } from './SkuRow';

/** What a ticket costs, and the button that chooses it. */
export const SkuAvailable = ({ sku, onSelect }: Pick<SkuRowProps, 'sku' | 'onSelect'>) => {
  const dispatch = useDispatch();
  const toggleSelector = toggleSelectSku(sku['@ItemId'] ?? '');
  const isSelected = useSelector(toggleSelector) ?? false;
  const verb = isSelected ? 'Remove' : 'Select';
  useChangeUnderFinger(isSelected);

  // Both at once, so that the row never shows a choice without a number.
  const press = () => {
    dispatch(toggle(toggleSelector));
    dispatch(changeQuantity({ id: equivalencyKey(sku) ?? '', newCount: isSelected ? 0 : getMinimumQuantity(sku) }));
    if (!isSelected) onSelect?.(sku);
  };

  return (
    <View style={styles.row}>
      <SkuPrice sku={sku} />
      {isSkuSoldOut(sku) ? (
        <MainButton inList disabled title="Sold Out" disabledColor={COLOR.red500} />
      ) : (
        <MainButton
          inList
          title={verb}
          aria-label={`${verb} ${sku['@SkuName']}`}
          color={isSelected ? COLOR.red500 : COLOR.ardenza.colorArdenzaOrange}
          onPress={press}
        />
      )}
    </View>
  );
};

const SkuPrice = ({ sku }: Pick<SkuRowProps, 'sku'>) => {
  const { colors } = useTheme();
  const { Price: price = 0, BasePrice: base = price } = sku;
  const discount = sku['@IsAvailable'] ? Math.round((100 * (base - price)) / base) : 0;
  const isReduced = discount >= 1 && Math.round(base) > Math.round(price);
  return (
    <View style={[styles.price, !sku['@IsAvailable'] && styles.gone]}>
      {isReduced && <Text style={[TYPE.small, { color: colors.emberWord }]}>{`-${discount}% Today!`}</Text>}
      <Price price={price} former={isReduced ? base : undefined} size="bar" />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: SPACE.sm,
    marginTop: SPACE.xs,
  },
  price: { alignItems: 'flex-start' },
  gone: { opacity: 0.5 },
});
