import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { Id } from '@/api/types/values';
import { getConfig } from '@/core/config/app.config';
import type { ProductType } from '@/core/config/productTypes';
import { printServerDateTime, printServerTime, serverDateTimeOfLink } from '@/core/dates';
import { FEATURES } from '@/core/features/features';
import { featureToggle } from '@/core/features/FeatureToggle';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { EMPTY_LIST } from '@/core/util/empty';
import { hasPages } from '@/navigation/routePaths';
import { type ScreenProps, useIsInFront } from '@/navigation/toolkit';
import { SeatSelectionScreen } from '@/screens/tickets/seats/SeatSelectionScreen';
import { isProcessingCart } from '@/shop/cart/cart.selectors';
import { useIsUnderWay } from '@/shop/cart/oneAtATime';
import { getHasTimedInventory } from '@/shop/catalog/catalogData/catalogData.selectors';
import { assignedSeatSkusSelector, getAvailableSkusList } from '@/shop/tickets/productSkus/availableSkus.selectors';
import { getFetchError, loadedSkusQuerySelector } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import type { SkuQuery } from '@/shop/tickets/productSkus/productSkus.actions';
import { getProductSkusNative } from '@/shop/tickets/productSkus/productSkus.nativeActions';
import { resetSkuSelection } from '@/shop/tickets/resetSkuSelection';
import { EmptyPage, FailedPage, Indicator, MainButton } from '@/ui';
import { LayoutStaticHeader } from '@/ui/layouts/LayoutStaticHeader';
import { useElapsed } from '@/ui/useElapsed';
import { SkuAddToCart } from './SkuAddToCart';
import { SkuAddToCartNativeCart } from './SkuAddToCartNativeCart';
import { SkuList } from './SkuList';

declare module '@/navigation/navigationParams' {
  interface NavigationParams {
    [tickets: `${string}SkuSelection`]: {
      productId: Id;
      productType: ProductType;
      /** As YYYYMMDD-HHmm. */
      dateTime: string;
      productName?: string;
      skuId?: Id;
    };
  }
}

/** Where the shopper chooses tickets for one time, or seats where there are some to choose. */
export const SkuSelection = ({ navigation }: ScreenProps<'SHOW_SkuSelection'>) => {
  const { productType = 'SHOW', productId, dateTime } = navigation.params;
  const time = serverDateTimeOfLink(dateTime);
  const tickets = useTickets({ productType, productId, time });
  const hasSeats = useSelector(assignedSeatSkusSelector).length > 0;
  const isTimed = useSelector((state) => getHasTimedInventory(state, { productId }));
  const isNarrow = useWindowDimensions().width < 360;
  if (tickets.isLoaded && hasSeats) return <SeatSelectionScreen dateTime={dateTime} />;
  return (
    <LayoutStaticHeader
      title={titleOf(time, { isTimed, productType })}
      textStyle={isNarrow && TYPE.small}
      // The toolbar shows the cart beside icons alone, be there none.
      rightIcons={EMPTY_LIST}
    >
      {time ? (
        <Tickets {...tickets} productType={productType} showTimes={() => showTimes(navigation)} />
      ) : (
        <EmptyPage icon="event-busy" title="We can't find this performance." />
      )}
    </LayoutStaticHeader>
  );
};

/** "Thu, Mar 5, 2026 - 7:00 PM", or only the day of what can be visited at any time of it: that starts at midnight. */
const titleOf = (time = '', { isTimed, productType }: { isTimed: boolean; productType: ProductType }): string => {
  const day = printServerDateTime(time, { useShortNames: true, excludeTime: true });
  const isWholeDay = productType === 'CLUB' || (!isTimed && time.endsWith('T00:00:00'));
  return isWholeDay || !time ? day : `${day} - ${printServerTime(time)}`;
};

/** The times are on the product's page, which is not below when a link has led here. */
const showTimes = ({ params, goBack, liesOn, navigate }: ScreenProps<'SHOW_SkuSelection'>['navigation']) => {
  const { productType = 'SHOW', productId, productName } = params;
  if (!hasPages(productType) || productId === undefined || liesOn(`${productType}_Details`)) goBack();
  else navigate(`${productType}_Details`, { productId, productType, name: productName });
};

interface TicketsProps extends ReturnType<typeof useTickets> {
  productType: ProductType;
  showTimes: () => void;
}

const Tickets = ({ productType, isLoaded, hasFailed, load, showTimes }: TicketsProps) => {
  const isSoldOut = useSelector(getAvailableSkusList).length === 0;
  const isProcessing = useSelector(isProcessingCart);
  const takesLong = useElapsed(300, useIsUnderWay());
  if (hasFailed) return <FailedPage text="The tickets did not load." onRetry={load} />;
  if (!isLoaded) return <Indicator shouldDisplay />;
  if (isSoldOut)
    return (
      <EmptyPage icon="event-busy" title="Sold Out" text="Choose another time.">
        <MainButton title="Other Times" onPress={showTimes} />
      </EmptyPage>
    );
  return (
    <Indicator fullScreen shouldDisplay={isProcessing || takesLong}>
      <SkuList productType={productType} />
      <Footer productType={productType} />
    </Indicator>
  );
};

const Footer = featureToggle(FEATURES.NATIVE_CART)(SkuAddToCartNativeCart, SkuAddToCart);

/**
 * The store holds the tickets of one time only, for all screens. They are loaded when the screen opens, and again when it
 * comes back to the front and finds others.
 */
const useTickets = (wanted: Performance) => {
  const dispatch = useDispatch();
  const isInFront = useIsInFront();
  const [query] = useState(() => ticketQuery(wanted));
  const isLoaded = useSelector(loadedSkusQuerySelector) === query;
  const hasFailed = useSelector(getFetchError) !== false;

  const load = () => {
    dispatch(resetSkuSelection());
    void dispatch(getProductSkusNative(query));
  };
  const open = useEffectEvent(() => {
    if (wanted.time && !isLoaded) load();
  });
  // Before the first paint, which would show that an earlier load has failed.
  useLayoutEffect(() => {
    if (isInFront) open();
  }, [isInFront]);

  return { load, isLoaded, hasFailed };
};

interface Performance {
  productType: ProductType;
  productId?: Id;
  /** None when a link names no time. */
  time?: string;
}

const ticketQuery = ({ productType, productId, time }: Performance): SkuQuery => ({
  startDateTime: time,
  endDateTime: time,
  productId,
  ignoreAggregate: true,
  sort: { '@By': 'PRICE', '@Order': 'ASC' },
  includeProductMetrics: false,
  includeUnavailable: false,
  productTypeForHeader: productType,
  productType,
  defaultMerchList: getConfig([productType, 'searchResults'])?.merchList,
});
