import { StyleSheet, View } from 'react-native';
import { printServerDateTime, printServerTime } from '@/core/dates';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { uppercaseFirst } from '@/core/util/text';
import {
  firstCartItemEndDateTime,
  firstCartItemProductId,
  firstCartItemProductType,
  firstCartItemStartDateTime,
} from '@/shop/cart/firstCartItem.selectors';
import {
  getHasTimedInventory,
  productOperatingHoursByIdAndDay,
} from '@/shop/catalog/catalogData/catalogData.selectors';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { CartItemChangeDate } from './CartItemChangeDate';

/** The days of a stay. */
export const CartItemDateTimeForHotel = () => {
  const day = { excludeTime: true, useShortNames: true };
  return (
    <>
      <TwoHalves
        left={['Check-in', printServerDateTime(useSelector(firstCartItemStartDateTime), day)]}
        right={['Check-out', printServerDateTime(useSelector(firstCartItemEndDateTime), day)]}
      />
      <CartItemChangeDate changeLabel="Change Dates" />
    </>
  );
};

/** The day of anything else, and when to be there. */
export const CartItemDateTimeForActivity = () => {
  const start = useSelector(firstCartItemStartDateTime);
  const productId = useSelector(firstCartItemProductId);
  const kind = uppercaseFirst(useSelector(firstCartItemProductType));
  const isTimed = useSelector((state) => getHasTimedInventory(state, { productId }));
  const hours = useSelector((state) => productOperatingHoursByIdAndDay(state, { productId, day: start }));
  const day = printServerDateTime(start, { excludeTime: true, excludeYear: true, useShortNames: true });
  return (
    <>
      <TwoHalves
        left={[`${kind} Day`, day]}
        right={isTimed ? [`${kind} Time`, printServerTime(start)] : ['Hours of operation', hours]}
      />
      <CartItemChangeDate />
    </>
  );
};

type Half = readonly [label: string, value: string];

const TwoHalves = ({ left, right }: { left: Half; right: Half }) => {
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      {[left, right].map(([label, value], index) => (
        <View key={label} style={[styles.half, index === 1 && [styles.second, { borderLeftColor: colors.line }]]}>
          <Text style={[TYPE.small, { color: colors.quiet }]}>{label}</Text>
          <Text style={styles.value}>{value}</Text>
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: SPACE.sm },
  half: { flex: 1 },
  second: { paddingLeft: SPACE.lg, borderLeftWidth: 1 },
  value: { ...TYPE.row, fontSize: 18, lineHeight: 24 },
});
