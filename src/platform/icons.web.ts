import { createElement, useEffect, useState } from 'react';
import type { GlyphProps, Glyphs, GlyphSet } from './icons';
import { late } from './late';

const iconSets = late(() => import('./iconSets'));

let arrived: Glyphs | undefined;

/** The tables of names weigh a sixth of the first screen's script, and the fonts come after it anyway. */
const glyph = (set: GlyphSet) =>
  function Glyph(props: GlyphProps) {
    const [sets, setSets] = useState(arrived);
    useEffect(() => {
      if (!sets) void iconSets().then(({ glyphs: all }) => setSets((arrived = all)));
    }, [sets]);
    return sets ? createElement(sets[set], props) : null;
  };

export const glyphs: Glyphs = {
  MATERIAL: glyph('MATERIAL'),
  MATERIAL_COMMUNITY: glyph('MATERIAL_COMMUNITY'),
  AWESOME: glyph('AWESOME'),
  FOUNDATION: glyph('FOUNDATION'),
  OCTICON: glyph('OCTICON'),
};
