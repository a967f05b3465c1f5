import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { getConfig } from '@/core/config/app.config';
import { getPacificOrbelDate } from '@/core/dates';
import { useSelector, useTimedSelector } from '@/core/store/hooks';
import { SPACE } from '@/core/theme/design.tokens';
import { HighlightedReviews } from '@/screens/shared/product/HighlightedReviews';
import { cartItemsSelector, hasCartLostSeats } from '@/shop/cart/cart.selectors';
import { secondsToSkuExpiration } from '@/shop/cart/lines/cartItem.selectors';
import { Divider } from '@/ui';
import { useTellTicketsExpired } from '@/ui/overlays/useTellTicketsExpired';
import { WARNING_SECONDS } from '@/ui/widgets/CountdownTimer';
import { BillingTerms } from '../BillingTerms';
import { BillingItemTimeLeft } from '../lines/BillingItemTimeLeft';
import { CartItemAssignedSeatsSummary } from '../lines/CartItemAssignedSeatsSummary';
import { CartItemDateTimeForActivity, CartItemDateTimeForHotel } from '../lines/CartItemDateTime';
import { CartItemRiskFreeMessage } from '../lines/CartItemRiskFreeMessage';
import { CartItemTicketingMessage } from '../lines/CartItemTicketingMessage';
import { CartItemTicketsSummary } from '../lines/CartItemTicketsSummary';
import { BillingRoomPreferences } from '../rooms/BillingRoomPreferences';
import { UpgradeHotelRoomOffer } from '../rooms/UpgradeHotelRoomOffer';
import type { CheckoutProduct } from '../steps';
import { BillingInformation } from '../totals/BillingInformation';
import { CartItemTotalDueNow } from '../totals/CartItemTotalDueNow';
import { BillingTravelerInfo } from '../travelers/BillingTravelerInfo';
import { BillingHeader } from './BillingHeader';

/** The review of an order of one item: all about it from top to bottom, then who it is for. */
export const SingleItemBilling = ({ productType }: CheckoutProduct) => {
  const cartItems = useSelector(cartItemsSelector);
  const [item] = cartItems;
  const isHotel = productType === 'HOTEL';
  return (
    <>
      <BillingHeader />
      <View style={styles.page}>
        <Divider />
        {item?.['@ProductId'] !== undefined && productType && (
          <HighlightedReviews
            productId={item['@ProductId']}
            productType={productType}
            phraseQueries={getConfig([productType, 'highlightedReviewsPhrases'])}
            divider={<Divider />}
          />
        )}
        {isHotel ? <BillingInformation showOnlyTotal cartItems={cartItems} /> : <CartItemTotalDueNow />}
        <Divider />
        {isHotel ? <CartItemDateTimeForHotel /> : <CartItemDateTimeForActivity />}
        <Divider />
        {item && (
          <>
            <CartItemAssignedSeatsSummary cartItem={item} />
            <EndingSeats item={item} />
          </>
        )}
        <CartItemTicketsSummary />
        <Divider />
        {isHotel && item && <UpgradeHotelRoomOffer cartItem={item} />}
        <CartItemTicketingMessage />
        <CartItemRiskFreeMessage />
        <BillingTravelerInfo />
        {isHotel && item && <BillingRoomPreferences cartItem={item} />}
        <BillingTerms cartItems={cartItems} />
      </View>
    </>
  );
};

/** Seats that can be held for longer now, or are lost. Until then the countdown above the page is the only one. */
const EndingSeats = ({ item }: { item: OrderItem }) => {
  const areLost = useTimedSelector(hasCartLostSeats);
  const isEnding = useTimedSelector(
    () => (secondsToSkuExpiration(getPacificOrbelDate(), item) ?? Infinity) <= WARNING_SECONDS,
  );
  const tellLost = useEffectEvent(useTellTicketsExpired());
  const wereLost = useRef(areLost);
  useEffect(() => {
    if (areLost && !wereLost.current) tellLost();
    wereLost.current = areLost;
  }, [areLost]);
  return (areLost || isEnding) && <BillingItemTimeLeft item={item} />;
};

const styles = StyleSheet.create({ page: { paddingHorizontal: SPACE.lg } });
