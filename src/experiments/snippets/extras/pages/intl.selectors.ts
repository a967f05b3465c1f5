import type { MessageTable } from '@/core/intl/intl.reducer';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';

type TextState = Partial<Pick<AppState, 'intl'>> | undefined;

/** All texts, by page. */
export const getMsg = (state: TextState): Partial<MessageTable> => state?.intl?.msg ?? EMPTY_RECORD;

/** Looks up the texts of a page by its name. */
export const getMsgByPage = createSelector([getMsg], (messages) => {
  const pages = new Map<string, unknown>(Object.entries(messages));
  return (page: string): unknown => pages.get(page) ?? EMPTY_RECORD;
});

/** The brand. */
export const getMsgTitle = (state: TextState) => getMsg(state).label?.title;

export const getHomeLinksSelector = (state: TextState) => getMsg(state).home?.links ?? EMPTY_LIST;
