import type { TextInput } from 'react-native';

/** Call this where a typed text is about to be replaced by another writing of it. A phone keeps the caret in its place. */
export const keepCaret = (_input: TextInput | null): void => undefined;
