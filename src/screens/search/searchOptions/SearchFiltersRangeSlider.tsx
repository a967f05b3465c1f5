import { StyleSheet, View } from 'react-native';
import { SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import type { PriceRange } from '@/shop/search/requestSearchResults/search.types';
import { RangeSlider, Text } from '@/ui';
import { useRange } from './useRange';

interface SearchFiltersRangeSliderProps {
  /** Several are spread over the width. */
  label: string | readonly string[];
  min: number;
  max: number;
  minValue: number;
  maxValue: number;
  onConfirm: (range: PriceRange) => void;
}

/** A range that is told at the end of a touch. */
export const SearchFiltersRangeSlider = ({
  label,
  min,
  max,
  minValue,
  maxValue,
  onConfirm,
}: SearchFiltersRangeSliderProps) => {
  const range = useRange({ min: minValue, max: maxValue }, onConfirm);
  return (
    <View style={styles.column}>
      <View style={styles.labels}>
        {[label].flat().map((text) => (
          <Text key={text} style={TYPE.small}>
            {text}
          </Text>
        ))}
      </View>
      <RangeSlider {...range} min={min} max={max} lowLabel="Lowest" highLabel="Highest" />
    </View>
  );
};

const styles = StyleSheet.create({
  column: { minHeight: SIZE.row },
  labels: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: SPACE.lg },
});
