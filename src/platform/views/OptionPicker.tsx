import { Picker } from '@react-native-picker/picker';
import { useWindowDimensions } from 'react-native';

export interface OptionRow {
  key: string;
  label: string;
  value: string;
  enabled: boolean;
}

export interface OptionPickerProps {
  rows: readonly OptionRow[];
  selectedValue: string;
  /** The first row has position 0. A phone may report a row that is not enabled. */
  onValueChange: (value: string, position: number) => void;
  itemFontSize?: number;
  /** Of the list and the arrow. */
  color?: string;
  /** Of the shown pick. */
  pickColor?: string;
  backgroundColor?: string;
  disabled?: boolean;
  'aria-label'?: string;
  /** What is wrong with the pick. */
  hint?: string;
  /** The id of the text that tells the same on screen. */
  hintId?: string;
  /** The list opens, or a keyboard reaches it. */
  onFocus?: () => void;
  onBlur?: () => void;
}

/** Shows the pick, and a list of all rows when it is pressed. Fills the box around it. */
export const OptionPicker = ({
  rows,
  itemFontSize = 16,
  color,
  pickColor = color,
  backgroundColor,
  disabled,
  'aria-label': label,
  hint,
  hintId: _hintId,
  ...rest
}: OptionPickerProps) => {
  const { fontScale } = useWindowDimensions();
  return (
    <Picker
      mode="dropdown"
      enabled={!disabled}
      dropdownIconColor={color}
      // A screen reader tells this in place of what the picker shows.
      accessibilityLabel={[label, pickOf(rows, rest.selectedValue), hint].filter(Boolean).join(', ')}
      style={{ color: pickColor, backgroundColor }}
      {...rest}
    >
      {rows.map((row) => (
        <Picker.Item
          key={row.key}
          label={row.label}
          value={row.value}
          enabled={row.enabled}
          // Android enlarges these letters as the phone is set, unlike all others.
          style={{ fontSize: itemFontSize / fontScale, color, backgroundColor }}
        />
      ))}
    </Picker>
  );
};

const pickOf = (rows: readonly OptionRow[], picked: string) =>
  picked && rows.find(({ value }) => value === picked)?.label;
