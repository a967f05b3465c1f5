import { createAction } from '@/core/actionKit';
import { EXTERNAL_NAVIGATE } from './externalNav.constants';

/** Leaves the app's screens for a web location, once the state has been saved. */
export const navigateAfterStateSaved = createAction(EXTERNAL_NAVIGATE, (address: string) => address);
