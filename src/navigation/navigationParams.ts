/* eslint-disable @typescript-eslint/no-empty-object-type -- the routes come from the screens */
import type { ProductType } from '@/core/config/productTypes';

/**
 * What each route is opened with. The file of a screen adds its routes, so that `navigate` refuses anything else:
 *
 *     declare module '@/navigation/navigationParams' {
 *       interface NavigationParams {
 *         Billing: { productType?: ProductType; cartId?: Id };
 *       }
 *     }
 *
 * A key such as [name: `${string}_Details`] stands for the routes of all product types.
 */
export interface NavigationParams {}

/** All that a link can bring. Everything but the product type is whatever somebody wrote into the link. */
export type LinkParams = {
  readonly productType?: ProductType;
  readonly productId?: string;
  readonly productName?: string;
  readonly name?: string;
  readonly dateTime?: string;
  readonly startDate?: string;
  readonly endDate?: string;
  readonly categoryId?: string;
  readonly sortId?: string;
  readonly cartId?: string;
  readonly step?: string;
  readonly confirmNumber?: string;
};

/** What code hands over when it opens the route. */
export type GivenParams<Route extends string> = string extends Route
  ? Readonly<Record<string, unknown>>
  : Route extends keyof NavigationParams
    ? Readonly<NavigationParams[Route]>
    : Readonly<Record<string, never>>;

/** What the route's screen finds: a link can leave out any of it, and bring a text in place of a number. */
export type ScreenParams<Route extends string> = {
  readonly [Name in keyof GivenParams<Route>]?:
    GivenParams<Route>[Name] | (Name extends keyof LinkParams ? LinkParams[Name] : never);
};
