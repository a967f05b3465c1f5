import type { FormSelector } from '@/core/forms/forms.constants';

/** Gives what is wrong with a value, or the empty text. */
export type Validate = (value: unknown) => string;

/** The empty text is a value too: the shopper has emptied the field. */
export const isGiven = (value: unknown): boolean => value !== undefined && value !== null;

export const textOrEmpty = (value: unknown): string => String(value ?? '');

export interface FieldEvent {
  nativeEvent: { text: string };
}

/** How an input that sits in a form tells what it holds. */
export interface FieldInput {
  /** The value of a picker's pick, empty without one. */
  readonly selectedValue?: string;
  /** The text of a masked input without its separators, in pieces. */
  convertFromMask?(): readonly string[];
  value?(): string;
  focus?(): void;
  blur?(): void;
  isFocused?(): boolean;
}

/**
 * What a form reads from each of its inputs, and what it gives them: the stored value as `defaultValue`, the stored error
 * as `errorText`, and its own `inputRef`, `onChange`, `onFocus` and `onBlur`, which call those of the input.
 */
export interface FieldProps {
  /** Names the field in the form. What has none is left alone. */
  fieldKey?: string;
  /** Where the field belongs to another form than those around it. */
  formSelector?: FormSelector;
  validate?: Validate;
  /** When a value is stored and checked, beside the commit: on leaving the field, with each change, or not before. */
  validateOn?: 'blur' | 'change' | 'submit';
  /** Values of other fields that `validate` depends on: when they change, the field is checked again. */
  relatedFieldValues?: readonly unknown[];
  /** Of changes that follow each other more closely than this, the first is handled at once and the last after this time. */
  onChangeDebounceMs?: number;
  /** Keeps in the form which of its fields is focused. */
  trackFieldFocus?: boolean;
  /** Stored in the field when the form holds nothing for it yet. */
  defaultValue?: unknown;
  errorText?: string;
  /** Called with the input when it is shown, and with nothing when it goes. */
  inputRef?: (input: FieldInput | null) => void;
  onChange?: (event: FieldEvent, value: string, position?: number) => void;
  onFocus?: (event: FieldEvent) => void;
  onBlur?: (event: FieldEvent) => void;
}
