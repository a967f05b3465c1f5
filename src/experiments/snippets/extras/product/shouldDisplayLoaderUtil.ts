/** Whether a loader covers a screen: while anything is under way, but never over an error. */
export const shouldDisplayLoaderUtil = (
  cartError: boolean,
  fetchError: unknown,
  cartProcessing: boolean,
  navigating: boolean,
  fetching: boolean,
  extra: boolean = false,
): boolean => !cartError && !fetchError && (fetching || cartProcessing || navigating || extra);
