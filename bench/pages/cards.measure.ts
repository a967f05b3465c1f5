import { report } from '../budget';
import { numberFrom, openPage, type Place } from '../window';

export default async function measure(place: Place): Promise<void> {
  const page = await openPage(place, 'cards', { slowdown: 1 });
  const cards = await numberFrom(page, 'cardsToRows');
  report('60 cards of results', cards, { of: 'plain rows with their words and pictures', atMost: 5 });
  const day = await numberFrom(page, 'dayToCards');
  report('another day, which changes one card in five', day, { of: 'rendering all cards anew', atMost: 0.5 });
  const scroll = await numberFrom(page, 'scrollToRows');
  report('a fast scroll through 100 cards', scroll, { of: 'the same through plain rows', atMost: 1.5 });
  await page.context().close();
}
