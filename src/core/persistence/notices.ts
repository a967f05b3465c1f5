/** Carries the saved state, once, soon after the start. */
export const STORAGE_LOAD = 'REDUX_STORAGE_LOAD';

/** Follows every save that succeeded. */
export const STORAGE_SAVE = 'REDUX_STORAGE_SAVE';
