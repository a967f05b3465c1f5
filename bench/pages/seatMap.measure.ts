import { fastest, report } from '../budget';
import { afterFrame, numberFrom, openWindow, type Place } from '../window';

const TOUCHES = 15;

/** The seats of the largest house, under the finger. */
export default async function measure({ browser, origin }: Place): Promise<void> {
  const page = await openWindow(browser);
  const devTools = await page.context().newCDPSession(page);
  // The processor's time, which other work on the machine doesn't lengthen.
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
  /** For how many frames something keeps the page's thread. */
  const framesFor = async (work: () => Promise<unknown>): Promise<number> => {
    const seconds = async () => {
      const { metrics } = await devTools.send('Performance.getMetrics');
      return metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0;
    };
    const before = await seconds();
    await work();
    return ((await seconds()) - before) * 60;
  };
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints });

  await page.addInitScript({ content: noteTouches });
  await page.goto(`${origin}/ardenza-shows/122/Circus/quantity/${nextFriday()}-1830`);
  await page.getByRole('button', { name: '2 Tickets', exact: true }).click();
  await page
    .getByRole('button', { name: /^Section .* Seats/ })
    .first()
    .waitFor();
  const map = await page.getByRole('img', { name: /^Seat map/ }).boundingBox();
  if (!map) throw new Error('The seat map is missing');
  const middle = { x: map.x + map.width / 2, y: map.y + map.height / 2 };
  await page.waitForTimeout(2000);

  const taps: number[] = [];
  const rings: number[] = [];
  for (let i = 0; i < TOUCHES; i += 1) {
    // Each in another section than the one before.
    const seat = { x: middle.x, y: middle.y + (i % 2 ? 50 : -30) };
    taps.push(
      await framesFor(async () => {
        await touch('touchStart', seat);
        rings.push(await numberFrom(page, 'touchShownAfterMs'));
        await touch('touchEnd');
        await page.waitForTimeout(1000);
      }),
    );
  }
  report('from the touch of a seat to the ring around it', fastest(rings) * 0.06, { of: 'a frame', atMost: 2 });
  report('a tap on one of 3,000 seats, with list and map', fastest(taps), { of: 'a frame', atMost: 12 });

  const steps = 60;
  const pinch = await framesFor(async () => {
    const fingers = (apart: number) => [-apart, apart].map((by) => ({ x: middle.x + by, y: middle.y }));
    await touch('touchStart', ...fingers(20));
    for (let i = 0; i < steps; i += 1) {
      await touch('touchMove', ...fingers(20 + 2 * i));
      await page.waitForTimeout(1000 / 60);
    }
    await touch('touchEnd');
  });
  report('enlarging the map of 3,000 seats, each frame', pinch / steps, { of: 'a frame', atMost: 1 });
  await page.context().close();
}

/** Notes in the page how long the last touch took to show, from when the app heard of it until it had changed something. */
const noteTouches = `
  addEventListener('pointerdown', () => {
    const begun = performance.now();
    globalThis.touchShownAfterMs = undefined;
    const observer = new MutationObserver(() => {
      observer.disconnect();
      ${afterFrame('touchShownAfterMs')}
    });
    observer.observe(document, { childList: true, subtree: true });
  }, { capture: true });
`;

/** As YYYYMMDD. */
const nextFriday = (): string => {
  const date = new Date(Date.now() + 2 * 86_400_000);
  while (date.getUTCDay() !== 5) date.setUTCDate(date.getUTCDate() + 1);
  return date.toISOString().slice(0, 10).replaceAll('-', '');
};
