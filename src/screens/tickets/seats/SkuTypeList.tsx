import { memo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ACTIONS } from '@/analytics';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { RADIUS, SPACE } from '@/core/theme/design.tokens';
import { selectTicketType } from '@/shop/tickets/skuQuantities/skuQuantities.actions';
import { getSelectedTicketType } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { getBestFitTicketColorMap, getPurchasableFromAvailableSkus } from '@/shop/tickets/skuSeating/bestFit.selectors';
import { Ripple } from '@/ui';
import { useTheme } from '@/ui/theme';
import { QuantityChangeButton } from './QuantityChangeButton';
import { seatColor } from './seatMap.selectors';
import { priceText, SeatPrice } from './SeatPrice';
import { useSeatState } from './useSeatState';

/** The prices at which so many tickets can be had, and the button that changes their number. */
export const SkuTypeList = () => {
  const state = useSeatState();
  const { colors } = useTheme();
  const picked = useSelector(getSelectedTicketType);
  const codes = getBestFitTicketColorMap(state);
  const ticketTypes = getPurchasableFromAvailableSkus(state);
  const prices = ticketTypes.map(({ Price }) => priceText(Price));
  return (
    <View style={[styles.bar, { backgroundColor: colors.surface, borderBottomColor: colors.hairline }]}>
      <ScrollView
        horizontal
        role="radiogroup"
        aria-label="Price"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.chips}
      >
        <PriceChip isChosen={!picked} />
        {ticketTypes.map(({ '@EquivalencyKey': key = '', '@SkuName': name, Price }) => (
          <PriceChip
            key={key}
            ticketType={key}
            price={Price}
            name={name}
            colorCode={codes[key]}
            isChosen={key === picked}
            sharesPrice={prices.filter((price) => price === priceText(Price)).length > 1}
          />
        ))}
      </ScrollView>
      <QuantityChangeButton />
    </View>
  );
};

interface PriceChipProps {
  /** An equivalency key; without it, the chip stands for all. */
  ticketType?: string;
  price?: number;
  name?: string;
  colorCode?: string;
  isChosen: boolean;
  /** Only its colour tells it from another chip: screen readers get the name, too. */
  sharesPrice?: boolean;
}

const PriceChip = memo(function PriceChip({
  ticketType,
  price,
  name,
  colorCode,
  isChosen,
  sharesPrice,
}: PriceChipProps) {
  const dispatch = useDispatch();
  const { word } = useTheme();
  const color = seatColor(colorCode);
  return (
    <Ripple
      role="radio"
      aria-checked={isChosen}
      aria-label={sharesPrice ? `${priceText(price)}, ${name}` : priceText(price)}
      hitSlop={{ top: 6, right: 4, bottom: 6, left: 4 }}
      rippleColor={color}
      shadeColor={color}
      i13nModel={{ type: 'filter', category: 'SkuFilter', action: ACTIONS.CLICK, label: name }}
      onPress={() => dispatch(selectTicketType({ ticketType }))}
      style={styles.chip}
    >
      <SeatPrice price={price} color={color} wordColor={word(color)} isChosen={isChosen} style={styles.price} />
    </Ripple>
  );
});

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 56, borderBottomWidth: StyleSheet.hairlineWidth },
  chips: { alignItems: 'center', columnGap: SPACE.sm, paddingHorizontal: SPACE.md },
  chip: { borderRadius: RADIUS.round },
  price: { height: 34, paddingHorizontal: 14, borderRadius: RADIUS.round },
});
