import { report } from '../budget';
import { numberFrom, openPage, type Place } from '../window';

export default async function measure(place: Place): Promise<void> {
  const page = await openPage(place, 'stateSave');
  report('the longest wait while a full state is saved', await numberFrom(page, 'framesLost'), {
    of: 'a frame',
    atMost: 1,
  });
  await page.context().close();
}
