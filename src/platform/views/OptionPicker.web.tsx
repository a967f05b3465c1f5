import { Picker } from '@react-native-picker/picker';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { glyphs } from '../icons';
import type { OptionPickerProps } from './OptionPicker';

export const OptionPicker = ({
  rows,
  itemFontSize = 16,
  color,
  pickColor = color,
  backgroundColor,
  disabled,
  hint,
  hintId,
  ...rest
}: OptionPickerProps) => {
  const spoken = { 'aria-invalid': Boolean(hint), 'aria-describedby': hint ? hintId : undefined };
  return (
    <>
      <Picker
        enabled={!disabled}
        style={[styles.select, bare, { fontSize: itemFontSize, color: pickColor, backgroundColor }]}
        {...spoken}
        {...rest}
      >
        {rows.map((row) => (
          <Picker.Item key={row.key} label={row.label} value={row.value} enabled={row.enabled} color={color} />
        ))}
      </Picker>
      <View aria-hidden style={styles.arrow}>
        <glyphs.MATERIAL name="arrow-drop-down" size={24} color={color} />
      </View>
    </>
  );
};

/** The browser's own arrow and ring go: the field around renders both. */
const bare: TextStyle & Record<'appearance' | 'textOverflow', string> = {
  appearance: 'none',
  textOverflow: 'ellipsis',
  outlineStyle: 'solid',
  outlineColor: 'transparent',
};

const styles = StyleSheet.create({
  select: {
    width: '100%',
    height: '100%',
    paddingLeft: 13,
    paddingRight: 32,
    borderWidth: 0,
    borderRadius: 4,
    fontFamily: 'OpenSans-Regular',
    cursor: 'pointer',
  },
  arrow: { position: 'absolute', right: 8, top: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'none' },
});
