import { urls } from '../service.urls';
import type { WithErrors } from '../types/errors';
import type { Id } from '../types/values';
import { _checkApiResponseForErrors, cache, postJson, send } from './core';

export type AncillaryElement = {
  '@Id'?: Id;
  '@Name'?: string;
  Properties?: { Property?: { '@Name'?: string; $?: string }[] };
};

interface AncillaryResponse {
  AncillaryDataResponse?: WithErrors & { AncillaryData?: { Elements?: { Element?: AncillaryElement[] } } };
}

/** "Airports", "Airlines" or "Aircraft". */
export const getAncillaryData = async ({
  dataName,
}: {
  dataName?: string;
}): Promise<AncillaryElement[] | undefined> => {
  if (!dataName) throw new Error('An ancillary data type is required.');
  return cache.ancillaryData.load(dataName, async () => {
    const body = { AncillaryDataRequest: { AncillaryDataName: dataName } };
    const response = await postJson<AncillaryResponse>(urls().REQUEST_ANCILLARY_DATA, body);
    return _checkApiResponseForErrors(response.AncillaryDataResponse)?.AncillaryData?.Elements?.Element;
  });
};

export const getEventCalendarHTML = async ({ url }: { url?: string }): Promise<string | null> =>
  url ? cache.pages.load(url, async () => (await send(url)).text()) : null;
