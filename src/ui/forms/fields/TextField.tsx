import { type ReactNode, useId, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { RADIUS, TYPE } from '@/core/theme/design.tokens';
import { keepCaret } from '@/platform/caret';
import { type MaskKind, type MaskOptions, toMasked, toRaw } from '@/ui/forms/masks';
import { useTheme } from '../../theme';
import { useFormBinding } from '../FieldManifold';
import { type FieldEvent, type FieldProps, textOrEmpty } from '../fieldProps';
import { FieldFrame } from './FieldFrame';

type OwnProps = 'defaultValue' | 'value' | 'onChange' | 'onFocus' | 'onBlur' | 'onEndEditing' | 'style';

export interface TextFieldProps extends FieldProps, Omit<TextInputProps, OwnProps> {
  label?: string;
  /** Outlined, with its label and error. Else the bare input. */
  material?: boolean;
  /** Writes the text in a pattern while it is typed; a form stores it without the separators. */
  type?: MaskKind;
  options?: MaskOptions | ((text: string) => MaskOptions);
  onEndEditing?: FieldProps['onBlur'];
  disabled?: boolean;
  required?: boolean;
  busy?: boolean;
  /** Stands in the field at its right end, such as the card's type or a camera. */
  end?: ReactNode;
  /** Of the whole field. It replaces the margins of 10 above and below. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Of the line that tells the error. */
  titleTextStyle?: StyleProp<TextStyle>;
  /** Of the text. A height is that of the box. */
  style?: StyleProp<TextStyle>;
}

/** Holds what is typed; a new `defaultValue` takes its place. */
export const TextField = (props: TextFieldProps) => useFormBinding(<Entry {...props} />);

const Entry = ({
  label,
  material = true,
  type,
  options = {},
  defaultValue,
  errorText = '',
  inputRef,
  onChange,
  onChangeText,
  onFocus,
  onBlur,
  onEndEditing,
  editable = true,
  disabled = !editable,
  required = false,
  busy,
  placeholder,
  end,
  containerStyle,
  titleTextStyle,
  style,
  ...rest
}: TextFieldProps) => {
  const { colors } = useTheme();
  const errorId = useId();
  const input = useRef<TextInput>(null);
  const [isFocused, setFocused] = useState(false);

  const written = (entered: string) => {
    const typed = asTyped(entered, rest.keyboardType);
    return type ? toMasked(type, typed, optionsFor(options, typed)) : typed;
  };
  const [held, setHeld] = useState({ text: written(textOrEmpty(defaultValue)), given: defaultValue });
  if (held.given !== defaultValue) setHeld({ text: written(textOrEmpty(defaultValue)), given: defaultValue });
  const { text } = held;

  // What the form reads between a keystroke and the rendering that follows it.
  const latest = useRef({ text, options });
  useLayoutEffect(() => {
    latest.current = { text, options };
  }, [text, options]);

  useImperativeHandle(
    inputRef,
    () => ({
      value: () => latest.current.text,
      convertFromMask:
        type && (() => toRaw(type, latest.current.text, optionsFor(latest.current.options, latest.current.text))),
      focus: () => input.current?.focus(),
      blur: () => input.current?.blur(),
      isFocused: () => input.current?.isFocused() ?? false,
    }),
    [type],
  );

  const event = (): FieldEvent => ({ nativeEvent: { text: latest.current.text } });

  const change = (typed: string) => {
    const next = written(typed);
    if (next !== typed) keepCaret(input.current);
    latest.current.text = next;
    setHeld((before) => ({ ...before, text: next }));
    onChangeText?.(next);
    onChange?.(event(), next);
  };

  const focus = () => {
    setFocused(true);
    onFocus?.(event());
  };

  // The event of an Android blur has no text, and a browser tells no end of editing: both are told from here.
  const leave = () => {
    setFocused(false);
    onBlur?.(event());
    onEndEditing?.(event());
  };

  const { height, ...textStyle } = StyleSheet.flatten(style) ?? {};
  const isLabelRaised = isFocused || text !== '';
  const spoken = {
    'aria-label': label,
    'aria-required': required,
    'aria-invalid': errorText !== '',
    'aria-describedby': errorText ? errorId : undefined,
    accessibilityHint: errorText || undefined,
  };

  const entry = (
    <TextInput
      allowFontScaling={false}
      keyboardAppearance="dark"
      cursorColor={colors.primary}
      selectionColor={colors.primary}
      placeholderTextColor={colors.quiet}
      {...spoken}
      {...rest}
      ref={input}
      editable={!disabled}
      placeholder={material && label !== undefined && !isLabelRaised ? undefined : placeholder}
      value={text}
      onChangeText={change}
      onFocus={focus}
      onBlur={leave}
      style={[
        styles.entry,
        { color: disabled ? colors.disabled : colors.text },
        material ? styles.inFrame : { height },
        textStyle,
      ]}
    />
  );
  if (!material) return entry;

  return (
    <FieldFrame
      label={label}
      isLabelRaised={isLabelRaised}
      isFocused={isFocused}
      disabled={disabled}
      busy={busy}
      errorText={errorText}
      errorId={errorId}
      end={end}
      height={typeof height === 'number' ? height : undefined}
      style={containerStyle}
      errorStyle={titleTextStyle}
    >
      {entry}
    </FieldFrame>
  );
};

/** The text without what the keyboards of some phones make of it. */
const asTyped = (text: string, keyboard: TextFieldProps['keyboardType']) => {
  // They put a space behind the address that they suggest.
  if (keyboard === 'email-address') return text.replace(/\s/g, '');
  return keyboard === 'number-pad' || keyboard === 'phone-pad' ? withWesternDigits(text) : text;
};

/** Number pads write the digits of the phone's country, which no card and no service knows. */
const withWesternDigits = (text: string) =>
  text.replace(/\D/g, (sign) => {
    const digit = ZEROS.map((zero) => sign.charCodeAt(0) - zero).find((value) => value >= 0 && value <= 9);
    return String(digit ?? sign);
  });

/** The Arabic, the Persian, the Hindi and the full-width one. */
const ZEROS = [0x0660, 0x06f0, 0x0966, 0xff10];

const optionsFor = (options: NonNullable<TextFieldProps['options']>, text: string): MaskOptions =>
  typeof options === 'function' ? options(text) : options;

const styles = StyleSheet.create({
  entry: {
    ...TYPE.entry,
    lineHeight: undefined,
    paddingHorizontal: 13,
    paddingVertical: 0,
    borderRadius: RADIUS.control,
  },
  // The frame shows the focus.
  inFrame: { flex: 1, outlineStyle: 'solid', outlineColor: 'transparent' },
});
