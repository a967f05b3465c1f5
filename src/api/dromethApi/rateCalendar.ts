import { makeAdultsNode, makeClientInfoNode, type Visit } from '../requestNodes';
import { urls } from '../service.urls';
import type { WithErrors } from '../types/errors';
import type { RoomCriteria } from '../types/searches';
import type { Id, OneOrMany, ServiceDateTime } from '../types/values';
import { ResponseCache } from './cache';
import { _headers, postForRecord } from './core';

export interface RateCalendarQuery extends Visit {
  productId?: Id;
  skuId?: OneOrMany<Id>;
  startDateTime?: ServiceDateTime;
  endDateTime?: ServiceDateTime;
  /** "JANUARY" */
  startMonth?: string;
  startYear?: number;
  numberOfMonths?: number;
  memberDeal?: boolean;
  /** One entry a room: two adults when it is missing. */
  inventoryUnit?: readonly RoomCriteria[];
  merchList?: string;
}

export type RateCalendar = {
  RateCalendarResponse?: WithErrors & {
    /** One a month. */
    RateCalendar?: { MonthlyRates?: { MonthlyRate?: { '@date'?: ServiceDateTime; '@roundedRate'?: number }[] } }[];
  };
};

const rateCalendars = new ResponseCache<RateCalendar>();

/** The lowest rate of a hotel for each night. */
export const getRateCalendar = async (query: RateCalendarQuery): Promise<RateCalendar> => {
  const { productId, skuId, startDateTime, endDateTime, merchList } = query;
  if (!startDateTime || !endDateTime || !productId) throw new Error('Missing start and end date');
  const hasSku = Array.isArray(skuId) ? skuId.length > 0 : skuId;
  const body = {
    RateCalendarRequest: {
      '@StartMonth': query.startMonth,
      '@StartYear': query.startYear,
      '@NumberOfMonths': query.numberOfMonths ?? 1,
      SearchRequest: {
        ...makeClientInfoNode(query),
        UserProfileInfo: { '@Status': query.memberDeal ? 'IDENTIFIED' : 'UNIDENTIFIED' },
        ProductsCriteria: hasSku
          ? { SkuCriteria: { '@SkuId': skuId } }
          : { ProductCriteria: { '@ProductId': productId } },
        MerchandisingListCriteria: { ListCode: merchList },
        DateCriteria: { StartDate: startDateTime, EndDate: endDateTime },
        QuantityCriteria: { InventoryUnit: query.inventoryUnit ?? [makeAdultsNode(2)] },
      },
    },
  };
  return rateCalendars.load(JSON.stringify(query), async () => {
    const url = urls().REQUEST_RATE_CALENDAR;
    return { RateCalendarResponse: await postForRecord(url, 'RateCalendarResponse', body, _headers('hotel')) };
  });
};
