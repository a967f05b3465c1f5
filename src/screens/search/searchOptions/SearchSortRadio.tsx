import { StyleSheet } from 'react-native';
import type { SortId } from '@/core/config/sortNames';
import { SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import { COLOR, LitFill, Ripple, Text } from '@/ui';
import { RadioMark } from '@/ui/widgets/RadioMark';
import { useSort } from './choices';

/** One order of the results as a row, for dark grounds. No screen uses it yet. */
export const SearchSortRadio = ({ label, sortId }: { label: string; sortId: SortId }) => {
  const { isSelected, choose } = useSort(sortId);
  return (
    <Ripple
      role="radio"
      aria-checked={isSelected}
      onPress={() => void choose()}
      style={[styles.row, isSelected && styles.selected]}
    >
      {isSelected && <LitFill color={COLOR.ardenza.colorArdenzaOrange} radius={0} />}
      <Text style={styles.label}>{label}</Text>
      <RadioMark isOn={isSelected} color={COLOR.white} />
    </Ripple>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', height: SIZE.row, paddingHorizontal: SPACE.lg },
  selected: { backgroundColor: COLOR.ardenza.colorArdenzaOrange },
  label: { ...TYPE.small, flex: 1, color: COLOR.white },
});
