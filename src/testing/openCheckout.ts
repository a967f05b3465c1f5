import { getAirHotelComponents, isAirHotelItem } from '@/api/records/orderItem.helpers';
import type { Guest } from '@/api/types/bookings';
import type { OrderItem } from '@/api/types/orderItems';
import { overwriteFormValues } from '@/core/forms/forms.actions';
import type { FormValues } from '@/core/forms/forms.constants';
import { billingForm } from '@/core/forms/forms.selectors';
import { guestInfoFormGuestKey } from '@/shop/account/travelers.selectors';
import { loadCart } from '@/shop/cart/cart.load';
import { itemGuestsSelector } from '@/shop/cart/lines/cartItem.selectors';
import { openShop } from './openShop';

export type CheckoutItem = Parameters<typeof sandbox.controls.fillCart>[0]['items'][number];

/** For tests: a shop with these items in the cart, on the morning of 5 March 2027. */
export const openCheckout = async (
  items: readonly CheckoutItem[],
  billing: FormValues = { email: 'ann@example.com' },
) => {
  sandbox.controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
  const shop = await openShop();
  const { cartId } = sandbox.controls.fillCart({ items });
  await shop.dispatch(loadCart(cartId));
  shop.dispatch(overwriteFormValues(billingForm, billing));
  return { ...shop, cartId };
};

/** A payment form that is filled in. */
export const card = {
  email: 'ann@example.com',
  ccFirstName: 'Ann',
  ccLastName: 'Okafor',
  ccNumber: '4111111111111111',
  ccExpMo: '3',
  ccExpYear: '2031',
  ccCvv: '123',
};

/** What the travelers' form asks for every adult, each called by the place of the item and his own. */
export const namesFor = (items: readonly OrderItem[]) =>
  Object.fromEntries(
    items.flatMap((item, index) =>
      itemGuestsSelector(isAirHotelItem(item) ? getAirHotelComponents(item).airItem : item).flatMap(
        ({ roomId, adultGuests = [] }) =>
          adultGuests.flatMap((guest: Guest, place) =>
            Object.keys(guest).map((asked) => {
              const field = asked.replace(/^@|Required$/g, '');
              const values: Readonly<Record<string, string>> = {
                FirstName: `Guest ${index}${roomId ?? ''}${place}`,
                Weight: '62',
              };
              return [`${guestInfoFormGuestKey(index, place, roomId, true)}.${field}`, values[field] ?? 'Okafor'];
            }),
          ),
      ),
    ),
  );
