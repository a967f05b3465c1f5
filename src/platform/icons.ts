import type { ComponentType, ReactNode } from 'react';
import type { ColorValue, StyleProp, TextStyle } from 'react-native';

export { glyphs } from './iconSets';

export interface GlyphProps {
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
