import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { searchWidgetForm } from '@/core/forms/forms.selectors';
import { openShop } from '@/testing/openShop';
import { CONSTANTS } from './requestRateCalendar.constants';
import { lowestPriceFromRateCalendar, rateDateCalendarMap } from './requestRateCalendar.selectors';
import { updateRateCalendar } from './updateRateCalendar';

const { controls } = sandbox;

test('a hotel tells what each night costs around the chosen stay', async () => {
  controls.setClock({ cityTime: '2027-12-05T10:00:00', frozen: true });
  const { dispatch, getState } = await openShop();
  const stay = { startDate: '\u200e12/30/2027', numNights: '3' };
  for (const [field, value] of Object.entries(stay)) {
    dispatch(updateFormFieldValue(searchWidgetForm('HOTEL'), field, value));
  }
  const ask = (productId: number) =>
    dispatch(updateRateCalendar({ productId, formId: 'HOTEL', productType: 'HOTEL', numberOfMonths: 2 }));
  await ask(201);
  await ask(203);
  controls.addFault({ call: 'requestRateCalendar', status: 500 });
  await ask(204);

  const { fetchState, productRateCalendar, meta } = getState().rateCalendar;
  expect([fetchState, Object.keys(productRateCalendar)]).toEqual(['error', ['201', '203']]);
  expect(meta).toMatchObject({
    startDateTime: '2027-12-30T00:00:00',
    endDateTime: '2028-01-02T00:00:00',
    startMonth: 'DECEMBER',
    startYear: 2027,
    reset: true,
  });
  expect(productRateCalendar[201]?.map(({ MonthlyRates }) => MonthlyRates?.MonthlyRate?.length)).toEqual([27, 31]);
});

test('nights without a price are no cheapest night', async () => {
  const { dispatch, read } = await openShop();
  const months = [
    [0, 120, undefined],
    [95, 110],
  ].map((rates, month) => ({
    MonthlyRates: {
      MonthlyRate: rates.map((rate, day) => ({
        '@date': `2027-0${month + 1}-0${day + 1}T00:00:00`,
        '@roundedRate': rate,
      })),
    },
  }));
  const payload = { RateCalendarResponse: { RateCalendar: [{}, ...months] } };
  dispatch({ type: CONSTANTS.GET_RATE_CALENDAR, payload, meta: { productId: 201 } });
  expect([201, 202].map((productId) => read((state) => lowestPriceFromRateCalendar(state, { productId })))).toEqual([
    95,
    undefined,
  ]);
  expect(read((state) => rateDateCalendarMap(state, { productId: 201 }))).toMatchObject({ '2027-02-01T00:00:00': 95 });
});
