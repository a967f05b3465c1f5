import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { useNavigator } from '@/navigation/toolkit';
import { timing } from '@/platform/animation';
import { prefersReducedMotion } from '@/platform/reducedMotion';
import { seatSelectAndContinueToCartOrBilling } from '@/shop/buying/chooseSeats';
import { areTicketTypesLoading } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { Icon, MainButton } from '@/ui';
import { reportPress } from './AddToCartButton';
import { purchase } from './purchase';

/** Buys the chosen seats. */
export const ConfirmationNextButton = () => {
  const dispatch = useDispatch();
  const navigation = useNavigator();
  const isLoading = useSelector(areTicketTypesLoading);
  return (
    <MainButton
      title="Buy Now"
      capitals={false}
      iconAfter={<SwayingArrow />}
      disabled={isLoading}
      onPress={() =>
        dispatch(
          purchase({
            flow: () => dispatch(seatSelectAndContinueToCartOrBilling()),
            navigation,
            report: () => reportPress('BuyNowActivity'),
          }),
        )
      }
    />
  );
};

const SwayingArrow = () => {
  const [sway] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (prefersReducedMotion()) return undefined;
    const swaying = Animated.loop(timing(sway, { toValue: 1, duration: 1000, easing: Easing.linear }));
    swaying.start();
    return () => swaying.stop();
  }, [sway]);

  const between = (outputRange: string[] | number[]) =>
    sway.interpolate({ inputRange: [0, 0.5, 1], outputRange, easing: Easing.out(Easing.ease) });
  return (
    <Animated.View
      style={{ transform: [{ translateX: between([0, -5, 0]) }, { rotate: between(['0deg', '-3deg', '0deg']) }] }}
    >
      <Icon name="arrow-forward" size={20} />
    </Animated.View>
  );
};
