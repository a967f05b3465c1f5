import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { useSelector } from '@/core/store/hooks';
import { useIsInFront } from '@/navigation/toolkit';
import { timing } from '@/platform/animation';
import { prefersReducedMotion } from '@/platform/reducedMotion';
import { reportPress } from '@/screens/tickets/AddToCartButton';
import { usePurchase } from '@/screens/tickets/purchase';
import { seatSelectAndContinueToCartOrBilling } from '@/shop/buying/chooseSeats';
import { areTicketTypesLoading } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { Icon, MainButton } from '@/ui';

/** Buys the chosen seats. */
export const ConfirmationNextButton = () => {
  const buy = usePurchase();
  const isLoading = useSelector(areTicketTypesLoading);
  return (
    <MainButton
      title="Buy Now"
      capitals={false}
      iconAfter={<SwayingArrow />}
      disabled={isLoading}
      onPress={() =>
        buy({
          flow: ({ dispatch }) => dispatch(seatSelectAndContinueToCartOrBilling()),
          report: () => reportPress('BuyNowActivity'),
        })
      }
    />
  );
};

const SwayingArrow = () => {
  const isInFront = useIsInFront();
  const [sway] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!isInFront || prefersReducedMotion()) return undefined;
    const move = (toValue: number) => timing(sway, { toValue, duration: 500, easing: Easing.out(Easing.ease) });
    const swaying = Animated.loop(Animated.sequence([move(1), move(0)]));
    swaying.start();
    return () => swaying.stop();
  }, [sway, isInFront]);

  const between = (outputRange: string[] | number[]) => sway.interpolate({ inputRange: [0, 1], outputRange });
  return (
    <Animated.View style={{ transform: [{ translateX: between([0, -5]) }, { rotate: between(['0deg', '-3deg']) }] }}>
      <Icon name="arrow-forward" size={20} />
    </Animated.View>
  );
};
