import { UNREACHABLE_TEXT } from '@/api/records/messages';
import { showError } from '@/ui';

/** Why something was not put into the cart, changed there or paid; without a text, that there was no response. */
export const showCartError = (text = UNREACHABLE_TEXT): void => showError(text, 7000);
