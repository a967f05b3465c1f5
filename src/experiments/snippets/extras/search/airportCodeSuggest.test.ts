import { openShop } from '@/testing/openShop';
import { getAirportCodes, setAirportCode } from './airportCodeSuggest.actions';
import { airportCodeList, airportSuggestState, selectedAirportCode } from './airportCodeSuggest.selectors';

const { controls } = sandbox;

test('airports are suggested for the text that was typed last, and the picked one stays', async () => {
  const { dispatch, getState } = await openShop();
  controls.addFault({ call: 'airportAutoComplete', delayMs: 80 });
  const stale = dispatch(getAirportCodes({ query: 'o' }));
  await controls.arrival('airportAutoComplete');
  dispatch(setAirportCode({ airport: 'SAN' }));
  await dispatch(getAirportCodes({ query: 'international' }));
  const suggested = airportCodeList(getState());
  await stale;

  expect(suggested.length).toBeGreaterThan(0);
  expect(airportCodeList(getState())).toBe(suggested);
  expect(airportCodeList(getState(), { limit: 1 })).toEqual(suggested.slice(0, 1));
  expect(selectedAirportCode(getState())).toBe('SAN');

  controls.addFault({ call: 'airportAutoComplete', status: 500 });
  await dispatch(getAirportCodes({ query: 'san' }));
  expect(airportSuggestState(getState())).toMatchObject({ error: true, query: 'san', suggestions: suggested });
});
