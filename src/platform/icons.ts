import 'expo-font'; // The icons load their fonts through it; without it a browser shows empty boxes.
import type { ComponentType, ReactNode } from 'react';
import type { ColorValue, StyleProp, TextStyle } from 'react-native';
import { firstGlyphs, firstIcons } from './firstIcons';
import { glyphs } from './iconSets';

export { glyphs };

interface GlyphProps {
  name: string;
  size?: number;
  color?: ColorValue;
  style?: StyleProp<TextStyle>;
  role?: 'img';
  'aria-label'?: string;
  /** Further characters of the same font. */
  children?: ReactNode;
}

export type GlyphSet = 'MATERIAL' | 'MATERIAL_COMMUNITY' | 'AWESOME' | 'FOUNDATION' | 'OCTICON';

export type Glyphs = Readonly<Record<GlyphSet, ComponentType<GlyphProps>>>;

/** Those that know this icon: the fonts' whole tables are only loaded for what the first screen lacks. */
export const glyphsFor = (set: GlyphSet, name: string): Glyphs =>
  isFirst(set) && Object.hasOwn(firstIcons[set], name) ? (firstGlyphs as unknown as Glyphs) : glyphs;

const isFirst = (set: GlyphSet): set is keyof typeof firstIcons => Object.hasOwn(firstIcons, set);
