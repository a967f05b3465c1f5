import { createContext } from 'react';
import type { ThemeId } from '@/core/theme/app.theme';
import type { Experiments } from '@/experiments/forkline';

/** What the start-up component shares with every screen. */
interface AppContextValue {
  readonly theme: ThemeId;
  /** Changes the theme at once, and keeps it for later starts. */
  updateTheme(theme: ThemeId): void;
  getTheme(): ThemeId;
  /** Nothing until the experiments of this start are loaded. */
  readonly experiments?: Experiments;
}

export const AppContext = createContext<AppContextValue | undefined>(undefined);
/** @public */
export const Context = AppContext;
/** @public */
export const AppConsumer = AppContext.Consumer;
