import type { Shopper } from './shopper';

/** An experiment changes the screens that it is for, from their first picture on, and no others. Testers choose theirs. */
export default async function experiments(shopper: Shopper) {
  const { opens, restarts, presses, finds, sees, seesNo, shows, expectsError, sandbox } = shopper;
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

  // At its second start the service knows the phone, which takes part in nothing yet.
  await restarts();
  await finds('button', 'Shows').waitFor();
  await seesNo(onHome);

  const opensOverlay = async () => {
    await presses('Menu');
    await presses('Forkline Preview Tool');
    await presses('View Forkline Experiments');
  };
  const closesOverlay = async () => {
    await presses('Close');
    await sees('Change Detected, Restart?');
    await shows('the offer to restart');
    // It soon goes by itself.
    await finds('button', 'Yes').click();
  };
  await opensOverlay();
  const variants = finds('combobox', 'Select Variant').filter({ hasText: 'Line on Home' });
  await variants.selectOption('Line on Home');
  await finds('button', 'Unassign').waitFor();
  await shows('the experiments');
  await closesOverlay();
  await sees(onHome);

  await opensOverlay();
  await presses('Unassign');
  await finds('button', 'Unassign').waitFor({ state: 'hidden' });
  await closesOverlay();
  // Gone with the page, and not there again.
  await seesNo(onHome);
  await finds('button', 'Shows').waitFor();
  await seesNo(onHome);

  // Without the service, and with analytics out of order, there are shows all the same.
  expectsError(/clientExperiment|collect/);
  sandbox.addFault({ call: 'clientExperiment', hangUp: true });
  sandbox.addFault({ call: 'collect', status: 500, times: Infinity });
  await restarts();
  await presses('Shows');
  await sees('Paper Comet');
}
