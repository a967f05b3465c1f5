import type { ReactElement } from 'react';
import * as react from 'react/jsx-runtime';
import { jsx } from '@/jsx/jsx-runtime';
import { budget } from './budget';

const { jsx: plain } = react;

/** The latest elements: those that nobody could see would not be made at all. */
const seen: ReactElement[] = [];

budget('1,000 elements, while no experiment changes any', {
  of: 'the same from React itself',
  atMost: 1.4,
  yardstick: () => {
    for (let i = 0; i < 1000; i++) seen[i % 8] = plain('div', { id: i });
  },
  run: () => {
    for (let i = 0; i < 1000; i++) seen[i % 8] = jsx('div', { id: i });
  },
});
