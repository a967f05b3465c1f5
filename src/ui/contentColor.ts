import { createContext } from 'react';
import type { Theme } from '@/core/theme/app.theme';
import { carriesWhite, COLOR, isTransparent } from '@/core/theme/palette';

/**
 * The colour of texts and icons that name none, where the ground is not the theme's own. What renders such a ground sets
 * it: `<ContentColor value={COLOR.white}>` in a dark bar. Buttons, badges, chips and `LitBox` do so by themselves.
 */
export const ContentColor = createContext<string | undefined>(undefined);

/** The colour of words on a fill, or on its deep twin: white, but dark on bright greys, and the theme's on no fill. */
export const contentOn = (fill: string, { colors }: Theme): string => {
  if (isTransparent(fill)) return colors.text;
  return carriesWhite(fill) ? COLOR.white : COLOR.grey800;
};
