import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { Provider } from 'react-redux';
import { fetch } from '@/core/fetch';
import { openShop } from '@/testing/openShop';
import { type Experiments, handleForkline, initializeFKL, logger } from '../forkline';
import { ExperimentProvider } from './ExperimentProvider';
import { ForklinePatcher } from './patcher';
import { proxyEmitter } from './registry';
import { createExperimentScope } from './scope';

const { controls } = sandbox;

function Header() {
  return <Text>Header</Text>;
}

// For its first snippet the service loads a compiler. On a busy machine that takes longer than the app waits.
beforeAll(async () => {
  ForklinePatcher();
  assign({ first: [''] });
  await fetch('https://android.example.com/forkline/clientExperiment', { method: 'POST' });
});
afterEach(() => jest.restoreAllMocks());

/** Renders the app's place for screens under some experiments. */
const show = async (experiments: Experiments) => {
  const shop = await openShop();
  render(
    <Provider store={shop}>
      <ExperimentProvider
        experiments={experiments}
        onVariationChange={proxyEmitter.removeAllListeners}
        scopeCreator={createExperimentScope}
      >
        {() => (
          <View>
            <Header />
          </View>
        )}
      </ExperimentProvider>
    </Provider>,
  );
  return shop;
};

const line = (text: string) =>
  `Orbel.modifyComponent('Header', ({ children }) =>
    React.createElement(ReactNative.Surface, null, children, React.createElement(ReactNative.Text, null, '${text}')))`;

const assign = (snippets: Record<string, string[]>) => {
  const experiments = Object.entries(snippets).map(([name, snippet]) => ({
    name,
    description: '',
    variations: [{ name, snippet }],
  }));
  controls.change(['experiments'], experiments);
  controls.change(['assignments'], {
    anonymous: Object.fromEntries(Object.keys(snippets).map((name) => [name, name])),
  });
};

const served = (snippets: Record<string, string[]>) => {
  assign(snippets);
  return handleForkline();
};

test('the first screen is as the snippets say, whatever becomes of those before', async () => {
  const faults = jest.spyOn(logger, 'error').mockImplementation(() => undefined);
  await show(await served({ broken: ['not a script', 'throw new Error("no")'], whole: [line('Two for one')] }));
  screen.getByText('Two for one');
  expect(faults.mock.calls.map(([text, reason, key]) => `${text} ${(reason as Error).name} ${key}`)).toEqual([
    'Snippet Evaluation Error: SyntaxError broken:0',
    'Snippet Evaluation Error: Error broken:1',
  ]);
});

test('a snippet reads the store and changes it', async () => {
  const counter = `
    const { actionCreators, selectors, stateKit } = Orbel;
    const toProps = (state) => ({ count: selectors.getQuantityByIdWithMin(state)('guests', 1) });
    const Counter = ({ count, changeQuantity }) =>
      React.createElement(
        ReactNative.Text,
        { onPress: () => changeQuantity({ id: 'guests', newCount: count + 1 }) },
        'Guests: ' + count,
      );
    Orbel.modifyComponent('Header', stateKit.connect(toProps, actionCreators)(Counter));`;
  await show(await served({ counter: [counter] }));
  fireEvent.press(screen.getByText('Guests: 1'));
  screen.getByText('Guests: 2');
});

test('a snippet of a document from elsewhere never runs', async () => {
  const faults = jest.spyOn(logger, 'error').mockImplementation(() => undefined);
  const { applicableExperiments } = await served({ evil: [line('Give me your card')] });
  await show(await initializeFKL({ applicableExperiments }));
  screen.getByText('Header');
  expect(screen.queryByText('Give me your card')).toBeNull();
  expect(faults).toHaveBeenCalledTimes(1);
});
