import { type RefObject, useEffect, useMemo, useRef, useState } from 'react';
import { useSelector, useStore } from '@/core/store/hooks';
import { toggle, toggleOff } from '@/core/uiSlices/simpleToggle.actions';
import { toggleFullTextSearchSel } from '@/core/uiSlices/simpleToggle.selectors';
import { debounce } from '@/core/util/debounce';
import { useIsInFront } from '@/navigation/toolkit';
import type { ToolbarHandle, ToolbarSearch } from '../toolbar/Toolbar';

export interface HeaderSearch extends Omit<ToolbarSearch, 'onSearchCloseRequested'> {
  onSearchClosed?: () => void;
}

/**
 * The search of a header is open while a switch in the store is on, which whoever lists suggestions reads too. Several
 * screens can share the switch, so only the one in front follows it, and turns it off when it leaves.
 */
export const useHeaderSearch = (
  searchType: string | undefined,
  searchable: HeaderSearch = {},
  toolbar: RefObject<ToolbarHandle | null>,
) => {
  const { dispatch, getState } = useStore();
  const isInFront = useIsInFront();
  const isOn = useMemo(() => toggleFullTextSearchSel(searchType), [searchType]);
  const isOpen = useSelector(isOn) ?? false;

  useEffect(() => {
    if (!isInFront) return undefined;
    return () => {
      if (isOn(getState())) dispatch(toggleOff(isOn));
    };
  }, [isInFront, isOn, dispatch, getState]);

  const { onSearchClosed, onSearchPressed, ...field } = searchable;

  const listener = useRef(searchable.onChangeText);
  useEffect(() => {
    listener.current = searchable.onChangeText;
  });
  const [afterPause] = useState(() => debounce((run: () => void) => run(), 300));

  const open = () => {
    toolbar.current?.onSearchOpenRequested();
    onSearchPressed?.();
    dispatch(toggle(isOn));
  };

  const close = () => {
    dispatch(toggleOff(isOn));
    onSearchClosed?.();
  };

  const options: ToolbarSearch = {
    autoFocus: true,
    placeholder: 'Search',
    ...field,
    onSearchPressed: open,
    onSearchCloseRequested: close,
    onChangeText: (text) => afterPause(() => listener.current?.(text)),
  };
  return { isOpen: isOpen && isInFront, open, options };
};
