import type { ComponentType } from 'react';
import type { ColorValue, StyleProp, TextStyle } from 'react-native';

export { glyphs } from './iconSets';

export interface GlyphProps {
  name: string;
  size?: number;
  color?: ColorValue;
  style?: StyleProp<TextStyle>;
}

export type GlyphSet = 'MATERIAL' | 'MATERIAL_COMMUNITY' | 'AWESOME' | 'FOUNDATION' | 'OCTICON';

export type Glyphs = Readonly<Record<GlyphSet, ComponentType<GlyphProps>>>;
