import { afterInteractions } from '@/platform/interactions';
import { dismissKeyboard } from '@/platform/keyboard';
import type { FieldInput } from './fieldProps';

/** The inputs of a form that are on screen, by their place in it. */
export interface FocusChain {
  set(place: number, input: FieldInput | null): void;
  /** None while nothing is shown there. */
  at(place: number): FieldInput | undefined;
  /** Goes on from an input that is done. After the last one the keyboard closes. */
  leave(place: number): void;
  /** Takes the focus away from whichever input has it. */
  blur(): void;
}

export const makeFocusChain = (): FocusChain => {
  const inputs: (FieldInput | null | undefined)[] = [];

  return {
    set: (place, input) => {
      inputs[place] = input;
    },
    at: (place) => inputs[place] ?? undefined,
    leave: (place) => {
      const next = inputs.slice(place + 1).find(Boolean);
      if (!next) {
        void dismissKeyboard();
        return;
      }
      // A picker takes no focus: the keyboard stays, and so does the shopper.
      afterInteractions(() => next.focus?.());
    },
    blur: () => inputs.forEach((input) => input?.isFocused?.() && input.blur?.()),
  };
};
