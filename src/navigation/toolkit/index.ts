/**
 * Navigators made of route tables, and the one way in which screens move between routes. Nothing outside this folder
 * knows the navigation packages.
 */
export { createContainer, type Visit } from './container';
export { createDrawer } from './drawer';
export { type AnyRoute, type Navigator, useNavigator } from './navigator';
export { type RouteEntry, type ScreenComponent, type ScreenProps, useHasSlidIn, useIsInFront } from './routes';
export { createStack } from './stack';
export { createTabs } from './tabs';
export { createTopTabs, type TopTabsLook } from './topTabs';
