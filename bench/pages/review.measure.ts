import { report } from '../budget';
import { numberFrom, openPage, type Place } from '../window';

export default async function measure(place: Place): Promise<void> {
  const page = await openPage(place, 'review', { slowdown: 1 });
  const ratio = await numberFrom(page, 'reviewToFields');
  report('the review of an order of ten lines', ratio, { of: 'as many plain fields with their labels', atMost: 4 });
  await page.context().close();
}
