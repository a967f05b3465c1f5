import { Share } from 'react-native';
import { os } from './os';

/** Offers the address of a page to other apps. Settles when the sheet has closed. */
export const shareLink = async (url: string): Promise<void> => {
  // Android passes on messages only; iOS would attach a message beside the page.
  await Share.share(os === 'ios' ? { url } : { message: url });
};
