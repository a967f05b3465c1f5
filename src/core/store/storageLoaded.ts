let settle = () => {};

/** Fulfilled once the saved state is in the store, or could not be read. */
export const storageLoaded = new Promise<void>((resolve) => {
  settle = resolve;
});

export const settleStorageLoad = () => settle();
