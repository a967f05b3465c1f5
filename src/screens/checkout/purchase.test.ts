import { PAYMENT_TYPES } from '@/api/api.constants';
import { equivalencyKey } from '@/api/records/sku.equivalencyKey';
import { overwriteFormValues } from '@/core/forms/forms.actions';
import { billingForm, guestInfoForm } from '@/core/forms/forms.selectors';
import { changeQuantity } from '@/core/uiSlices/quantitySelect.actions';
import * as alerts from '@/platform/alert';
import { getSelectedQuantityEncodedSkusAndContinue } from '@/shop/buying/buyNow';
import { loadCart, updateCartStatus } from '@/shop/cart/cart.load';
import { cartIdSelector, cartItemsSelector, cartStatusSelector } from '@/shop/cart/cart.selectors';
import { STATE_ERROR, STATE_LOADED, STATE_MODIFIED } from '@/shop/cart/cart.states';
import { runAlone } from '@/shop/cart/oneAtATime';
import { setPaymentType } from '@/shop/checkout/cart.checkout';
import { getSkus } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import { getProductSkus } from '@/shop/tickets/productSkus/productSkus.actions';
import { hurry } from '@/testing/hurry';
import { card, namesFor } from '@/testing/openCheckout';
import { openShop } from '@/testing/openShop';
import { pay } from './pay';

const { controls } = sandbox;

hurry();

jest.mock('@/platform/nativePart', () => ({
  nativePart: () => ({ showPaypal: async ({ token }: { token: string }) => ({ nonce: `PayPalAccount-${token}` }) }),
}));

/** All that is sent from "Buy Now" to the confirmation. */
const requests = [
  'requestSearch',
  'requestCreateOrder',
  'requestOrder',
  'requestPaymentToken',
  'requestOrderValidation',
  'requestBooking',
];

const mishaps = {
  refused: { errors: [{ code: '1', text: 'Not today' }] },
  slow: { delayMs: 60 },
  'cut off': { hangUp: true },
  'done without a response': { loseResponse: true },
};

const cases = requests.flatMap((call) =>
  Object.entries(mishaps).map(([mishap, fault]) => [call, mishap, fault] as const),
);

const choosesTickets = async () => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
  const shop = await openShop();
  const time = '2027-03-06T20:00:00';
  const query = { productId: 102, startDateTime: time, endDateTime: time, ignoreAggregate: true, noCache: true };
  await shop.dispatch(getProductSkus(query));
  const adult = shop.read(getSkus).find((sku) => sku['@SkuName'] === 'General admission');
  shop.dispatch(changeQuantity({ id: (adult && equivalencyKey(adult)) ?? '', newCount: 3 }));
  return shop;
};

test.each(cases)('tickets are paid once, though %s is %s', async (call, _, fault) => {
  const { dispatch, read } = await choosesTickets();
  const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
  const isOn = (status: string) => read(cartStatusSelector) === status;

  /** An impatient shopper, who presses twice at once, and again when that has failed, of which the app has to tell. */
  const insistsOn = async (flow: () => Promise<unknown>, isDone: () => boolean) => {
    const press = () => runAlone(flow);
    await Promise.all([press(), press()]);
    if (isDone()) return;
    expect(isOn(STATE_ERROR) || alert.mock.calls.length > 0).toBe(true);
    dispatch(updateCartStatus(STATE_MODIFIED));
    await press();
    expect(isDone()).toBe(true);
  };

  controls.addFault({ call, ...fault });
  await insistsOn(
    async () => dispatch(getSelectedQuantityEncodedSkusAndContinue()),
    () => read(cartItemsSelector).length === 1,
  );
  await insistsOn(
    async () => dispatch(loadCart(read(cartIdSelector))),
    () => isOn(STATE_LOADED),
  );
  dispatch(overwriteFormValues(guestInfoForm, namesFor(read(cartItemsSelector))));
  dispatch(overwriteFormValues(billingForm, card));
  dispatch(setPaymentType(PAYMENT_TYPES.PAYPAL_BRAINTREE));
  await insistsOn(
    async () => dispatch(pay(() => undefined)),
    () => controls.ordersBooked() === 1,
  );
  expect(controls.requests(call)).not.toHaveLength(0);
  expect(read(cartItemsSelector)).toHaveLength(1);
});
