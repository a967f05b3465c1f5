import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { guestInfoForm } from '@/core/forms/forms.selectors';
import { useStore } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import type { Store } from '@/core/store/storeHolder';
import { useIsInFront } from '@/navigation/toolkit';
import { hasLogin, signInId } from '@/shop/account/myAccount.selectors';
import { guestInfoFormRoomOptionKey } from '@/shop/account/travelers.selectors';
import { cartItemsSelector, isCartBookedSelector, linesAsText } from '@/shop/cart/cart.selectors';
import { lastVisit } from './lastVisit';

/** Counts up when the shopper comes back to it, but cannot go on where it was. */
export const useVisit = (isConfirmation: boolean): number => {
  const store = useStore();
  const isInFront = useIsInFront();
  const [visit, setVisit] = useState(0);
  const wasLeft = useRef(false);

  const comeBack = useEffectEvent(() => {
    const isOver = isConfirmation && !isCartBookedSelector(store.getState());
    if (wasLeft.current && (isOver || isOutdated(store))) setVisit(visit + 1);
  });

  useEffect(() => {
    if (!isInFront) return undefined;
    comeBack();
    return () => {
      wasLeft.current = true;
      noteVisit(store);
    };
  }, [isInFront, store]);

  return visit;
};

const noteVisit = (store: Store): void => {
  const visit = lastVisit(store);
  const state = store.getState();
  visit.lines = linesAsText(state);
  // A guest who signs in keeps what they have typed.
  visit.signInId = hasLogin(state) ? signInId(state) : undefined;
  const { values } = guestInfoForm(state);
  visit.roomOptions = new Map(roomOptionFields(state).map(({ name, fieldKey }) => [name, values[fieldKey]]));
  visit.stopWatching?.();
  visit.stopWatching = store.subscribe(() => {
    if (linesAsText(store.getState()) === visit.lines) return;
    visit.lines = undefined;
    visit.stopWatching?.();
  });
};

/** Whether nothing is right any more that was typed then: for another cart, or by somebody else. */
export const isOutdated = (store: Store): boolean => {
  const state = store.getState();
  const { lines, signInId: before = signInId(state) } = lastVisit(store);
  // After a change without a response, nobody knows yet which lines there are.
  return lines !== linesAsText(state) || before !== signInId(state) || state.cart.isUnconfirmed === true;
};

const roomOptionFields = (state: AppState) =>
  cartItemsSelector(state).flatMap((item, index) =>
    (item.BookingDetails?.Rooms?.Room ?? []).flatMap(({ '@Id': room = '', Options }) =>
      (Options?.Option ?? []).map(({ Name = '' }) => ({
        name: `${item['@EquivalencyKey']} ${room} ${Name}`,
        fieldKey: guestInfoFormRoomOptionKey(index, room, Name),
      })),
    ),
  );

/** Gives the rooms that are still in the cart what was chosen for them then. Nobody would look at it again. */
export const restoreRoomOptions = (store: Store): void => {
  const state = store.getState();
  // Until the lines are known, another room may stand in their place.
  if (state.cart.isUnconfirmed) return;
  const { roomOptions } = lastVisit(store);
  for (const { name, fieldKey } of roomOptionFields(state)) {
    const chosen = roomOptions?.get(name);
    if (chosen) store.dispatch(updateFormFieldValue(guestInfoForm, fieldKey, chosen));
  }
};
