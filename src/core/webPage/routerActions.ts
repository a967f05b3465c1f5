import { createAction } from '@/core/actionKit';

/** A path, or a route by its name. */
export type RouterLocation = string | { name: string; params?: object; query?: object };

/**
 * What flows of the shop end with where a web page would change its address. Nothing acts on these actions: screens
 * move by themselves once a flow has ended.
 */
export const push = createAction('ROUTER_PUSH', (location: RouterLocation) => location);

export const replace = createAction('ROUTER_REPLACE', (location: RouterLocation) => location);
