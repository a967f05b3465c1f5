import { getForklineEndpoints } from '../forkline';
import { createRequestExperiments, createRequestUnassignExperiment, createRequestVariantActivate } from './actions';
import { getFilteredExperiments, isExperimentsLoading } from './selectors';
import { createOverlayStore } from './store';

const { controls } = sandbox;

const openOverlay = (userId?: string) => {
  const store = createOverlayStore({ ...getForklineEndpoints(), userId });
  const send = async (action: Parameters<typeof store.dispatch>[0]) => {
    const before = store.getState().experiments;
    store.dispatch(action);
    while (store.getState().experiments === before || isExperimentsLoading(store.getState()))
      await new Promise(setImmediate);
    return getFilteredExperiments(store.getState());
  };
  return { ...store, send };
};

test('a tester takes up a variant and leaves it again by the links of the service', async () => {
  const { send, dispatch, getState } = openOverlay('12.34');
  const { client, server } = await send(createRequestExperiments());
  expect(Object.keys(server)).toEqual(['results-ranking']);
  expect(client).not.toHaveProperty('another-build');
  expect(client['native-cart']?.active).toBe(false);

  const [control = '', cart = ''] = client['native-cart']?.variants ?? [];
  const chosen = await send(createRequestVariantActivate(cart));
  expect(chosen.client['native-cart']?.active).toBe(true);
  expect(getState().variants[cart]).toMatchObject({ id: 'native-cart:variants:Native cart:172986793', active: true });
  expect(getState().variants[control]?.active).toBe(false);
  // It is what the shopper has: there is nothing to send.
  dispatch(createRequestVariantActivate(cart));

  const left = await send(createRequestUnassignExperiment('native-cart'));
  expect(left.client['native-cart']?.active).toBe(false);
  expect(controls.requests().map(({ method, call }) => `${method} ${call}`)).toEqual([
    'GET forkline',
    'PUT activate',
    'GET forkline',
    'DELETE deactivate',
    'GET forkline',
  ]);
});

test.each([
  ['that fails', { status: 500, raw: 'Out of order' }],
  ['that sends something else', { merge: { experiments: [{ name: 'x' }] } }],
])('a service %s shows no experiments', async (_, fault) => {
  const told = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  controls.addFault({ call: 'forkline', ...fault });
  expect(await openOverlay('12.34').send(createRequestExperiments())).toEqual({ client: {}, server: {} });
  expect(told).toHaveBeenCalledTimes(1);
  told.mockRestore();
});

test('a link that would lead to another host is not followed', async () => {
  controls.addFault({
    call: 'forkline',
    merge: {
      experiments: [
        {
          name: 'x',
          groups: [{ name: 'g', variations: [{ name: 'v', links: [{ rel: 'activate', href: '.evil.org/' }] }] }],
        },
      ],
    },
  });
  const { send } = openOverlay('12.34');
  await send(createRequestExperiments());
  await send(createRequestVariantActivate('x:g:v'));
  expect(new Set(controls.requests().map(({ host }) => host))).toEqual(new Set(['android.example.com']));
});
