import { useId, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { eventBus } from '@/core/eventBus';
import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { useDispatch } from '@/core/store/hooks';
import { COLOR } from '@/core/theme/palette';
import { deepEqual } from '@/core/util/deepEqual';
import { os } from '@/platform/os';
import { OptionPicker } from '@/platform/views/OptionPicker';
import { removeHTMLEntities } from '../../htmlText';
import { useTheme } from '../../theme';
import { useFormBinding } from '../FieldManifold';
import { type FieldProps, isGiven } from '../fieldProps';
import { FieldFrame } from './FieldFrame';

export interface DropdownOption {
  label: string;
  value: string | number;
  disabled?: boolean;
  key?: string;
}

export interface DropdownProps extends Omit<FieldProps, 'onFocus' | 'onBlur'> {
  /** Compared by content, so that they may be listed anew at each rendering. */
  options: readonly DropdownOption[];
  label?: string;
  /** Shown in place of `defaultValue`, once there is one. */
  selectedValue?: unknown;
  /** On Android each pick is confirmed at once. */
  independent?: boolean;
  /** A confirmed pick is stored in the field, too. */
  onDropdownConfirm?: (pick: { value: string }) => void;
  /** Of the whole field. It replaces the margins of 10 above and below. */
  containerStyle?: StyleProp<ViewStyle>;
}

/** The room that an open list takes at the bottom, as a keyboard would. */
export const MODAL_VIEW_HEIGHT = 215;

/** Holds the pick; a new `defaultValue`, or other options, take its place. */
export const Dropdown = (props: DropdownProps) => useFormBinding(<Picker {...props} />);

const Picker = ({
  options,
  label,
  defaultValue,
  selectedValue,
  errorText,
  independent = false,
  formSelector,
  fieldKey,
  containerStyle,
  inputRef,
  onChange,
  onDropdownConfirm,
}: DropdownProps) => {
  const dispatch = useDispatch();
  const preset = isGiven(defaultValue) ? String(isGiven(selectedValue) ? selectedValue : defaultValue) : '';
  const [held, setHeld] = useState({ pick: preset, defaultValue, options });
  if (held.defaultValue !== defaultValue || !deepEqual(held.options, options)) {
    // The shopper's own pick, coming back from the store, wins over the preset.
    setHeld({ pick: held.pick === String(defaultValue) ? held.pick : preset, defaultValue, options });
  }
  const { pick } = held;

  const latest = useRef(pick);
  useLayoutEffect(() => {
    latest.current = pick;
  }, [pick]);

  useImperativeHandle(
    inputRef,
    () => ({
      get selectedValue() {
        return latest.current;
      },
    }),
    [],
  );

  const confirm = (value: string) => {
    onDropdownConfirm?.({ value });
    if (formSelector && fieldKey) dispatch(updateFormFieldValue(formSelector, fieldKey, value));
    eventBus.emit('dropdownHide');
  };

  const choose = (value: string, position: number) => {
    // The wheel of iOS stops on disabled rows too. Position 0 is the label.
    if (position > 0 && options[position - 1]?.disabled) return;
    latest.current = value;
    setHeld((before) => ({ ...before, pick: value }));
    onChange?.({ nativeEvent: { text: value } }, value, position);
    if (os === 'android' && independent) confirm(value);
  };

  return (
    <DropdownAndroid
      options={options}
      label={label}
      currentValue={{ value: pick }}
      errorText={errorText}
      containerStyle={containerStyle}
      onChange={choose}
    />
  );
};

interface DropdownAndroidProps {
  options: readonly DropdownOption[];
  label?: string;
  currentValue: { value: string };
  errorText?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** The first row, which stands for no pick, has position 0. */
  onChange: (value: string, position: number) => void;
}

/** What a dropdown shows, on every phone. */
export const DropdownAndroid = ({
  options,
  label,
  currentValue: { value },
  errorText = '',
  containerStyle,
  onChange,
}: DropdownAndroidProps) => {
  const { colors } = useTheme();
  const errorId = useId();
  const [isFocused, setFocused] = useState(false);
  const rows = [
    { key: 'label', label: label ?? '', value: '', enabled: true },
    ...options.map((option, index) => ({
      key: option.key ?? `${option.value}-${index + 1}`,
      label: removeHTMLEntities(option.label),
      value: String(option.value),
      enabled: !option.disabled,
    })),
  ];

  const open = () => {
    setFocused(true);
    // The keyboard makes room for the list.
    eventBus.emit('dropdownShow', { endCoordinates: { height: MODAL_VIEW_HEIGHT } });
  };

  return (
    <FieldFrame
      label={label}
      labelSize={13}
      labelInset={27}
      isLabelRaised={value !== ''}
      isFocused={isFocused}
      errorText={errorText}
      errorId={errorId}
      style={containerStyle}
    >
      <OptionPicker
        aria-label={label}
        hint={errorText}
        hintId={errorId}
        rows={rows}
        selectedValue={value}
        onValueChange={onChange}
        onFocus={open}
        onBlur={() => setFocused(false)}
        color={colors.text}
        // The first row is the label, which the frame shows already.
        pickColor={value ? colors.text : COLOR.transparent}
        backgroundColor={colors.background}
      />
    </FieldFrame>
  );
};
