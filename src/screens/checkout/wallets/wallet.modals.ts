import { requestPaymentToken } from '@/api/dromethApi';
import { alert } from '@/platform/alert';
import { type Payments, payments, type SheetResult } from '@/platform/payments';

/** Without a nonce nothing can be booked: the shopper has cancelled, or the sheet has failed without a word. */
interface WalletPayment {
  nonce?: string;
  type?: string;
  cancelled?: boolean;
  error?: boolean;
  details?: SheetResult;
}

/**
 * Opens a wallet's own sheet for an amount in dollars. Nothing is paid before the booking. Whatever fails is told, and
 * rejects.
 */
const launcher =
  (sheet: keyof Payments, name: string, displayName?: string) =>
  async ({ amount }: { amount: number }): Promise<WalletPayment> => {
    try {
      if (!payments) throw new Error('This build has no payment sheets.');
      const token = (await requestPaymentToken()) ?? '';
      const fixed = { shippingAddressRequired: 'false', currency: 'USD', ...(displayName && { displayName }) };
      const result = await payments[sheet]({ ...fixed, token, amount: String(amount) });
      if (result.cancelled) return result;
      return result.nonce ? { nonce: result.nonce, type: result.type, details: result } : { error: true };
    } catch (cause) {
      alert(`An error seems to of occurred with ${name} checkout`);
      throw new Error(`No payment by ${name}`, { cause });
    }
  };

export const openPaypalModal = launcher('showPaypal', 'Paypal', 'Ardenza');
export const openApplePayModal = launcher('showApplePay', 'Apple Pay');
export const openGooglePayModal = launcher('showGooglePay', 'Google Pay');
