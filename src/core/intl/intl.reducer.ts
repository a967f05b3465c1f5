import type { Reducer } from '@/core/actionKit';
import { mergeDeep } from '@/core/util/mergeDeep';
import type { appMessages } from './app.messages';
import { defaultMessages } from './default.messages';

/** Texts that a build can go without are optional. */
export type MessageTable = (typeof defaultMessages)['en'] & Partial<(typeof appMessages)['en']>;

export interface IntlState {
  availableLanguages: readonly string[];
  msg: MessageTable;
  selectedLanguage: string;
}

declare module '@/core/store/state' {
  interface AppState {
    intl: IntlState;
  }
}

/** The reducer of the app's texts: those given, laid over the default ones. No action changes them. */
export const createIntlReducer = (messages: Partial<typeof appMessages> = {}): Reducer<IntlState> => {
  const initialState: IntlState = {
    availableLanguages: ['en'],
    msg: mergeDeep(defaultMessages.en, messages.en ?? {}),
    selectedLanguage: 'en',
  };
  return (state = initialState) => state;
};

/** @public */
export const intlReducer = createIntlReducer();
