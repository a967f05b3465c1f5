import { afterInteractions } from '@/platform/interactions';
import { dismissKeyboard } from '@/platform/keyboard';
import type { FieldInput } from './fieldProps';

/** Holds an input while it is shown. */
interface InputHolder {
  set(input: FieldInput | null): void;
  get(): FieldInput | null;
}

export const makeInputHolder = (): InputHolder => {
  let shown: FieldInput | null = null;
  return {
    set: (input) => {
      shown = input;
    },
    get: () => shown,
  };
};

/** The inputs of a form, in the order in which they are rendered. */
export interface FocusChain {
  add(input: InputHolder): void;
  /** All inputs of a rendering are in it. Its order is wrong as soon as another one comes: then it calls `renew`. */
  complete(renew: () => void): void;
  /** Goes on from an input that is done. After the last one the keyboard closes. */
  leave(input: InputHolder): void;
  /** Takes the focus away from whichever input has it. */
  blur(): void;
}

export const makeFocusChain = (): FocusChain => {
  const inputs: InputHolder[] = [];
  let whenLate: (() => void) | undefined;

  return {
    add: (input) => {
      if (whenLate) whenLate();
      else inputs.push(input);
    },
    complete: (renew) => {
      whenLate = renew;
    },
    leave: (input) => {
      const after = inputs.slice(inputs.indexOf(input) + 1);
      const next = after.map((other) => other.get()).find(Boolean);
      if (!next) {
        dismissKeyboard();
        return;
      }
      // A picker takes no focus: the keyboard stays, and so does the shopper.
      afterInteractions(() => next.focus?.());
    },
    blur: () => inputs.forEach((input) => input.get()?.isFocused?.() && input.get()?.blur?.()),
  };
};
