import { urls } from '../service.urls';
import type { WithErrors } from '../types/errors';
import type { AncillaryElement } from '../types/products';
import { cache, ResponseCache } from './cache';
import { postForRecord, send } from './core';

type AncillaryResponse = WithErrors & { AncillaryData?: { Elements?: { Element?: AncillaryElement[] } } };

/** "Airports", "Airlines" or "Aircraft". */
export const getAncillaryData = async ({
  dataName,
}: {
  dataName?: string;
}): Promise<AncillaryElement[] | undefined> => {
  if (!dataName) throw new Error('An ancillary data type is required.');
  return cache.ancillaryData.load(dataName, async () => {
    const response = await postForRecord<AncillaryResponse>(urls().REQUEST_ANCILLARY_DATA, 'AncillaryDataResponse', {
      AncillaryDataRequest: { AncillaryDataName: dataName },
    });
    return response?.AncillaryData?.Elements?.Element;
  });
};

const pages = new ResponseCache<string>();

export const getEventCalendarHTML = async ({ url }: { url?: string }): Promise<string | null> =>
  url ? pages.load(url, async () => (await send(url)).text()) : null;
