import { buildConfig } from './buildConfig';
import type { Payments, SheetOptions, SheetResult } from './payments';
import { standIn } from './standIn';

const sheet =
  (name: string, type: string) =>
  ({ amount, token }: SheetOptions): Promise<SheetResult> =>
    standIn<SheetResult>(`${name} $${amount}`, [
      { text: 'Pay', value: { nonce: `${type}-${token}`, type } },
      { text: 'Declined', value: { nonce: 'declined', type } },
      { text: 'Cancel', value: { cancelled: true } },
      { text: 'No nonce', value: {} },
      { text: 'Fail', error: new Error(`The sheet of ${name} has failed`) },
    ]);

export const payments: Payments | undefined =
  buildConfig.ENV === 'production'
    ? undefined
    : {
        showPaypal: sheet('PayPal', 'PayPalAccount'),
        showApplePay: sheet('Apple Pay', 'ApplePayCard'),
        showGooglePay: sheet('Google Pay', 'GooglePayCard'),
      };
