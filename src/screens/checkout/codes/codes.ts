import type { StoreApi } from '@/core/actionKit';
import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { billingForm } from '@/core/forms/forms.selectors';
import { alert } from '@/platform/alert';
import { removeGiftCard, removePromoCode } from '@/shop/cart/cart.payments';
import { runAlone } from '@/shop/cart/oneAtATime';

/** The fields of the billing form that hold what is typed. */
export const PC_FIELD_KEY = 'promoCode';
export const GC_FIELD_KEY = 'giftCardNum';

/** Asks first. Without the code, the service prices the cart anew. */
export const askToRemovePromoCode =
  (code: string) =>
  ({ dispatch }: StoreApi) =>
    ask('Remove Promo Code?', () =>
      runAlone(async () => {
        const removed = await dispatch(removePromoCode(code));
        if (!removed.error) dispatch(updateFormFieldValue(billingForm, PC_FIELD_KEY, ''));
      }),
    );

export const askToRemoveGiftCard =
  (cardNumber: string) =>
  ({ dispatch }: StoreApi) =>
    ask('Remove Gift Card?', () => dispatch(removeGiftCard(cardNumber)));

const ask = (title: string, remove: () => unknown) =>
  alert(
    title,
    '',
    [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Remove', onPress: () => void remove() },
    ],
    { cancelable: false },
  );
