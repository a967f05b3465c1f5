import {
  cloneElement,
  createContext,
  isValidElement,
  memo,
  type ReactElement,
  useCallback,
  useContext,
  useEffectEvent,
  useLayoutEffect,
  useState,
} from 'react';
import type { TextInputProps } from 'react-native';
import { useStore } from 'react-redux';
import { registerCommitCheck } from '@/core/forms/commitRegistry';
import { setFormFieldError, setFormFocusedField, updateFormFieldValue } from '@/core/forms/forms.actions';
import { type FormSelector, STATUS } from '@/core/forms/forms.constants';
import { formFieldErrorsSelector, formFieldValueSelector } from '@/core/forms/forms.selectors';
import { ScreenInFront } from '@/core/forms/screenInFront';
import { createLogger } from '@/core/logger/logger';
import { useDispatch, useSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import { debounce } from '@/core/util/debounce';
import { deepEqual } from '@/core/util/deepEqual';
import { EMPTY_LIST } from '@/core/util/empty';
import { dismissKeyboard } from '@/platform/keyboard';
import { type FieldEvent, type FieldInput, type FieldProps, isGiven, textOrEmpty } from './fieldProps';
import { type FocusChain, makeInputHolder } from './focusChain';
import { type GeneratorProps, useGeneratedValue } from './useGeneratedValue';

const logger = createLogger('app-retail-travel.forms.FieldManifold');

/** The form around an input. Inside a bound input there is none, or one that hands on its properties would be bound twice. */
export const FormContext = createContext<FormAround | undefined>(undefined);

interface FormAround {
  formSelector: FormSelector;
  chain: FocusChain;
  storesWhileTyping: boolean;
}

interface InputProps extends FieldProps {
  blurOnSubmit?: boolean;
  onSubmitEditing?: TextInputProps['onSubmitEditing'];
  onDropdownConfirm?: (pick: { value: string }) => void;
}

type Trigger = 'blur' | 'change' | 'submit' | 'related-field-change' | typeof STATUS.COMMIT_REQUESTED;

interface FieldManifoldProps
  extends
    Pick<FieldProps, 'validate' | 'validateOn' | 'relatedFieldValues' | 'onChangeDebounceMs' | 'trackFieldFocus'>,
    GeneratorProps {
  formSelector: FormSelector;
  fieldKey: string;
  children: ReactElement<InputProps>;
}

/** Binds one input to its field: shows what the form holds, stores and checks what the shopper enters. */
const Manifold = ({
  formSelector,
  fieldKey,
  validate = alwaysValid,
  validateOn = 'blur',
  relatedFieldValues = EMPTY_LIST,
  onChangeDebounceMs = 750,
  trackFieldFocus = false,
  children: input,
  ...generator
}: FieldManifoldProps) => {
  const { chain, storesWhileTyping } = useContext(FormContext) ?? {};
  const dispatch = useDispatch();
  const { getState } = useStore<AppState>();
  const field = { formSelector, fieldKey };
  const stored = useSelector((state) => formFieldValueSelector(state, field));
  const error = useSelector((state) => formFieldErrorsSelector(state, field));
  const formId = useSelector((state) => formSelector(state).meta.id);
  const { inputRef, defaultValue: preset } = input.props;

  // Read from the store when something happens, since what was rendered last can be older.
  const storedNow = () => formFieldValueSelector(getState(), field);

  const write = (value: unknown, reason: Trigger | 'childFieldDefault') => {
    if (value !== storedNow()) dispatch(updateFormFieldValue(formSelector, fieldKey, value, reason));
  };

  /** Stores a value, and what is wrong with it. */
  const check = (value: unknown, trigger: Trigger): boolean => {
    write(value, trigger);
    const found = validate(value);
    if (found !== (formFieldErrorsSelector(getState(), field) ?? ''))
      dispatch(setFormFieldError(formSelector, fieldKey, found));
    return found === '';
  };

  const [shown] = useState(makeInputHolder);
  const takeInput = useCallback(
    (reported: FieldInput | null) => {
      shown.set(reported);
      inputRef?.(reported);
    },
    [shown, inputRef],
  );
  useLayoutEffect(() => chain?.add(shown), [chain, shown]);
  const goOn = () => (chain ? chain.leave(shown) : dismissKeyboard());

  const seed = useEffectEvent(() => {
    if (isGiven(preset) && !isGiven(storedNow())) write(preset, 'childFieldDefault');
  });
  useLayoutEffect(() => seed(), [stored, preset]);

  const generatorValues = useGeneratedValue(generator, stored, (value) => write(value, 'childFieldDefault'));

  const checkRelated = useEffectEvent(() => {
    // What is still being typed is stored, too, and no fault yet. One that was told before goes as soon as it is mended.
    if (shown.get()?.isFocused?.() && !error) return;
    const value = storedNow();
    if ((relatedFieldValues.length > 0 || generatorValues) && isGiven(value)) check(value, 'related-field-change');
  });
  useLayoutEffect(() => checkRelated(), [stored, relatedFieldValues, generatorValues]);

  const checkAtCommit = useEffectEvent(() => {
    logger.debug('FieldManifold submit requested...validate me...', fieldKey);
    // An input that shows nothing, such as the number of a card on file, can neither be read nor corrected.
    const entry = shown.get();
    if (!entry) return true;
    const value = storedNow();
    // What was stored after the last rendering is newer than what the input shows.
    return check(value === stored ? entryOf(entry) : value, STATUS.COMMIT_REQUESTED);
  });
  const faultyInput = useEffectEvent(() => (formFieldErrorsSelector(getState(), field) ? shown.get() : null));
  const isInFront = useContext(ScreenInFront);
  useLayoutEffect(() => {
    if (!isInFront) return undefined;
    return registerCommitCheck(
      formId,
      () => checkAtCommit(),
      () => faultyInput(),
    );
  }, [formId, isInFront]);

  const change = (event: FieldEvent, value: string, position?: number) => {
    if (validateOn === 'change') check(value, 'change');
    else if (storesWhileTyping) write(value, 'change');
    input.props.onChange?.(event, value, position);
  };
  const [inTurn] = useState(() => debounce((run: () => void) => run(), onChangeDebounceMs, { leading: true }));

  const bound = cloneElement(input, {
    formSelector,
    blurOnSubmit: false,
    defaultValue: stored ?? preset,
    errorText: textOrEmpty(error),
    inputRef: takeInput,
    onChange: (event, entry, position) => {
      const changed = shown.get();
      inTurn(() => change(event, changed ? entryOf(changed) : entry, position));
    },
    onFocus: (event) => {
      if (trackFieldFocus) dispatch(setFormFocusedField(formSelector, fieldKey));
      input.props.onFocus?.(event);
    },
    onBlur: (event) => {
      const left = shown.get();
      if (validateOn === 'blur' && left) check(entryOf(left), 'blur');
      if (trackFieldFocus) dispatch(setFormFocusedField(formSelector));
      input.props.onBlur?.(event);
    },
    onSubmitEditing: (event) => {
      input.props.onSubmitEditing?.(event);
      goOn();
    },
    onDropdownConfirm: (pick) => {
      input.props.onDropdownConfirm?.(pick);
      goOn();
    },
  });
  return <FormContext value={undefined}>{bound}</FormContext>;
};

const alwaysValid = () => '';

/** What a form stores of an input. */
const entryOf = ({ selectedValue, convertFromMask, value }: FieldInput): string =>
  selectedValue ?? convertFromMask?.().join('') ?? value?.() ?? '';

/**
 * Whether an input is as it was. Every rendering of a screen makes its elements anew, and mostly with the same properties;
 * only related values are lists made for the rendering.
 */
const isSameProps = (before: object, after: object): boolean => {
  const next = new Map(Object.entries(after));
  const entries = Object.entries(before);
  return (
    entries.length === next.size &&
    entries.every(([name, value]) => {
      const other: unknown = next.get(name);
      if (value === other) return next.has(name);
      if (name === 'relatedFieldValues') return deepEqual(value, other);
      return (
        name === 'children' &&
        isValidElement<object>(value) &&
        isValidElement<object>(other) &&
        value.type === other.type &&
        isSameProps(value.props, other.props)
      );
    })
  );
};

Manifold.displayName = 'FieldManifold';
export const FieldManifold = memo(Manifold, isSameProps);

/**
 * Each input returns its element through this. With a `fieldKey`, and anywhere inside a `Form`, the element comes back bound
 * to its field; else as it is.
 */
export const useFormBinding = (input: ReactElement<FieldProps>): ReactElement => {
  const form = useContext(FormContext);
  const { fieldKey, formSelector, validate, validateOn, relatedFieldValues, onChangeDebounceMs, trackFieldFocus } =
    input.props;
  if (!form || fieldKey === undefined) return input;
  return (
    <FieldManifold
      // Another field in the same place must not take over what was typed.
      key={fieldKey}
      formSelector={formSelector ?? form.formSelector}
      fieldKey={fieldKey}
      validate={validate}
      validateOn={validateOn}
      relatedFieldValues={relatedFieldValues}
      onChangeDebounceMs={onChangeDebounceMs}
      trackFieldFocus={trackFieldFocus}
    >
      {input}
    </FieldManifold>
  );
};
