import { useEffect } from 'react';
import { ACTIONS, AnalyticsTracker } from '@/analytics';
import type { ProductType } from '@/core/config/productTypes';
import type { StepPageProps } from '@/ui/wizard/MultiStep';

/** Where each step of the checkout stands. */
export const STEP = { REVIEW: 0, PAYMENT: 1, CONFIRMATION: 2 } as const;

/** The order's first product. */
export interface CheckoutProduct {
  productType?: ProductType;
}

export type BillingPageProps = Pick<StepPageProps, 'innerRef'> & CheckoutProduct;

/** Reports that the shopper has come to a step. Reports count the steps from 1. */
export const useStepReport = (step: number, label: string): void =>
  useEffect(() => {
    AnalyticsTracker.trackEvent({
      action: ACTIONS.IMPRESSION,
      type: `Step ${step + 1}`,
      category: 'Billing Page Steps',
      label,
    });
  }, [step, label]);
