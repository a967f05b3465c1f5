import { type StepEvent, type StepMoves, stepMoves } from './stepMoves';

const confirmation = { confirmation: 'ABC' };
const fades: readonly StepEvent[] = [{ type: 'fadedOut' }, { type: 'fadedIn' }];
const after = (...events: readonly StepEvent[]): StepMoves => events.reduce(stepMoves, { index: 0 });

test.each<[string, readonly StepEvent[], StepMoves]>([
  [
    'a second tap, while the old step goes',
    [{ type: 'next', from: 0 }, { type: 'next', from: 0 }, ...fades],
    { index: 1 },
  ],
  [
    "a second tap, on the new step's button while that step comes",
    [{ type: 'next', from: 0 }, { type: 'fadedOut' }, { type: 'next', from: 1 }, { type: 'fadedIn' }],
    { index: 1 },
  ],
  [
    'a second tap whose checks took longer than the move',
    [{ type: 'next', from: 0 }, ...fades, { type: 'next', from: 0 }],
    { index: 1 },
  ],
  [
    'a second call that hands nothing on',
    [{ type: 'next', from: 0, arg: confirmation }, { type: 'next', from: 0 }, ...fades],
    { index: 1, handedOn: confirmation },
  ],
  [
    'a booking that ends while the shopper goes back',
    [{ type: 'next', from: 0 }, ...fades, { type: 'back' }, { type: 'next', from: 1, arg: confirmation }, ...fades],
    { index: 2, handedOn: confirmation },
  ],
  [
    'a booking that ends after the shopper went back',
    [
      { type: 'next', from: 0 },
      ...fades,
      { type: 'back' },
      ...fades,
      { type: 'next', from: 1, arg: confirmation },
      ...fades,
    ],
    { index: 2, handedOn: confirmation },
  ],
  [
    'back during a move',
    [{ type: 'next', from: 0, arg: 2 }, { type: 'back' }, { type: 'fadedOut' }, { type: 'back' }, { type: 'fadedIn' }],
    { index: 2 },
  ],
  ['back on the first step', [{ type: 'back' }], { index: 0 }],
])('a wizard stands where it should after %s', (_, events, expected) => {
  expect(after(...events)).toEqual(expected);
});
