import { report } from '../budget';
import { numberFrom, openPage, type Place } from '../window';

export default async function measure(place: Place): Promise<void> {
  const page = await openPage(place, 'dots', { slowdown: 1 });
  const dots = await numberFrom(page, 'dotsToViews');
  report('3,000 seats on the map, until they are painted', dots, { of: 'a view for each', atMost: 0.2 });
  await page.context().close();
}
