import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR } from '@/core/theme/palette';
import { SearchFilterRatingSlider } from '@/screens/search/searchOptions/SearchFilterRatingSlider';
import { SearchFiltersCheckbox } from '@/screens/search/searchOptions/SearchFiltersCheckbox';
import { SearchSortRadio } from '@/screens/search/searchOptions/SearchSortRadio';
import { RangeSlider } from '@/ui';

/** Without a search there is nothing to filter, so only the prices move. */
export const Filters = () => {
  const [{ low, high }, setRange] = useState({ low: 30, high: 120 });
  return (
    <>
      <RangeSlider
        min={0}
        max={200}
        step={10}
        low={low}
        high={high}
        lowLabel="Lowest price"
        highLabel="Highest price"
        format={(value) => `$${value}`}
        onChange={(from, to) => setRange({ low: from, high: to })}
      />
      <SearchFilterRatingSlider category="GUESTRATING" categoryTitle="Guest Rating" categoryOptions={ratings} />
      <SearchFiltersCheckbox label="Free Parking" category="AMENITIES" filterId="1312" />
      <View role="radiogroup" style={styles.night}>
        <SearchSortRadio label="Popular" sortId="popular" />
        <SearchSortRadio label="Name" sortId="name" />
      </View>
    </>
  );
};

const ratings = ['1star', '2stars', '3stars', '4stars', '5stars'].map((filter, place) => ({
  filter,
  label: place + 1,
}));

const styles = StyleSheet.create({ night: { backgroundColor: COLOR.grey900 } });
