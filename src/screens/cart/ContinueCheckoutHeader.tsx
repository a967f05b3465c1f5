import { Animated, StyleSheet, View } from 'react-native';
import { useSelector, useTimedSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import { COLUMN, SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import { formatUsd } from '@/core/util/money';
import { counted } from '@/core/util/text';
import { useNavigator } from '@/navigation/toolkit';
import { BestPriceGuarantee } from '@/screens/shared/cart/BestPriceGuarantee';
import { useLapsedLine } from '@/screens/shared/cart/useLapsedLine';
import { useTimeToBook } from '@/screens/shared/cart/useTimeToBook';
import { cartItemsSelector, hasCartLostSeats } from '@/shop/cart/cart.selectors';
import { cartItemSubtotalsSelector } from '@/shop/cart/cartTotals.selectors';
import { firstCartItemProductType } from '@/shop/cart/firstCartItem.selectors';
import { MainButton, Surface, Text } from '@/ui';
import { between } from '@/ui/layouts/scrollLinked/scrollLinked';
import { CartBreadCrumbBar } from './CartBreadCrumbBar';
import { CartCountdownTimer } from './CartCountdownTimer';

const heights = { steps: 36, subtotal: 25, timer: 25, comfort: 55 };
/** Over and under the subtotal, and over the button. */
const MARGIN = 8;
/** So far the list is scrolled when only the button is left. */
const COLLAPSE_DISTANCE = 170;

/** Hotels are not held for the shopper. */
const isTimed = (state: AppState) => firstCartItemProductType(state) !== 'HOTEL' && !hasCartLostSeats(state);

/** How high it is before the list is scrolled. */
export const headerHeight = (state: AppState): number =>
  heights.steps + heights.subtotal + (isTimed(state) ? heights.timer : 0) + SIZE.button + 3 * MARGIN + heights.comfort;

/** What the cart costs, and the way to pay for it. All but the button gives way while the list is scrolled. */
export const ContinueCheckoutHeader = ({ scrolled }: { scrolled: Animated.Value }) => {
  const { navigate } = useNavigator();
  const hasLapsedLine = useLapsedLine();
  const hasTimer = useTimedSelector(isTimed);
  const { secondsLeft, lockEnd } = useTimeToBook();
  const { subtotal } = useSelector(cartItemSubtotalsSelector);
  const count = useSelector((state) => cartItemsSelector(state).length);

  const shrinking = (from: number, to = 0) => between(scrolled, [0, COLLAPSE_DISTANCE], [from, to]);
  const opacity = between(scrolled, [0, 100], [1, 0]);

  return (
    <Surface elevation="topBar" style={styles.header}>
      <View style={COLUMN}>
        <CartBreadCrumbBar style={{ height: shrinking(heights.steps), opacity }} />
        <Animated.View
          style={[styles.row, { height: shrinking(heights.subtotal), marginVertical: shrinking(MARGIN), opacity }]}
        >
          <Text style={styles.subtotal}>{`Subtotal (${counted(count, 'item')}):`}</Text>
          <Text style={TYPE.priceInBar}>{formatUsd(subtotal)}</Text>
        </Animated.View>
        {hasTimer && (
          <CartCountdownTimer
            key={lockEnd}
            text="Time left to book tickets"
            seconds={secondsLeft}
            style={[styles.clipped, { height: shrinking(heights.timer), opacity }]}
          />
        )}
        <MainButton
          iconBefore="lock"
          title="CONTINUE CHECKOUT"
          onPress={() => hasLapsedLine() || navigate('Billing')}
          style={styles.button}
        />
        <Animated.View style={[styles.comfort, { height: shrinking(heights.comfort, 7), opacity }]}>
          <BestPriceGuarantee />
          <Text style={styles.secure}>Your Payment is Secure</Text>
        </Animated.View>
      </View>
    </Surface>
  );
};

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, width: '100%', paddingHorizontal: SPACE.md, zIndex: 1 },
  clipped: { overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', overflow: 'hidden' },
  subtotal: { ...TYPE.bar, fontWeight: '700' },
  button: { marginTop: MARGIN },
  comfort: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  secure: { ...TYPE.small, fontWeight: '700' },
});
