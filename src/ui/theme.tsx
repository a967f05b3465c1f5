import { createContext, useContext, type ReactNode } from 'react';
import { storeHolder } from '@/core/store/storeHolder';
import { themeOf, type Theme } from '@/core/theme/app.theme';

const ThemeContext = createContext<Theme | undefined>(undefined);

export const ThemeProvider = ({ theme, children }: { theme: Theme; children: ReactNode }) => (
  <ThemeContext value={theme}>{children}</ThemeContext>
);

/** The theme to render with. Sheets and messages lie outside the provider, so there it comes from the store. */
export const useTheme = (): Theme =>
  useContext(ThemeContext) ?? themeOf(storeHolder.store?.getState().transition.theme);
