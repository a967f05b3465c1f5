import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import {
  FlatList,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native';
import { ACTIONS, AnalyticsTracker } from '@/analytics';
import type { OrderItem } from '@/api/types/orderItems';
import type { SeatRecord } from '@/api/types/seats';
import { useStore } from '@/core/store/hooks';
import { haptic } from '@/platform/haptics';
import { includesAll, seatSelectAndContinueToConfirm } from '@/shop/buying/chooseSeats';
import { useIsUnderWay } from '@/shop/cart/oneAtATime';
import { getProductName } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import { getSelectedQuantity, getSelectedTicketType } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import {
  filteredGeneralAdmissionSelector,
  getColorOfSeatByBestFitFactory,
  getContiguousSeatsForAssignedSeatSkus,
  getPriceOfSeatByBestFitFactory,
} from '@/shop/tickets/skuSeating/bestFit.selectors';
import {
  areSeatsRequested,
  areTicketTypesLoading,
  getAllAssignedSeatsInfo,
  isTicketTypeShimmed,
} from '@/shop/tickets/skuSeating/seatingState.selectors';
import { setTempAssignedSeats } from '@/shop/tickets/skuSeating/seatMapSvg.actions';
import { idsOf } from '@/shop/tickets/skuSeating/skuSeating.seatBlocks';
import { Indicator } from '@/ui';
import { useElapsed } from '@/ui/useElapsed';
import { GeneralAdmissionRow } from './GeneralAdmissionRow';
import { NoSeats } from './NoSeats';
import { ROW_HEIGHT } from './SeatListRow';
import { seatColor } from './seatMap.selectors';
import { SeatSelectionAvailableRow } from './SeatSelectionAvailableRow';
import { useSeatState } from './useSeatState';

type Block = readonly SeatRecord[];

/**
 * What can be had for the chosen number of tickets: those without seats, then seats side by side. The row at the top is the
 * active one, and the map marks its seats.
 */
export const SeatSelectionAvailabilityList = ({ onSeatSelect }: { onSeatSelect: () => void }) => {
  const state = useSeatState();
  const isUnderWay = useIsUnderWay();
  const isLoading = isUnderWay || areSeatsRequested(state);
  const blocks = getContiguousSeatsForAssignedSeatSkus(state);
  const generalAdmission = filteredGeneralAdmissionSelector(state);
  const rows = useMemo(() => [...generalAdmission, ...blocks], [generalAdmission, blocks]);
  const { activeIndex, ...list } = useActiveRow(rows, isLoading);
  const heldIds = idsOf(getAllAssignedSeatsInfo(state));
  const takesLong = useElapsed(300, areTicketTypesLoading(state));
  const choose = useChoice(onSeatSelect);

  // The first question is how many it shall be.
  if (getSelectedQuantity(state) === 0) return null;
  if (blocks.length === 0 && isLoading)
    return (
      <View style={styles.list}>
        {/* While something is under way, the whole page has one. */}
        <Indicator shouldDisplay={!isUnderWay} />
      </View>
    );
  return (
    <FlatList
      {...list}
      data={rows}
      // A tap on the map brings other rows: the rendered ones take these over.
      keyExtractor={(_, index) => String(index)}
      getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
      renderItem={({ item, index }) =>
        isBlock(item) ? (
          <SeatSelectionAvailableRow
            seats={item}
            price={priceOfSeat(state, { seatId: item[0]?.seatId })}
            color={seatColor(colorOfSeat(state, { seatId: item[0]?.seatId }))}
            isActive={index === activeIndex}
            disabled={takesLong && !includesAll(heldIds, idsOf(item))}
            onPress={choose}
          />
        ) : (
          <GeneralAdmissionRow sku={item} isActive={index === activeIndex} />
        )
      }
      ListFooterComponent={blocks.length === 0 ? NoSeats : undefined}
      initialNumToRender={6}
      windowSize={5}
      style={styles.list}
    />
  );
};

const priceOfSeat = getPriceOfSeatByBestFitFactory();
const colorOfSeat = getColorOfSeatByBestFitFactory();

const isBlock = (row: OrderItem | Block): row is Block => Array.isArray(row);

/** Which row is active, and the properties by which the list follows it. */
const useActiveRow = (rows: readonly (OrderItem | Block)[], isLoading: boolean) => {
  const { dispatch } = useStore();
  const state = useSeatState();
  const held = getAllAssignedSeatsInfo(state);
  const pickedType = getSelectedTicketType(state);
  const ref = useRef<FlatList>(null);
  const [height, setHeight] = useState(0);
  const [activeIndex, setActiveIndex] = useState(0);

  // Other seats, or another price: the list begins anew. Seats that the shopper has tapped come below tickets without seats,
  // of which none may seem to be chosen then.
  const heldText = idsOf(held).join();
  const isTapped = isTicketTypeShimmed(state, { key: held[0]?.assignedTicketType ?? '' });
  const firstIndex = isTapped ? Math.max(0, rows.indexOf(held)) : 0;
  const [before, setBefore] = useState({ heldText, pickedType });
  if (before.heldText !== heldText || before.pickedType !== pickedType) {
    setBefore({ heldText, pickedType });
    setActiveIndex(firstIndex);
  }
  const begin = useEffectEvent(() => ref.current?.scrollToOffset({ offset: ROW_HEIGHT * firstIndex, animated: false }));
  useEffect(() => begin(), [heldText, pickedType]);

  // Until the service has picked seats, none are marked. Beside tickets without seats, the held ones are.
  const active = rows[activeIndex];
  const isAwaited = isLoading && held.length === 0;
  const marked = active && isBlock(active) && !isAwaited ? idsOf(active) : undefined;
  const markedText = marked?.join();
  const mark = useEffectEvent(() => dispatch(setTempAssignedSeats(marked)));
  useEffect(() => void mark(), [markedText]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    const index = Math.floor(y / ROW_HEIGHT + 0.5);
    if (y <= -1 || index === activeIndex || index >= rows.length) return;
    setActiveIndex(index);
    haptic('selection');
  };
  return {
    activeIndex,
    ref,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
    onScroll: follow,
    onScrollEndDrag: follow,
    onMomentumScrollEnd: follow,
    scrollEventThrottle: 100,
    snapToInterval: ROW_HEIGHT,
    // The last row can come to the top, too.
    contentContainerStyle: { paddingBottom: Math.max(0, height - ROW_HEIGHT) },
  };
};

/** What a press on seats does: they are shown as chosen, and the panel comes up to have them confirmed. */
const useChoice = (onSeatSelect: () => void) => {
  const { dispatch, getState } = useStore();
  const isUnderWay = useIsUnderWay();
  return useCallback(
    (seats: Block) => {
      const state = getState();
      const held = idsOf(getAllAssignedSeatsInfo(state));
      // The panel would show other seats than these, which cannot be chosen yet.
      if ((isUnderWay || areTicketTypesLoading(state)) && !includesAll(held, idsOf(seats))) return;
      const i13n = {
        executeEvent: () =>
          AnalyticsTracker.trackEvent({
            type: 'assignedSeats',
            category: 'Seat Map',
            action: ACTIONS.CHANGE,
            label: getProductName(state),
          }),
      };
      dispatch(seatSelectAndContinueToConfirm({ i13n, seats }));
      onSeatSelect();
    },
    [dispatch, getState, isUnderWay, onSeatSelect],
  );
};

const styles = StyleSheet.create({ list: { flex: 1 } });
