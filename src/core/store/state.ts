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
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the branches come from the reducers
export interface AppState {}
