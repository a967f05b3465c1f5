import { useContext } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { COLOR } from '@/core/theme/palette';
import { type GlyphSet, glyphsFor } from '@/platform/icons';
import { ContentColor } from '../contentColor';

export const ICON_TYPES = Object.freeze({
  MATERIAL: 'MATERIAL',
  MATERIAL_COMMUNITY: 'MATERIAL_COMMUNITY',
  AWESOME: 'AWESOME',
  FOUNDATION: 'FOUNDATION',
  OCTICON: 'OCTICON',
} satisfies Record<GlyphSet, GlyphSet>);

interface IconProps {
  name: string;
  /** One of `ICON_TYPES`; any other text means Material icons. */
  iconType?: string;
  /** By default that of the words on the same ground; white on the grounds of the theme. */
  color?: ColorValue;
  size?: number;
  style?: StyleProp<TextStyle>;
  /** What it tells, where no word beside it says the same. Without it, screen readers pass it over. */
  'aria-label'?: string;
}

/** A glyph in the middle of a box half as large again. */
export const Icon = ({ name, iconType, color, size = 24, style, 'aria-label': label }: IconProps) => {
  const onGround = useContext(ContentColor) ?? COLOR.white;
  const set = isGlyphSet(iconType) ? iconType : 'MATERIAL';
  const Glyph = glyphsFor(set, name)[set];
  const side = size * 1.5;
  const meaning = label ? ({ accessible: true, role: 'img', 'aria-label': label } as const) : { 'aria-hidden': true };
  return (
    <View {...meaning} style={[styles.box, { width: side, height: side }]}>
      <Glyph name={name} size={size} color={color ?? onGround} style={style} />
    </View>
  );
};

const isGlyphSet = (iconType = ''): iconType is GlyphSet => Object.hasOwn(ICON_TYPES, iconType);

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
});
