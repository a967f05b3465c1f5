import { processColor } from 'react-native';
import { brandColors } from './design.tokens';
import { materialColors } from './materialColors';

/** Colours by name, for what names one outright. Whatever belongs to the theme comes from there, by role. */
export const COLOR = { ...materialColors, ardenza: brandColors, COLORS: brandColors } as const;

/** A colour at an opacity of 0 to 1. */
export const alpha = (color: string, opacity: number): string => {
  const rgb = channels(color);
  return rgb ? `rgba(${rgb.join(', ')}, ${opacity})` : color;
};

/**
 * The bright colours are lights: white words on them, or they as words on white, cannot be read in the sun. Each light
 * has a deep twin that carries white and reads on white, and one that reads on dark grounds.
 */
const twins: readonly { lights: readonly string[]; deep: string; onDark?: string }[] = [
  { lights: ['#f48721'], deep: '#ad5008', onDark: '#ffa04d' },
  { lights: ['#f44336', '#ef5350', '#e53935'], deep: '#c62828', onDark: '#ffa199' },
  { lights: ['#4caf50', '#39b449'], deep: '#2f7000', onDark: '#93d397' },
  { lights: ['#28a7df', '#2196f3'], deep: '#0f75a3', onDark: '#28a7df' },
  { lights: ['#3f63ae'], deep: '#3f63ae', onDark: '#abc3f2' },
  { lights: ['#6cbf60'], deep: '#37752d', onDark: '#6cbf60' },
  { lights: ['#fdcc12'], deep: '#7d6200', onDark: '#fdcc12' },
  { lights: ['#cc79a7'], deep: '#a2487a', onDark: '#cc79a7' },
  { lights: ['#0099ff'], deep: '#006fba', onDark: '#0099ff' },
  { lights: ['#e08462'], deep: '#a8502f' },
  { lights: ['#7392cb'], deep: '#4c6ba6' },
  { lights: ['#ea2690'], deep: '#c41576' },
  // The edge and the plate of the dark button beside a main one.
  { lights: ['#5a5550'], deep: '#2c2826' },
];

const deepTwins = new Map(twins.flatMap(({ lights, deep: twin }) => lights.map((light) => [light, twin])));
const darkTwins = new Map(
  twins.flatMap(({ lights, deep: twin, onDark }) => (onDark ? [...lights, twin].map((color) => [color, onDark]) : [])),
);

/** Greys stand for "off": all of them that are too bright for white words share this one. */
const ASH = '#625c57';
const READABLE = 4.5;

/** The twin of a colour that white words can stand on, and that can itself be a word on a light ground. */
export const deep = (color: string): string =>
  memoized(deepTwins, color, (rgb) => {
    const [r, g, b] = rgb;
    if (contrast(rgb, WHITE) >= READABLE) return color;
    return r === g && g === b ? ASH : shifted(rgb, BLACK, WHITE);
  });

/** The twin of a colour that can be a word on dark grounds. */
export const wordOnDark = (color: string): string =>
  memoized(darkTwins, color, (rgb) => (contrast(rgb, CARD) >= READABLE ? color : shifted(rgb, WHITE, CARD)));

export const isWhite = (color: string): boolean => channels(color)?.every((value) => value === 255) ?? false;

/** True for what is no colour, too. */
export const isTransparent = (color: string): boolean => !channels(color);

/** Whether white words stand on a fill, or on its deep twin: on all but transparent ones and bright greys. */
export const carriesWhite = (fill: string): boolean => !isTransparent(fill) && deep(fill) !== ASH;

type Rgb = readonly [red: number, green: number, blue: number];

const WHITE: Rgb = [255, 255, 255];
const BLACK: Rgb = [0, 0, 0];
/** The brightest dark ground. */
const CARD: Rgb = [66, 66, 66];

/** Finds the twin of each colour once. A transparent one, or what is no colour, is its own twin. */
const memoized = (known: Map<string, string>, color: string, find: (rgb: Rgb) => string): string => {
  const key = color.toLowerCase();
  const held = known.get(key);
  if (held) return held;
  const rgb = channels(color);
  if (!rgb) return color;
  const twin = known.get(hex(rgb)) ?? find(rgb);
  known.set(key, twin);
  return twin;
};

/** Moves a colour towards another one until it can be read on the ground. */
const shifted = (from: Rgb, to: Rgb, ground: Rgb): string => {
  const at = (share: number): Rgb => {
    const mix = (a: number, b: number) => Math.round(a + (b - a) * share);
    return [mix(from[0], to[0]), mix(from[1], to[1]), mix(from[2], to[2])];
  };
  let share = 0;
  while (contrast(at(share), ground) < READABLE) share += 0.05;
  return hex(at(share));
};

const hex = (rgb: Rgb): string => `#${rgb.map((value) => value.toString(16).padStart(2, '0')).join('')}`;

const contrast = (a: Rgb, b: Rgb): number => {
  const [dark, bright] = [luminance(a), luminance(b)].sort((one, other) => one - other);
  return ((bright ?? 0) + 0.05) / ((dark ?? 0) + 0.05);
};

const luminance = ([r, g, b]: Rgb): number => 0.2126 * linear(r) + 0.7152 * linear(g) + 0.0722 * linear(b);

const linear = (value: number): number => {
  const part = value / 255;
  return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
};

/** Of a colour in any notation; none for a transparent one. */
const channels = (color: string): Rgb | undefined => {
  const argb = processColor(color);
  if (typeof argb !== 'number' || argb >>> 24 === 0) return undefined;
  return [(argb >> 16) & 255, (argb >> 8) & 255, argb & 255];
};
