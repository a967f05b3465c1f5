import type { Shopper } from './shopper';

/** A shopper finds a product by its name, from the first screen and from a list of results. */
export default async function suggestions({ opens, presses, types, finds, sees, seesNo, shows }: Shopper) {
  await opens();
  await presses('Search');
  await sees('LETS SEE WHAT WE FIND...');
  await types('What should we do...', 'zzzz');
  await sees('NO RESULTS TO DISPLAY');
  await types('What should we do...', 'co');
  await finds('button', /^Paper Comet, show$/i).waitFor();
  await shows('suggestions');
  await presses(/^Paper Comet, show$/i);
  await finds('button', 'Share').waitFor();
  await presses('Back');

  await seesNo('LETS SEE WHAT WE FIND...');
  await presses('Tours');
  await presses('Search');
  await types('Search hotels, shows & more', 'gorge');
  await finds('button', /^River Gorge by Air, tour$/i).waitFor();
  await shows('suggestions over results');
  await presses('Close the search');
  await seesNo('LETS SEE WHAT WE FIND...');
}
