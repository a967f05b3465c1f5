import { createContext } from 'react';
import type { ThemeId } from '@/core/theme/app.theme';
import type { Experiments } from '@/experiments/forkline';

/** What the start-up component shares with every screen. */
export interface AppContextValue {
  readonly theme: ThemeId;
  /** Renders the app in another theme at once; storing the choice is the store's `setTheme`. */
  updateTheme(theme: ThemeId): void;
  getTheme(): ThemeId;
  /** Nothing until the experiments of this start are loaded. */
  readonly experiments?: Experiments;
}

export const AppContext = createContext<AppContextValue | undefined>(undefined);
export const Context = AppContext;
export const AppConsumer = AppContext.Consumer;
