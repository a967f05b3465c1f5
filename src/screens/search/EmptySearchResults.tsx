import { useWindowDimensions, View } from 'react-native';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { toggleNativeRefreshSel } from '@/core/uiSlices/nativeToggle.selectors';
import { toggleOn } from '@/core/uiSlices/simpleToggle.actions';
import { getSearchResults } from '@/shop/search/requestSearchResults/searchRows.selectors';
import { EmptyPage, MainButton } from '@/ui';

interface EmptySearchResultsProps {
  handleFilterPress?: () => void;
  handleDatePress?: () => void;
}

/** Stands in the place of results: why there are none, and what to do about it. */
export const EmptySearchResults = ({ handleFilterPress, handleDatePress }: EmptySearchResultsProps) => {
  const dispatch = useDispatch();
  const { height } = useWindowDimensions();
  const reason = useSelector((state) => {
    const { fetchError, items } = getSearchResults(state);
    return fetchError || (items.length > 0 ? 'filtered' : 'none');
  });
  const { button, ...words } = reasons[reason];
  const press = {
    filtered: handleFilterPress,
    none: handleDatePress,
    error: () => void dispatch(toggleOn(toggleNativeRefreshSel)),
    networkError: () => void dispatch(toggleOn(toggleNativeRefreshSel)),
  }[reason];
  return (
    <View style={{ minHeight: (height * 2) / 3 }}>
      <EmptyPage {...words}>
        <MainButton title={button} onPress={press} />
      </EmptyPage>
    </View>
  );
};

const reasons = {
  filtered: {
    icon: 'tune',
    title: 'No Results',
    text: 'Change your filters to see more results!',
    button: 'Change Filters',
  },
  none: {
    icon: 'search',
    title: 'No Availability',
    text: 'Try adjusting your dates to see results!',
    button: 'Change Dates',
  },
  error: {
    icon: 'error-outline',
    title: 'Something Went Wrong',
    text: 'The results did not load.',
    button: 'Try Again',
  },
  networkError: {
    icon: 'wifi-off',
    title: 'No Connection',
    text: 'Check your network and try again.',
    button: 'Try Again',
  },
};
