import { report } from '../budget';
import { numberFrom, openPage, type Place } from '../window';

export default async function measure(place: Place): Promise<void> {
  const page = await openPage(place, 'seatTap');
  report('from a tap on one of 3,000 seats to the new choices', await numberFrom(page, 'framesForTap'), {
    of: 'a frame',
    atMost: 0.5,
  });
  await page.context().close();
}
