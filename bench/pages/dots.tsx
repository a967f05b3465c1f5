import { type ReactNode, useEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { View } from 'react-native';
import { registerApp } from '@/platform/appRegistry';
import { Dots } from '@/platform/views/Dots';
import { fastest } from '../budget';

const ROUNDS = 9;

/** Those of a large house: 50 rows of 60 seats. */
const dots = Array.from({ length: 3000 }, (_, i) => ({
  x: 20 + 16 * (i % 60),
  y: 20 + 13 * Math.floor(i / 60),
  radius: i % 7 ? 5 : 2,
  color: i % 7 ? '#3f63ae' : '#cc3944',
}));

const PlainViews = () =>
  dots.map(({ x, y, radius, color }) => (
    <View
      key={`${x} ${y}`}
      style={{
        position: 'absolute',
        left: x - radius,
        top: y - radius,
        width: 2 * radius,
        height: 2 * radius,
        borderRadius: radius,
        backgroundColor: color,
      }}
    />
  ));

/** Milliseconds until the browser has painted it. */
const timeOf = async (show: (content: ReactNode) => void, content: ReactNode): Promise<number> => {
  const begun = performance.now();
  flushSync(() => show(content));
  await new Promise(requestAnimationFrame);
  await new Promise((resolve) => setTimeout(resolve, 0));
  return performance.now() - begun;
};

const measure = async (show: (content: ReactNode) => void) => {
  const times = { dots: [] as number[], views: [] as number[] };
  for (let round = 0; round < ROUNDS; round++) {
    times.views.push(await timeOf(show, <PlainViews />));
    await timeOf(show, null);
    times.dots.push(await timeOf(show, <Dots dots={dots} scale={1} />));
    await timeOf(show, null);
  }
  Object.assign(globalThis, { dotsToViews: fastest(times.dots) / fastest(times.views) });
};

registerApp('Dots', function Page() {
  const [content, setContent] = useState<ReactNode>(null);
  useEffect(() => void measure(setContent), []);
  return content;
});
