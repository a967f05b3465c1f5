import { createAction } from '@/core/actionKit';
import { EXTERNAL_NAVIGATE } from './externalNav.constants';

/**
 * Notes the page to which a web page would go on once the state has been saved. In the app nothing opens it: see
 * `push`.
 */
export const navigateAfterStateSaved = createAction(EXTERNAL_NAVIGATE, (address: string) => address);
