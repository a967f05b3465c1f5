import { urls } from '@/api/service.urls';
import type { Id } from '@/api/types/values';
import type { Action, StoreApi, Thunk } from '@/core/actionKit';
import type { ProductType } from '@/core/config/productTypes';
import { diffDays, getPacificOrbelDate, OrbelDate } from '@/core/dates';
import { pageLocation } from '@/core/environment/pageLocation';
import { committedValues } from '@/core/forms/committedValues';
import { updateFormStatus } from '@/core/forms/forms.actions';
import { type FormStatus, type FormValues, STATUS } from '@/core/forms/forms.constants';
import { fieldText, searchWidgetForm } from '@/core/forms/forms.selectors';
import { navigateAfterStateSaved } from '@/core/webPage/externalNav.actions';
import { push, type RouterLocation } from '@/core/webPage/routerActions';
import {
  saveSearchHistory,
  saveSearchWidget,
  SearchWidgetPayload,
} from '@/shop/search/searchWidget/searchWidget.actions';
import { CONSTANTS } from '@/shop/search/searchWidget/searchWidget.constants';
import { invalidChildAges } from '../pages/forms.selectors';
import { selectedAirportCode } from './airportCodeSuggest.selectors';
import { getDelimitedRoomOccupantValues } from './hotelRooms.occupancy';

/** Some browsers put marks that set the direction of the text into a date. */
const dateIn = (values: FormValues, fieldKey: string) =>
  new OrbelDate(fieldText(values, fieldKey).replace(/[^ -z]/g, ''));

export const saveSearchWidgetFromForm =
  ({
    productType,
    roomQty,
    preferredProductId,
    formId = productType,
    navigateToSearchResults = false,
    getSearchResultRoute,
    navigate = push,
  }: {
    productType: ProductType;
    roomQty?: Id;
    preferredProductId?: Id;
    formId?: ProductType;
    navigateToSearchResults?: boolean;
    getSearchResultRoute?: (payload: SearchWidgetPayload) => RouterLocation;
    navigate?: (route: RouterLocation) => Action;
  }) =>
  async ({ dispatch, getState }: StoreApi): Promise<Action | Thunk<Action>> => {
    const formSelector = searchWidgetForm(formId);
    const formStatus = (status: FormStatus) => updateFormStatus(formSelector(getState()), status);
    const values = await committedValues(formSelector, { dispatch, getState });
    if (!values) return formStatus(STATUS.ERROR);

    const payload: SearchWidgetPayload = {
      productType,
      startDate: dateIn(values, 'startDate'),
      endDate: dateIn(values, 'endDate'),
      categoryId: fieldText(values, 'categoryId') || undefined,
      ...(productType === 'HOTEL' && {
        roomQty: roomQty ?? fieldText(values, 'roomQty'),
        ...getDelimitedRoomOccupantValues(values),
      }),
      ...(preferredProductId && { preferredProductId }),
    };
    dispatch(saveSearchWidget(payload));
    dispatch(saveSearchHistory(payload));
    if (!navigateToSearchResults || !getSearchResultRoute) return formStatus(STATUS.AWAITING_INPUT);
    void dispatch(formStatus(STATUS.AWAITING_INPUT));
    return navigate(getSearchResultRoute(payload));
  };

// Links to the seller's older web pages, whose forms take their fields from the address

export const executeLegacySearch =
  ({
    productType,
    roomQty,
    formId = productType,
  }: {
    productType: ProductType;
    roomQty?: number;
    formId?: ProductType;
  }) =>
  ({ getState }: StoreApi): Action => {
    const { values, errors } = searchWidgetForm(formId)(getState());
    if (Object.keys(errors).length > 0) return { type: CONSTANTS.LEGACY_SEARCH_ERROR };
    const dates = getDateParams(dateIn(values, 'startDate'), dateIn(values, 'endDate'));
    return navigateAfterStateSaved(getProductSearchSubmitURL(productType) + dates + getRoomParams(roomQty));
  };

export const getProductSearchSubmitURL = (productType: ProductType): string =>
  `/mb/app/SearchWidget?-1.IFormSubmitListener-componentAsWidget-searchWidgetForm&productType=${productType}&skin=mobileProduct&pdp:physicalDestination`;

