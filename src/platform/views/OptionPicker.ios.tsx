import { Picker } from '@react-native-picker/picker';
import { useState } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import { glyphs } from '../icons';
import type { OptionPickerProps } from './OptionPicker';

/** iOS has only a wheel, too high for a field: the field shows the pick, and a press brings the wheel up from below. */
export const OptionPicker = ({
  rows,
  selectedValue,
  onValueChange,
  itemFontSize = 16,
  color,
  pickColor = color,
  backgroundColor,
  disabled,
  'aria-label': label,
  hint,
  onFocus,
  onBlur,
}: OptionPickerProps) => {
  const [isOpen, setOpen] = useState(false);
  const pick = rows.find((row) => row.value === selectedValue)?.label ?? '';

  const open = () => {
    setOpen(true);
    onFocus?.();
  };

  const close = () => {
    setOpen(false);
    onBlur?.();
  };

  return (
    <>
      <Pressable
        role="combobox"
        aria-label={label}
        aria-valuetext={pick}
        aria-expanded={isOpen}
        accessibilityHint={hint}
        disabled={disabled}
        onPress={open}
        style={styles.field}
      >
        <Text
          allowFontScaling={false}
          numberOfLines={1}
          style={[styles.pick, { fontSize: itemFontSize, color: pickColor }]}
        >
          {pick}
        </Text>
        <glyphs.MATERIAL name="arrow-drop-down" size={24} color={color} />
      </Pressable>
      <Modal transparent visible={isOpen} animationType="slide" onRequestClose={close}>
        <Pressable style={styles.fill} aria-label="Close" onPress={close} />
        <View style={{ backgroundColor }}>
          <Pressable role="button" onPress={close} style={styles.done}>
            <Text allowFontScaling={false} style={[styles.doneWord, { color }]}>
              Done
            </Text>
          </Pressable>
          <Picker
            accessibilityLabel={label}
            selectedValue={selectedValue}
            onValueChange={onValueChange}
            itemStyle={{ fontSize: itemFontSize, color }}
          >
            {rows.map((row) => (
              <Picker.Item key={row.key} label={row.label} value={row.value} />
            ))}
          </Picker>
        </View>
      </Modal>
    </>
  );
};

const styles = StyleSheet.create({
  field: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: 13, paddingRight: 8 },
  pick: { flex: 1, fontFamily: 'OpenSans-Regular' },
  fill: { flex: 1 },
  done: { alignSelf: 'flex-end', padding: 16 },
  doneWord: { fontFamily: 'OpenSans-SemiBold', fontSize: 16 },
});
