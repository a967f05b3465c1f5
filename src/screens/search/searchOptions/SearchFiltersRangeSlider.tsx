import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import type { PriceRange } from '@/shop/search/requestSearchResults/search.types';
import { RangeSlider, Text } from '@/ui';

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
  const [dragged, setDragged] = useState<PriceRange>();
  // A touch can end before its last move has been rendered.
  const latest = useRef<PriceRange>(undefined);
  const { min: low, max: high } = dragged ?? { min: minValue, max: maxValue };
  const drag = (range?: PriceRange) => {
    latest.current = range;
    setDragged(range);
  };
  return (
    <View style={styles.column}>
      <View style={styles.labels}>
        {[label].flat().map((text) => (
          <Text key={text} style={TYPE.small}>
            {text}
          </Text>
        ))}
      </View>
      <RangeSlider
        min={min}
        max={max}
        low={low}
        high={high}
        lowLabel="Lowest"
        highLabel="Highest"
        onChange={(from, to) => drag({ min: from, max: to })}
        onTouchEnd={() => {
          if (latest.current) onConfirm(latest.current);
          drag(undefined);
        }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  column: { minHeight: SIZE.row },
  labels: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: SPACE.lg },
});
