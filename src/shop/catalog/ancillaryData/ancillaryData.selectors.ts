import type { AncillaryElement } from '@/api/types/products';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';

type Elements = readonly AncillaryElement[];

/** One of the lists for air travel; empty until it is loaded. */
export const data = ({ ancillaryData }: AppState, dataName: string): Elements => ancillaryData[dataName] ?? EMPTY_LIST;

const elementOf = (elements: Elements = EMPTY_LIST, id: string | undefined) =>
  elements.find((element) => element['@Id'] === id);

export const name = (elements: Elements | undefined, id: string | undefined): string =>
  elementOf(elements, id)?.['@Name'] ?? '';

/** The city in which an airport lies. */
export const cityName = (airports: Elements | undefined, airportCode: string | undefined): string =>
  elementOf(airports, airportCode)?.Properties?.Property?.find((property) => property['@Name'] === 'CityName')?.$ ?? '';

interface Coded {
  id?: string;
}

export const cityNameById = (state: AppState, { id }: Coded) => cityName(data(state, 'Airports'), id);
export const aircraftNameById = (state: AppState, { id }: Coded) => name(data(state, 'Aircraft'), id);
export const airlineNameById = (state: AppState, { id }: Coded) => name(data(state, 'Airlines'), id);
