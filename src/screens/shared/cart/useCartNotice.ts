import { useEffect } from 'react';
import { eventBus } from '@/core/eventBus';
import { FEATURES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { useSelector } from '@/core/store/hooks';
import { Snackbar } from '@/ui';

/** Tells when something has made way in the cart, wherever the shopper is by then. Without a cart nobody misses it. */
export const useCartNotice = () => {
  const hasCart = useSelector((state) => getFeature(state)(FEATURES.NATIVE_CART));
  useEffect(() => (hasCart ? eventBus.on('itemsLeftCart', tellItemsLeft) : undefined), [hasCart]);
};

export const tellItemsLeft = () => Snackbar.show(ITEMS_LEFT_TEXT, { duration: 7000 });

export const ITEMS_LEFT_TEXT = 'Some of what you chose before is no longer in your cart.';
