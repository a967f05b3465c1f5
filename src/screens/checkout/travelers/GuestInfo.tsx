import type { OrderItem } from '@/api/types/orderItems';
import { guestInfoForm } from '@/core/forms/forms.selectors';
import { Form } from '@/ui/forms';
import { TravelerFields } from './TravelerFields';

/** In the review of several items: who travels with one of them. */
export const GuestInfo = ({ cartItem, cartItemIdx }: { cartItem?: OrderItem; cartItemIdx: number }) => (
  <Form storesWhileTyping formSelector={guestInfoForm}>
    {cartItem && <TravelerFields cartItem={cartItem} cartItemIdx={cartItemIdx} isOneOfSeveral />}
  </Form>
);
