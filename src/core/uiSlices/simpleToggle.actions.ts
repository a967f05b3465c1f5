import { createAction } from '@/core/actionKit';
import type { ToggleSelector } from './simpleToggle.selectors';
import { SIMPLE_TOGGLE, SIMPLE_TOGGLE_OFF, SIMPLE_TOGGLE_ON, USE_MULTIPLE_NAMES } from './uiSlices.constants';

/** Scripts of experiments call these creators too, and with anything. */
const keyOf = (selector: ToggleSelector): string | TypeError =>
  typeof selector === 'function' && selector.key
    ? selector.key
    : new TypeError(`selector with key is required for simpleToggle. Received: ${String(selector)}`);

/** Flips a switch, named by the selector that reads it. */
export const toggle = createAction(SIMPLE_TOGGLE, keyOf);

export const toggleOn = createAction(SIMPLE_TOGGLE_ON, keyOf);

export const toggleOff = createAction(SIMPLE_TOGGLE_OFF, keyOf);

export const useMultipleNamesOnCheckout = createAction(USE_MULTIPLE_NAMES, () => ({ multipleNames: true }));

export const testables = {};
