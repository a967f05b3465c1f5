import { StyleSheet, View } from 'react-native';
import { getConfig } from '@/core/config/app.config';
import type { ProductTypeConfig } from '@/core/config/productTypeConfig';
import type { ProductType } from '@/core/config/productTypes';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { clearFilters } from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import { supportsPriceRangeFilter } from '@/shop/search/requestSearchResults/searchState.selectors';
import { Chip, Divider, Modal, SheetHeader, Text } from '@/ui';
import { Chips } from './Chips';
import { useSort } from './choices';
import { PriceRangeFilter } from './PriceRangeFilter';
import { SearchFilterChip } from './SearchFilterChip';

type FilterRow = NonNullable<ProductTypeConfig['searchFilters']>[number];
type SortRow = NonNullable<ProductTypeConfig['sortOptions']>[number];

export const showSearchOptions = (productType: ProductType): void =>
  Modal.show({
    'aria-label': 'Filter and sort',
    adjustToContentHeight: true,
    HeaderComponent: <SheetHeader />,
    children: <SearchOptions productType={productType} />,
  });

interface SearchOptionsProps {
  productType: ProductType;
  searchFilters?: readonly FilterRow[];
  sortOptions?: readonly SortRow[];
}

/** Narrows and orders the results behind the sheet, which follow each choice at once. */
export const SearchOptions = ({
  productType,
  searchFilters = getConfig([productType, 'searchFilters']),
  sortOptions = getConfig([productType, 'sortOptions']),
}: SearchOptionsProps) => {
  const hasPrices = useSelector(supportsPriceRangeFilter);
  return (
    <>
      <View style={styles.section}>{searchFilters && <FilterOptions filterOptions={searchFilters} />}</View>
      <Divider style={styles.divider} />
      <View style={styles.section}>{sortOptions && <SortOptions sortOptions={sortOptions} />}</View>
      {hasPrices && (
        <>
          <Divider style={styles.divider} />
          <View style={styles.section}>
            <PriceRangeFilter productType={productType} />
          </View>
        </>
      )}
    </>
  );
};

const FilterOptions = ({ filterOptions }: { filterOptions: readonly FilterRow[] }) => {
  const dispatch = useDispatch();
  // The first row stands for all of them.
  const [, ...rows] = filterOptions;
  return (
    <>
      <View style={styles.heading}>
        <Text role="heading" style={TYPE.heading}>
          Filter Results
        </Text>
        <Text role="button" onPress={() => void dispatch(clearFilters())} style={styles.clear}>
          CLEAR ALL
        </Text>
      </View>
      <Chips>
        {rows.map(({ label, value, category = '' }) => (
          <SearchFilterChip key={`${category}~${value}`} label={label} category={category} filterId={value} />
        ))}
      </Chips>
    </>
  );
};

const SortOptions = ({ sortOptions }: { sortOptions: readonly SortRow[] }) => (
  <>
    <Text role="heading" style={TYPE.heading}>
      Sort Results
    </Text>
    <Chips role="radiogroup" aria-label="Sort Results">
      {sortOptions.map(({ label, value }) => (
        <SearchSortChip key={value} label={label} sortId={value} />
      ))}
    </Chips>
  </>
);

const SearchSortChip = ({ label, sortId }: { label: string; sortId: SortRow['value'] }) => {
  const { isSelected, choose } = useSort(sortId);
  return <Chip role="radio" label={label} chosen={isSelected} onPress={() => void choose()} />;
};

const styles = StyleSheet.create({
  section: { padding: SPACE.lg },
  divider: { marginVertical: 0 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // High enough for a finger, without room of its own.
  clear: { ...TYPE.caption, marginVertical: -6, paddingVertical: 14, textDecorationLine: 'underline' },
});
