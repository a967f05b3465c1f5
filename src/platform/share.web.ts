import { clipboard } from './clipboard';

/** Browsers without a share sheet put the address into the clipboard. */
export const shareLink = async (url: string): Promise<void> => {
  if (typeof navigator.share !== 'function') return clipboard.setText(url);
  await navigator.share({ url }).catch((error: unknown) => {
    const isDismissed = error instanceof Error && error.name === 'AbortError';
    if (!isDismissed) throw error;
  });
};
