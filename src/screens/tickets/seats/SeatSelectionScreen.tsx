import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector, useStore } from '@/core/store/hooks';
import { useIsInFront } from '@/navigation/toolkit';
import { spring, timing } from '@/platform/animation';
import { onBackPress } from '@/platform/backButton';
import { keepFocus, moveFocus } from '@/platform/focus';
import { prefersReducedMotion } from '@/platform/reducedMotion';
import { unreachable } from '@/platform/unreachable';
import { ConfirmationPanel } from '@/screens/tickets/purchase';
import { loadSeatMapPage } from '@/shop/buying/seatsToCart';
import { isProcessingCart } from '@/shop/cart/cart.selectors';
import { leaveChoice, useIsUnderWay } from '@/shop/cart/oneAtATime';
import { setSelectedDateTime } from '@/shop/tickets/productSkus/productSkus.actions';
import { hasAssignedSeats, hasSeatAvailability } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { Indicator } from '@/ui';
import { useElapsed } from '@/ui/useElapsed';
import { ConfirmationLayer } from './ConfirmationLayer';
import { SeatMapSVG } from './SeatMapSVG';
import { SeatSelectionHeader } from './SeatSelectionHeader';
import { SeatSelectionLayout } from './SeatSelectionLayout';

/**
 * Where the shopper chooses seats, on the map of the house or in the list below it. A panel comes up over the list to have
 * them confirmed. `dateTime` has the form of links.
 */
export const SeatSelectionScreen = ({ dateTime }: { dateTime?: string }) => {
  useSeats(dateTime);
  const { panel, isUp, isShown, position, raise, lower, standing } = usePanel();
  const isProcessing = useSelector(isProcessingCart);
  const takesLong = useElapsed(300, useIsUnderWay());
  const { height } = useWindowDimensions();
  const slide = prefersReducedMotion() ? 0 : height;
  const between = (outputRange: [number, number]) =>
    position.interpolate({ inputRange: [0, 1], outputRange, extrapolate: 'clamp' });

  return (
    <SeatSelectionHeader preventDefaultBack={isShown} onBack={lower}>
      <Indicator fullScreen shouldDisplay={isProcessing || takesLong}>
        <View style={styles.half}>
          <SeatMapSVG isSeatSelectionEnabled={!isShown} />
        </View>
        <View style={styles.half}>
          <Animated.View
            {...(isUp && unreachable)}
            style={[
              styles.layer,
              { opacity: between([1, 0]), transform: [{ translateY: between([0, slide]) }] },
              isUp && styles.untouchable,
            ]}
          >
            <SeatSelectionLayout onSeatSelect={raise} />
          </Animated.View>
          {isShown && (
            <Animated.View
              ref={panel}
              role="group"
              aria-label="Your seats"
              tabIndex={-1}
              {...(!isUp && unreachable)}
              style={[
                styles.panel,
                { opacity: position, transform: [{ translateY: between([slide, 0]) }] },
                !isUp && styles.untouchable,
              ]}
            >
              <ConfirmationPanel value={standing}>
                <ConfirmationLayer onError={lower} />
              </ConfirmationPanel>
            </Animated.View>
          )}
        </View>
      </Indicator>
    </SeatSelectionHeader>
  );
};

/**
 * Loads the seats, unless they are there: they are gone for whoever comes back to choose new ones. Nobody has to wait for
 * them any more once the screen is gone.
 */
const useSeats = (dateTime?: string) => {
  const { dispatch, getState } = useStore();
  const isInFront = useIsInFront();
  const wasOpened = useRef(false);
  const open = useEffectEvent(() => {
    dispatch(setSelectedDateTime(dateTime));
    const state = getState();
    const [areFree, areHeld] = [hasSeatAvailability(state), hasAssignedSeats(state)];
    // On the way back, the shopper's own can be the last ones: others would be held in their place.
    const areThere = wasOpened.current ? areFree || areHeld : areFree && areHeld;
    wasOpened.current = true;
    if (!areThere) dispatch(loadSeatMapPage());
  });
  useEffect(() => {
    if (isInFront) open();
  }, [isInFront]);
  useEffect(() => leaveChoice, []);
};

/** The panel's position goes from 0 to 1. On its way down it still counts as shown, but no longer as up. */
const usePanel = () => {
  const isInFront = useIsInFront();
  const [position] = useState(() => new Animated.Value(0));
  const [isUp, setUp] = useState(false);
  const [isShown, setShown] = useState(false);

  const [{ raise, lower, standing }] = useState(() => {
    // What is bought meanwhile looks here, not at the state of a past render.
    const standing = { isUp: false };
    const stand = (isUp: boolean) => {
      standing.isUp = isUp;
      setUp(isUp);
    };
    return {
      standing,
      raise: () => {
        stand(true);
        setShown(true);
        move(position, 1).start();
      },
      lower: () => {
        stand(false);
        // Unfinished, it has been raised again.
        move(position, 0).start(({ finished }) => finished && setShown(false));
      },
    };
  });

  const takeBackPress = useEffectEvent(() => {
    if (isShown) lower();
    return isShown;
  });
  useEffect(() => (isInFront ? onBackPress(() => takeBackPress()) : undefined), [isInFront]);

  const panel = useRef<View>(null);
  useEffect(() => {
    if (!isUp) return undefined;
    const giveBack = keepFocus();
    moveFocus(panel.current);
    return giveBack;
  }, [isUp]);

  return { panel, isUp, isShown, position, raise, lower, standing };
};

const move = (position: Animated.Value, toValue: 0 | 1) =>
  prefersReducedMotion()
    ? timing(position, { toValue, duration: 180 })
    : spring(position, { toValue, bounciness: 10, speed: 20 });

const styles = StyleSheet.create({
  half: { flex: 1 },
  layer: StyleSheet.absoluteFill,
  // On low phones it needs more than that half, and at most has both.
  panel: { position: 'absolute', left: 0, right: 0, bottom: 0, minHeight: '100%', maxHeight: '200%', outlineWidth: 0 },
  untouchable: { pointerEvents: 'none' },
});
