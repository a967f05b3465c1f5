import { useEffect, useEffectEvent, useRef } from 'react';
import { ProductInfo } from '@/api/api.constants';
import type { RoomCriteria } from '@/api/types/searches';
import type { Id } from '@/api/types/values';
import { getConfig } from '@/core/config/app.config';
import type { ProductType } from '@/core/config/productTypes';
import { addDays, type OrbelDate } from '@/core/dates';
import { useSelector, useStore } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import { NavigationService } from '@/navigation/NavigationService';
import { useIsInFront, useNavigator } from '@/navigation/toolkit';
import { useHotelStay } from '@/screens/shared/useHotelStay';
import { getReviews } from '@/shop/catalog/productReviews/reviews.actions';
import { getCatalogData, getProductDetails } from '@/shop/product/productDetails.actions';
import { getFetchError, getProductInfo, isFetching, isHeldProduct } from '@/shop/product/productState.selectors';
import { makePDPQuery } from '@/shop/search/query.builders';
import { getSelectedDate } from '@/shop/search/requestSearchResults/searchState.selectors';
import { isInRange } from '@/shop/search/searchWidget/dateRange';
import { getRooms } from '@/shop/search/searchWidget/roomPicker.selectors';
import { moveDatesToToday, namedDates, nameOfDates } from '@/shop/search/searchWidget/searchDates.actions';
import { normalizeInterval } from '@/shop/search/searchWidget/searchWidget.selectors';
import { getAvailableSkusList } from '@/shop/tickets/productSkus/availableSkus.selectors';
import { loadedSkusQuerySelector } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import { showError } from '@/ui';
import { DatePickerManager } from '@/ui/dates/datePicker';
import { useCityDay } from '@/ui/dates/useCityDay';

interface Days {
  startDate: OrbelDate;
  endDate: OrbelDate;
}

interface Request extends Days {
  roomInfo?: RoomCriteria[];
}

/**
 * Loads the product of a page when the page opens, and again when it comes back to the front on another day, finds another
 * product in the store, which holds only one, has led to a time that is sold out, or has a title that names other dates:
 * those of a link, or of the cart. The returned function lets the shopper pick dates.
 */
export const useProductRequests = ({ productId, productType }: { productId: Id; productType: ProductType }) => {
  const { dispatch, getState } = useStore();
  const { routeKey, goBack } = useNavigator();
  const isInFront = useIsInFront();
  const today = useCityDay();
  const named = useSelector((state) => nameOfDates(state, productType));
  /** The day on which the page was loaded, and the dates that its title named. A stay follows its dates by itself. */
  const loadedFor = useRef<string>(undefined);
  const wanted = () => (productType === 'HOTEL' ? today : `${today} ${nameOfDates(getState(), productType)}`);
  const pickedHere = useRef<string>(undefined);

  /** A request that fails under another screen is repeated when this one comes back. */
  const leaveAfterFailure = async (response: Promise<unknown>) => {
    await response;
    const state = getState();
    // The service can respond with a product that is not the wanted one.
    const hasFailed = getFetchError(state) || (!isFetching(state) && !isHeldProduct(state, productId));
    if (!hasFailed || !NavigationService.isInFront(routeKey)) return;
    DatePickerManager.dismiss();
    goBack();
    showError('Error loading product, please try again!');
  };

  const requestOffers = ({ roomInfo = getRooms(getState()), ...days }: Request) => {
    const query = makePDPQuery({
      ...normalizeInterval(days, { fixedEndDateWhenNotPast: true }),
      productId,
      productType,
      roomInfo,
      defaultMerchList: getConfig([productType, 'searchResults'])?.merchList,
      // Prices of rooms change from one minute to the next.
      noCache: (productType === 'HOTEL' && !loadedFor.current) || hasFoundSoldOut(getState(), productId),
    });
    void leaveAfterFailure(dispatch(getProductDetails(query, productType)));
  };
  const requestRooms = useHotelStay(requestOffers);

  const load = useEffectEvent(() => {
    dispatch(moveDatesToToday(productType));
    const state = getState();
    const isHeld = isHeldProduct(state, productId);
    const isUpToDate = isHeld && !getFetchError(state) && !hasFoundSoldOut(state, productId);
    if (loadedFor.current === wanted() && isUpToDate) return;
    const isSold = isSellable(productType, isHeld ? getProductInfo(state).Sellable : undefined);
    if (!isSold) void leaveAfterFailure(dispatch(getCatalogData({ ...CATALOGUE_QUERY, productId })));
    else if (productType === 'HOTEL') requestRooms();
    else if (pickedHere.current === nameOfDates(state, productType)) requestOffers(namedDates(state, productType));
    else requestOffers(firstDays(state, productType));
    if (isSold && !loadedFor.current) void dispatch(getReviews({ productId, limit: 20 }));
    loadedFor.current = wanted();
  });
  useEffect(() => {
    if (isInFront) load();
  }, [isInFront, today, named]);

  const notePicked = () => {
    pickedHere.current = nameOfDates(getState(), productType);
  };

  return () =>
    DatePickerManager.show({
      productType,
      onReset: notePicked,
      onConfirm: () => {
        if (productType === 'HOTEL') return requestRooms();
        notePicked();
        loadedFor.current = wanted();
        requestOffers(namedDates(getState(), productType));
      },
    });
};

/** The offers that have led to a time without tickets are stale, those in the cache, too. */
const hasFoundSoldOut = (state: AppState, productId: Id): boolean => {
  const query = loadedSkusQuerySelector(state);
  return String(query?.productId) === String(productId) && getAvailableSkusList(state).length === 0;
};

/**
 * The day that was chosen in the results, and the month after it. The title names the dates of the form: a day outside them
 * was chosen for something else.
 */
const firstDays = (state: AppState, productType: ProductType): Days => {
  const named = namedDates(state, productType);
  const day = getSelectedDate(state);
  return day && isInRange(day, named) ? { startDate: day, endDate: addDays(day, 30) } : named;
};

/** Found in the catalogue, but not sold through the app. */
export const catalogProductTypes: readonly ProductType[] = [
  'RESTAURANT',
  'SPA',
  'BAR',
  'GAY_CLUB',
  'POOL_CLUB',
  'SPORTS_BOOK',
];

const isSellable = (productType: ProductType, flag: boolean | undefined): boolean =>
  productType !== 'RESTAURANT' && (flag ?? !catalogProductTypes.includes(productType));

const CATALOGUE_QUERY = {
  requiresAltTransform: true,
  includeCategoryInfo: true,
  includeCategoryGroupInfo: true,
  productInfoFlags:
    ProductInfo.Flags.Address |
    ProductInfo.Flags.Description |
    ProductInfo.Flags.ShortDescription |
    ProductInfo.Flags.Images |
    ProductInfo.Flags.PhoneNumber |
    ProductInfo.Flags.Details |
    ProductInfo.Flags.Categories |
    ProductInfo.Flags.DefaultHours |
    ProductInfo.Flags.PropertyName |
    ProductInfo.Flags.Provider,
};
