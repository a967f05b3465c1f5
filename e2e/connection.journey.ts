import type { Shopper } from './shopper';

/** The shopper learns that the network is gone and that it is back, on whatever screen. */
export default async function connection({ opens, presses, sees, seesNo, shows, expectsError, page }: Shopper) {
  const devTools = await page.context().newCDPSession(page);
  // With a latency the browser takes it for the truth, also on a machine that has no network itself.
  const switchNetwork = (offline: boolean) =>
    devTools.send('Network.emulateNetworkConditions', {
      offline,
      latency: 1,
      downloadThroughput: -1,
      uploadThroughput: -1,
    });
  const lose = async () => {
    // What follows the first screen, such as the icons, has arrived.
    await page.waitForLoadState('networkidle');
    await switchNetwork(true);
  };
  // Neither the film behind the first screen nor what would be reported gets through.
  expectsError(/ERR_INTERNET_DISCONNECTED/);
  // On a busy machine this one is still under way.
  expectsError(/`requestExperiments` failed/);
  const lost = 'Not connected, please connect to a network.';
  const film = '**/media/home.mp4';
  await page.route(film, (route) => route.abort('internetdisconnected'));
  await opens();
  await sees('Attractions');
  await lose();
  await sees(lost);
  await shows('lost on the first screen');
  await page.unroute(film);
  const filmLoads = page.waitForResponse(film);
  await switchNetwork(false);
  // The message goes by itself, however long the film takes.
  await Promise.all([sees('Connected'), seesNo(lost), filmLoads]);
  await shows('back again');

  await opens('/billing-login');
  await sees('Sign in');
  await seesNo('Connected');
  await lose();
  await sees(lost);
  await shows('lost over the sign-in');
  await presses('Close');
  await switchNetwork(false);
  await sees('Connected');
}
