import { DATE_AGGREGATION, ProductInfo } from '@/api/api.constants';
import { getConfig } from '@/core/config/app.config';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { useHotelStay } from '@/screens/shared/useHotelStay';
import { makeSRPQuery, RESULT_INFO } from '@/shop/search/query.builders';
import { getSearchResultsList } from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import { getFilteredItems } from '@/shop/search/requestSearchResults/searchRows.selectors';
import { ResultsPage } from './ResultsPage';

/** The hotels that have rooms for a stay. */
export const ProductSearchResultsHotel = () => {
  const dispatch = useDispatch();
  const hotels = useSelector(getFilteredItems);
  const search = useHotelStay(({ startDate, endDate, roomInfo }) => {
    const query = makeSRPQuery({
      productType: 'HOTEL',
      startDate,
      endDate,
      defaultMerchList: getConfig(['HOTEL', 'searchResults'])?.merchList,
    });
    void dispatch(
      getSearchResultsList({
        ...query,
        productInfoFlags: RESULT_INFO | ProductInfo.Flags.Rating | ProductInfo.Flags.Provider,
        dateAggregation: DATE_AGGREGATION.MONTH,
        includeUnavailable: false,
        roomInfo,
      }),
    );
  });
  return <ResultsPage productType="HOTEL" products={hotels} search={search} onDateConfirm={search} />;
};
