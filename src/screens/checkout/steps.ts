import type { ProductType } from '@/core/config/productTypes';
import type { StepPageProps } from '@/ui/wizard/MultiStep';

/** Where each step of the checkout stands. */
export const STEP = { REVIEW: 0, PAYMENT: 1, CONFIRMATION: 2 } as const;

/** The order's first product. */
export interface CheckoutProduct {
  productType?: ProductType;
}

export type BillingPageProps = Pick<StepPageProps, 'innerRef'> & CheckoutProduct;
