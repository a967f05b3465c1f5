import { nativePart } from './nativePart';

/** All values are texts. */
export type SheetOptions = Readonly<Record<'token' | 'amount' | 'currency' | 'shippingAddressRequired', string>> & {
  readonly displayName?: string;
};

/** What a payment sheet ends with. The nonce pays once. */
export interface SheetResult {
  readonly cancelled?: boolean;
  readonly nonce?: string;
  readonly type?: string;
}

type Sheet = (options: SheetOptions) => Promise<SheetResult>;

export type Payments = Readonly<Record<'showPaypal' | 'showApplePay' | 'showGooglePay', Sheet>>;

/** The payment sheets of PayPal and of the phone's own wallet, where there are any. */
export const payments = nativePart<Payments>('Braintree');
