import { useCallback, useLayoutEffect, useRef } from 'react';
import { useDispatch, useSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import { focusIntent } from '@/core/uiSlices/intents.actions';
import { memoizeEach } from '@/core/util/memoizeEach';
import type { FieldInput } from '@/ui/forms';

/** What any part of the app can put the focus into: `dispatch(focusIntent(FOCUS_TARGETS.GUEST_INFO))`. */
export const FOCUS_TARGETS = { GUEST_INFO: 'GUEST_INFO' } as const;

export const focusTargetSelector = memoizeEach(
  (target: string) =>
    (state: AppState): boolean =>
      state.ui.intents.focus === target,
);

/** Gives an `inputRef`, whose input takes the focus when it is asked for by this name. */
export const useFocusTarget = (target: string): ((input: FieldInput | null) => void) => {
  const dispatch = useDispatch();
  const isWanted = useSelector(focusTargetSelector(target));
  const held = useRef<FieldInput>(null);
  useLayoutEffect(() => {
    if (!isWanted || !held.current) return;
    held.current.focus?.();
    dispatch(focusIntent());
  }, [isWanted, dispatch]);
  return useCallback((input) => {
    held.current = input;
  }, []);
};

/** @public */
export const bindFocusTarget = useFocusTarget;
