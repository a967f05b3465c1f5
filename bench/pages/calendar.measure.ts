import { fastest, report } from '../budget';
import { afterFrame, numberFrom, openPage, type Place } from '../window';

const PRESSES = 15;

export default async function measure(place: Place): Promise<void> {
  const page = await openPage(place, 'calendar', { script: notePresses });
  const days = page.getByRole('dialog').getByRole('button', { name: /day, /, disabled: false });
  await days.first().click();

  const press = async (day: number) => {
    // Nobody presses again before the last press has been dealt with.
    await page.waitForTimeout(300);
    const { x, y, width, height } = (await days.nth(day).boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
    await page.mouse.click(x + width / 2, y + height / 2);
    return numberFrom(page, 'shownAfterMs');
  };
  const times = { start: [] as number[], end: [] as number[] };
  for (let i = 0; i < PRESSES; i += 1) {
    times.start.push(await press(2));
    times.end.push(await press(6));
  }
  const slowest = Math.max(fastest(times.start), fastest(times.end));
  report('a press on a day of the open calendar, until it shows', slowest / (1000 / 60), { of: 'a frame', atMost: 3 });
  await page.context().close();
}

/** Notes in the page how long the last press took to show, from when the app heard of it. */
const notePresses = `
  addEventListener('click', () => {
    const begun = performance.now();
    globalThis.shownAfterMs = undefined;
    ${afterFrame('shownAfterMs')}
  }, { capture: true });
`;
