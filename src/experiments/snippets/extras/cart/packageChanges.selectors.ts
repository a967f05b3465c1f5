import type { OrderItem, Term } from '@/api/types/orderItems';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { queryParams } from '@/core/util/queryParams';
import { productTypeForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { type CartEntry, packageTransformedCartItemsSelector } from './cartItems.selectors';

/*
 * Under which terms the parts of a package are bought, and the pages of the seller's web site that change them.
 */

type PackagePart = Partial<CartEntry>;

const searchKeyOf = ({ packageItem }: PackagePart) => packageItem?.['@SearchKey'] ?? '';

export const hotelChangeLinkPathnames = (hotelItem: PackagePart = {}) => {
  const pdsc = searchKeyOf(hotelItem);
  return {
    changeRoomPathname: `/mytrip/app/PackageHotelDetail/${pdsc}/${hotelItem['@ProductId'] ?? ''}`,
    changeHotelPathname: `/mytrip/app/Products/package-hotels?${queryParams({ pdsc, ssres: true })}`,
  };
};

export const flightChangeLinkPathname = (airItem: PackagePart = {}): string => {
  const hotel = airItem.packageItem?.Components?.OrderItem?.findLast((part) => part['@xsi.type'] === 'HotelOrderItem');
  const query = {
    pdsc: searchKeyOf(airItem),
    airItemKey: airItem['@ItemId'] ?? '',
    hotelItemKey: hotel?.['@ItemId'] ?? '',
    selectingSlices: false,
    cf: 1,
  };
  return `/mytrip/app/Products/package-flights?${queryParams(query)}`;
};

export const airHotelSearchResultsPathname = (state: AppState, options?: { addAirItemsFirst?: boolean }): string => {
  const entries = packageTransformedCartItemsSelector(state, options);
  const hotel = entries.find((entry) => entry.packageItem && entry['@xsi.type'] === 'HotelOrderItem');
  return hotelChangeLinkPathnames(hotel).changeHotelPathname;
};

const termsOf = ({ BookingDetails }: OrderItem): readonly Term[] => BookingDetails?.Terms?.Term ?? EMPTY_LIST;

/** Those of the package and its flight are told apart only when the flight is listed first. */
export const packageTermsAndConditions = createSelector([packageTransformedCartItemsSelector], (entries) => {
  const [first] = entries;
  const packageItem = productTypeForCartItem(first) === PRODUCT_TYPE.AIR ? first?.packageItem : undefined;
  const isFlight = (item: OrderItem) => item['@ProductTypeCode'] === PRODUCT_TYPE.AIR;
  const flight = packageItem?.Components?.OrderItem?.find(isFlight);
  const flightTerms = flight && termsOf(flight);
  const isBasic = (term: Term) => term['@Type'] === 'Basic Economy';
  return {
    packageTerms: packageItem && termsOf(packageItem),
    flightTerms: flightTerms?.filter((term) => !isBasic(term)),
    basicEconomyTerms: flightTerms?.filter(isBasic),
    otherTerms: entries
      .filter((item) => !isFlight(item))
      .map((item) => ({ name: item['@ProductName'], terms: termsOf(item) })),
  };
});
