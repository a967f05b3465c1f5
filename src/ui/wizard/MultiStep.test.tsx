import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { MultiStep, type Step, type StepPageProps } from './MultiStep';

interface PageProps extends StepPageProps {
  order: string;
  confirmation?: string;
}

const Page = ({ order, confirmation, saveState, getState }: PageProps) => (
  <Text onPress={() => saveState({ [confirmation ?? 'none']: order })}>
    {JSON.stringify({ order, confirmation, ...getState() })}
  </Text>
);

const steps: readonly Step<{ order: string }>[] = ['Review', 'Payment', 'Confirmation'].map((label) => ({
  label,
  icon: 'check',
  component: Page,
}));

test('pages get what is handed on and shared, the host learns title and back action', async () => {
  const leave = jest.fn();
  const finish = jest.fn();
  const titles: string[] = [];
  let hostBack: (() => void) | undefined;
  await render(
    <MultiStep
      animate={false}
      steps={steps}
      extraProps={{ order: '7' }}
      getCurrentTitle={(title) => titles.push(title)}
      getCurrentBackStatus={(action) => {
        hostBack = action;
      }}
      finalStepFunc={leave}
      onFinish={finish}
      stepButton={({ next }) => <Text onPress={() => next({ confirmation: 'ABC' })}>Next</Text>}
    />,
  );
  expect(hostBack).toBeUndefined();
  await fireEvent.press(screen.getByText('{"order":"7"}'));

  await fireEvent.press(screen.getByText('Next'));
  await fireEvent.press(screen.getByText('{"order":"7","confirmation":"ABC","none":"7"}'));
  await act(async () => hostBack?.());
  expect(titles).toEqual(['Review', 'Payment', 'Review']);
  expect(screen.getByText('{"order":"7","confirmation":"ABC","none":"7","ABC":"7"}')).toBeTruthy();

  await fireEvent.press(screen.getByText('Next'));
  await fireEvent.press(screen.getByText('Next'));
  expect(hostBack).toBe(leave);
  await fireEvent.press(screen.getByText('Next'));
  expect(finish).toHaveBeenCalledTimes(1);
  expect(titles.at(-1)).toBe('Confirmation');
});
