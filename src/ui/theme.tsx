import { createContext, type ReactNode, useContext, useEffect } from 'react';
import { storeHolder } from '@/core/store/storeHolder';
import { type Theme, themeOf } from '@/core/theme/app.theme';
import { colorFocusRing } from '@/platform/focus';

const ThemeContext = createContext<Theme | undefined>(undefined);

export const ThemeProvider = ({ theme, children }: { theme: Theme; children: ReactNode }) => {
  useEffect(() => colorFocusRing(theme.colors.text), [theme]);
  return <ThemeContext value={theme}>{children}</ThemeContext>;
};

/** The theme to render with. Sheets and messages lie outside the provider, so there it comes from the store. */
export const useTheme = (): Theme =>
  useContext(ThemeContext) ?? themeOf(storeHolder.store?.getState().transition.theme);
