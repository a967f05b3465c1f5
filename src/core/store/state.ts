/* eslint-disable @typescript-eslint/no-empty-object-type -- the branches come from the reducers */
/**
 * The state of the store. Each piece of state adds its branch where its reducer stands, so that selectors know the
 * whole without importing the application:
 *
 *     declare module '@/core/store/state' {
 *       interface AppState {
 *         favoritedProducts: readonly ProductId[];
 *       }
 *     }
 */
export interface AppState {
  ui: UiState;
  search: SearchState;
  browse: BrowseState;
}

/** Forms, switches and other state of the screens, which a new session starts without. */
export interface UiState {}

/** What the shopper searches for, and what was found. */
export interface SearchState {}

/** The products that the shopper looks at, with the tickets and seats chosen from them. */
export interface BrowseState {}
