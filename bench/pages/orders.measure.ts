import { report } from '../budget';
import { numberFrom, openPage, type Place } from '../window';

export default async function measure(place: Place): Promise<void> {
  const page = await openPage(place, 'orders', { slowdown: 1 });
  const list = await numberFrom(page, 'ordersToRows');
  report('opening a history of 50 orders', list, { of: 'a list of plain rows with their words', atMost: 4 });
  const write = await numberFrom(page, 'writeToAlone');
  report('a write to a form behind 50 cards of orders', write, { of: 'the same on an empty screen', atMost: 2 });
  await page.context().close();
}
