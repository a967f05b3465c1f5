import type { ServiceDateTime } from '@/api/types/values';
import { daysTimeDiff, getPacificOrbelDate, orbelDateFromServerString } from '@/core/dates';

/** How long ago a product was last bought. */
export const lastPurchaseTime = (lastPurchase?: ServiceDateTime) =>
  lastPurchase ? daysTimeDiff(orbelDateFromServerString(lastPurchase), getPacificOrbelDate()) : undefined;

/** Up to the end of the third hour, as only whole hours count. */
export const isBookedInLastTwoHours = (lastPurchase?: ServiceDateTime): boolean =>
  (lastPurchaseTime(lastPurchase)?.hour ?? Infinity) < 3;
