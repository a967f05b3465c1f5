import { MILLIS_IN } from '@/core/util/time';
import { orbelDateFromServerString } from './cityTime';
import { addDays, diffDays } from './days';
import { OrbelDate } from './OrbelDate';

const dateOf = (value: OrbelDate | string): OrbelDate =>
  typeof value === 'string' ? orbelDateFromServerString(value) : new OrbelDate(value);

/** From one date to another. Iterating it gives every calendar day, both ends included, at the start's time of day. */
export class OrbelInterval {
  readonly startDate: OrbelDate;
  readonly endDate: OrbelDate;

  constructor(start: OrbelDate | string, end: OrbelDate | string) {
    this.startDate = dateOf(start);
    this.endDate = dateOf(end);
  }

  /** Calendar days, such as the nights of a stay, and whole hours. */
  length(): { days: number; hours: number } {
    return {
      days: diffDays(this.startDate, this.endDate),
      hours: Math.trunc((this.endDate.getTime() - this.startDate.getTime()) / MILLIS_IN.h),
    };
  }

  *[Symbol.iterator](): Generator<OrbelDate, void> {
    const { days } = this.length();
    for (let day = 0; day <= days; day++) yield addDays(this.startDate, day);
  }
}
