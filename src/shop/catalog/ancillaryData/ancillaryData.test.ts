import { openShop } from '@/testing/openShop';
import { getAncillaryData } from './ancillaryData.actions';

test('names for air travel stay when they are loaded again, and when that fails', async () => {
  const { dispatch, getState } = await openShop();
  await dispatch(getAncillaryData({ dataName: 'Airports' }));
  const names = getState().ancillaryData;
  expect(names.Airports?.[0]).toMatchObject({ '@Id': expect.anything(), '@Name': expect.any(String) });

  await dispatch(getAncillaryData({ dataName: 'Airports' }));
  sandbox.controls.addFault({ call: 'requestAncillaryData', status: 500 });
  await dispatch(getAncillaryData({ dataName: 'Airlines' }));
  expect(getState().ancillaryData).toBe(names);
});
