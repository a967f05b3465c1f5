import { fetch } from '@/core/fetch';
import { deviceStorage } from '@/platform/deviceStorage';
import { fetchTimeout, getLabelToMatchWithAppVersion, handleForkline, initializeFKL, isFromService } from './forkline';

const { controls } = sandbox;

const names = ({ applicableExperiments }: Awaited<ReturnType<typeof handleForkline>>) =>
  applicableExperiments.map(({ name }) => name);

/** What a first start gets, and what a shopper has whom analytics knows. */
const assign = () =>
  controls.change(['assignments'], {
    anonymous: { 'home-line': 'Line on Home' },
    '12.34': { 'shows-line': 'Line on the shows' },
  });

// For its first response the service loads a compiler. On a busy machine that takes longer than the app waits.
beforeAll(() => {
  assign();
  return fetch('https://android.example.com/forkline/clientExperiment', { method: 'POST' });
});

beforeEach(() => {
  assign();
  return deviceStorage.removeItem('gaId');
});

test('the service knows the shopper by the id of analytics, once there is one', async () => {
  const first = await handleForkline();
  expect([names(first), isFromService(first)]).toEqual([['home-line'], true]);
  await deviceStorage.setItem('gaId', '12.34');
  expect(names(await handleForkline())).toEqual(['shows-line']);
  expect(controls.requests('clientExperiment').map(({ headers }) => headers.cookie)).toEqual([
    undefined,
    'forklineid=12.34',
  ]);
});

test.each([
  ['refuses', { status: 500 }, []],
  ['sends no JSON', { raw: '<html>' }, []],
  ['breaks off', { hangUp: true }, []],
  ['sends no list', { merge: { applicableExperiments: null } }, []],
  ['sends the request to another host', { redirect: '/evil.example.org/forkline/clientExperiment' }, ['home-line']],
])('nothing that may run comes from a service that %s', async (_, fault, expected) => {
  controls.addFault({ call: 'clientExperiment', ...fault });
  const experiments = await handleForkline();
  expect(names(experiments)).toEqual(expected);
  expect(isFromService(experiments) && expected.length > 0).toBe(false);
});

test('a response that comes too late counts as none', async () => {
  const respond = controls.holdBack({ call: 'clientExperiment' });
  const request = fetchTimeout('https://android.example.com/forkline/clientExperiment', { method: 'POST' }, 20);
  await expect(request).rejects.toThrow('Request timed out before completion');
  // The sandbox must not work on when the test has ended.
  await controls.arrival('clientExperiment');
  respond();
});

test('only experiments for this kind of build are kept', async () => {
  const build = getLabelToMatchWithAppVersion({ updateBundleVersion: 'L1' });
  expect(build).toBe('IOS-DEVELOPMENT-.*-L1');
  const labelled = (name: string, ...labels: string[]) => ({ name, labels });
  const { applicableExperiments, reportableExperiments } = await initializeFKL({
    applicableExperiments: [
      labelled('for all'),
      { name: 'unlabelled' },
      labelled('for this one', 'ANDROID-DEVELOPMENT-1-none', 'beta-IOS-DEVELOPMENT-1-none'),
      labelled('for phones of the other kind', 'ANDROID-DEVELOPMENT-1-none'),
      labelled('for shoppers', 'IOS-PRODUCTION-1-none'),
    ],
  });
  expect(applicableExperiments.map(({ name }) => name)).toEqual(['for all', 'unlabelled', 'for this one']);
  expect(reportableExperiments).toEqual([]);
});
