/** Everything about search results that needs no store, under one name. */
export {
  addLegacyTransform,
  addLegacyTransforms,
  assignedSeatsForOrderItem,
  getAirHotelComponents,
  isAirHotelItem,
  packageGuestCount,
  resortFee,
  resortFeeInfo,
  resortFeeInfoForItem,
  sumResortFees,
  termsWithTypeCodes,
} from '@/api/records/orderItem.helpers';
export {
  makeClientInfoNode,
  makeJSONPathExclusion,
  makeMerchandisingListCriteriaNode,
  makeProductsCriteriaArray,
  makeProductsCriteriaNode,
  makeResponseFiltersNode,
  makeResultsDirectiveNode,
  makeSearchRequestNode,
} from '@/api/requestNodes';
export { stripApiAt, transformArrayFromApi, transformObjectFromApi } from '@/api/records/recordShape';
export { filterCodeCrack } from '@/shop/search/requestSearchResults/search.filters';
export {
  categoryGroupsByIdMapTransform,
  countItems,
  exclusiveCategoryFilter,
  filterItems,
  findIndexOfFilter,
  geofenceProducts,
  splitProductsByAvailability,
} from '@/shop/search/requestSearchResults/search.filtering';
export {
  arrayCompareFn,
  cartItemsSortFn,
  compareByFieldsFnFactory,
  compareFnFactory,
  getCompareFn,
  numberCastComparator,
  scrubStringForSort,
  sortArrayByRank,
  sortCartItemsForDisplay,
  standardCompareFn,
} from '@/shop/search/requestSearchResults/search.sorts';
export {
  encodeProductName,
  getRelativePath,
  isAbsoluteUrl,
  queryParams,
  removeQuery,
  removeTags as removeHTMLFromString,
} from '@/shop/search/requestSearchResults/search.text';
