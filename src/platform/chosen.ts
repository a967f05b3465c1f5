/** For a button that stays chosen: phones tell that it is selected, browsers only that it is pressed. */
export const chosen = (isChosen: boolean) => ({ 'aria-selected': isChosen });
