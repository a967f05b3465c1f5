import type { Shopper } from './shopper';

/** An experiment changes the screens that it is for, from their first picture on, and no others. */
export default async function experiments({ opens, presses, sees, seesNo, shows, sandbox }: Shopper) {
  const onHome = 'Tonight: two for one';
  const onShows = 'Every show can be changed until the day before';
  // A phone that starts for the first time has no id yet.
  sandbox.change(['assignments', 'anonymous'], { 'home-line': 'Line on Home', 'shows-line': 'Line on the shows' });

  await opens();
  await sees(onHome);
  await shows('an experiment on the first screen');
  await presses('Shows');
  await sees(onShows);
  await seesNo(onHome);
  await shows('another one on the shows');
  await presses('Back');
  await sees(onHome);
  await seesNo(onShows);
}
