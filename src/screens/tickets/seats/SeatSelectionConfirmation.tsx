import { StyleSheet, View } from 'react-native';
import type { Id } from '@/api/types/values';
import { serverDateTimeOfLink } from '@/core/dates';
import { useSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import type { ScreenParams } from '@/navigation/navigationParams';
import type { ScreenProps } from '@/navigation/toolkit';
import { isProcessingCart } from '@/shop/cart/cart.selectors';
import { useIsUnderWay } from '@/shop/cart/oneAtATime';
import { loadedSkusQuerySelector } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import { areTicketTypesLoading } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { Indicator } from '@/ui';
import { ConfirmationLayer } from './ConfirmationLayer';
import { SeatMapSVG } from './SeatMapSVG';
import { SeatSelectionErrorHandler } from './SeatSelectionErrorHandler';
import { SeatSelectionHeader } from './SeatSelectionHeader';

declare module '@/navigation/navigationParams' {
  interface NavigationParams {
    SeatSelectionConfirm: { productId: Id; productName: string; dateTime: string };
  }
}

/** For links: the seats that the shopper holds of this performance, to be bought. */
export const SeatSelectionConfirmation = ({ navigation }: ScreenProps<'SeatSelectionConfirm'>) => {
  const areLoaded = useSelector(areTicketsLoadedFor(navigation.params));
  const isBuying = useIsUnderWay();
  const isBusy = useSelector((state) => areTicketTypesLoading(state) || isProcessingCart(state)) || isBuying;
  return (
    <SeatSelectionHeader>
      {areLoaded ? (
        <Indicator shouldDisplay={isBusy}>
          <View style={styles.map}>
            <SeatMapSVG />
          </View>
          <ConfirmationLayer />
        </Indicator>
      ) : (
        <SeatSelectionErrorHandler areOthers />
      )}
    </SeatSelectionHeader>
  );
};

/** Held seats outlast a restart, their tickets and prices don't. */
const areTicketsLoadedFor =
  ({ productId, dateTime }: ScreenParams<'SeatSelectionConfirm'>) =>
  (state: AppState): boolean => {
    const loaded = loadedSkusQuerySelector(state);
    return (
      loaded !== undefined &&
      String(loaded.productId) === String(productId) &&
      loaded.startDateTime === serverDateTimeOfLink(dateTime)
    );
  };

const styles = StyleSheet.create({ map: { flex: 1 } });
