export const chosen = (isChosen: boolean) => ({ 'aria-pressed': isChosen });