/** 5 January 2025 is "1%2F5%2F2025". */
export const formatDateForURL = (date: OrbelDate): string =>
  `${date.getMonth() + 1}%2F${date.getDate()}%2F${date.getFullYear()}`;

export const getDateParams = (start: OrbelDate, end: OrbelDate): string =>
  `&departureDate=${formatDateForURL(start)}&returnDate=${formatDateForURL(end)}`;

/** The last room comes first. */
export const getRoomParams = (rooms?: number, adults?: number): string => {
  const roomCount = rooms || 1;
  const fields = Array.from({ length: roomCount }, (_, room) => {
    const ages = [0, 1, 2].map((child) => `&a:${room}:b:c:${child}:d:d_body:e=`).join('');
    return `&rl:${room}:ro:na=${adults || 2}&rl:${room}:ro:ob:ob_body:nc=0${ages}`;
  });
  return `&numRooms=${roomCount}${fields.reverse().join('')}`;
};

const AIR_HOTEL_PAGE =
  '/Widget?-1.IFormSubmitListener-componentAsWidget-flexWidget-airSearchForm&cookie_check=true&widgetCode=AZDHotelFlightHorizontalSearch&preferredProductId=&prefSkuId=&product=&promoId=&mo=&sot=false&skin=emptyCart';

/** Hands a search for a flight with a hotel over to the web site. */
export const zovoruAirHotelRedirect =
  () =>
  ({ getState }: StoreApi): Action => {
    const state = getState();
    const { values } = searchWidgetForm('AIR_HOTEL')(state);
    const airport = selectedAirportCode(state);
    const [startText, endText] = ['startDate', 'endDate'].map((key) =>
      fieldText(values, key).replace(/&lrm;|\u200e/gi, ''),
    );
    const start = new OrbelDate(startText);
    const end = new OrbelDate(endText);
    const isBookable =
      typeof airport === 'string' &&
      diffDays(start, end) <= 14 &&
      diffDays(getPacificOrbelDate(), start) >= 1 &&
      invalidChildAges(state, { id: 'AIR_HOTEL' }).length === 0;
    if (!isBookable) return { type: CONSTANTS.ZOVORU_AIRHOTEL_REDIRECT_ERROR };

    const typed = (fieldKey: string, otherwise: string) => fieldText(values, fieldKey) || otherwise;
    const rooms = [0, 1, 2, 3];
    const fields: [name: string, value: string][] = [
      ['lfb:lfb_body:lfp:airport', airport],
      ['pdp:physicalDestination', '1'],
      ['departureDate', startText ?? ''],
      ['returnDate', endText ?? ''],
      ['departureTime', typed('departTime', '0')],
      ['returnTime', typed('returnTime', '0')],
      ['cabinClass', typed('cabinClass', 'Y')],
      ['numRooms', typed('roomQty', '1')],
      ...rooms.flatMap((room): [string, string][] => [
        [`rl:${room}:ro:na`, typed(`room${room + 1}AdultCount`, room === 0 ? '1' : '0')],
        [`rl:${room}:ro:ob:ob_body:nc`, typed(`room${room + 1}ChildCount`, '0')],
      ]),
      ...rooms.flatMap((room) =>
        [0, 1, 2].map((child): [string, string] => [
          `a:${room}:b:c:${child}:d:d_body:e`,
          typed(`room${room + 1}Child${child + 1}Age`, ''),
        ]),
      ),
      ['allprd:allrg', 'allrg:rAP'],
    ];
    const query = fields.map(([name, value]) => `&${encodeURIComponent(name)}=${toUrl(value)}`).join('');
    pageLocation.href = urls().AIR_HOTEL_ZOVORU + AIR_HOTEL_PAGE + query;
    return { type: CONSTANTS.ZOVORU_AIRHOTEL_REDIRECT };
  };

/** As web forms write their fields. */
const toUrl = (text: string): string =>
  encodeURIComponent(text)
    .replace(/[!'()*]/g, (mark) => `%${mark.charCodeAt(0).toString(16)}`)
    .replaceAll('%20', '+');
