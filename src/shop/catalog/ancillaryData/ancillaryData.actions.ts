import { getAncillaryData as requestAncillaryData } from '@/api/dromethApi';
import { createAction } from '@/core/actionKit';
import { CONSTANTS } from './ancillaryData.constants';

/** One of the service's lists for air travel: "Aircraft", "Airports" or "Airlines". */
export const getAncillaryData = createAction(
  CONSTANTS.GET_ANCILLARY_DATA,
  (query: { dataName: string }) => requestAncillaryData(query),
  (query) => query,
);
