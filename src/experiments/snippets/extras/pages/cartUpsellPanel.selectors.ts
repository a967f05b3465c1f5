import type { AppState } from '@/core/store/state';

/** Snippets also ask before there is a state. */
export const cartUpsellPanelData = (state?: Partial<AppState>) => state?.ui?.cartUpsellPanel;

export const cartUpsellPanelStep = (state?: Partial<AppState>) => cartUpsellPanelData(state)?.step;
