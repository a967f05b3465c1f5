import { deepStrictEqual } from 'node:assert/strict';
import type { Shopper } from './shopper';

/** What the collector must have after the walk below, in any order: screens by name, events as category, action and label. */
const walk = [
  'Home',
  'NativeHomePage, click:Link, Show',
  'NativeHomePage, click:Link, SHOW',
  'SHOW_SearchResults',
  'Details',
  'searchResults, impression, 5 products from "Mobile Show Search"',
  'SHOWSEARCH, click:searchResults, Paper Comet',
  'SHOW_Details',
  'SHOW_SearchResults',
  'Home',
  'NativeHeader, click:HamburgerMenu, open:HamburgerMenu',
];

const nameOf = (hit: Record<string, string>) => {
  if (hit.t === 'screenview') return hit.cd;
  const products = Object.keys(hit).filter((key) => /^il\d+pi\d+id$/.test(key)).length;
  return [hit.ec, hit.ea, products ? `${products} products from "${hit.il1nm}"` : hit.el].join(', ');
};

/** Each step of a shopper reaches analytics, once. */
export default async function reports({ opens, presses, finds, sandbox, page }: Shopper) {
  const arrive = async (count: number) => {
    for (let tries = 0; tries < 300 && sandbox.hits().length < count; tries++) await page.waitForTimeout(100);
  };
  await opens();
  await presses('Shows');
  // The products count as seen after a moment, and a screen only once it is in front: two quick presses pass it over.
  await arrive(6);
  await finds('button', /^Paper Comet/).click();
  await arrive(8);
  await presses('Back');
  await arrive(9);
  await presses('Back');
  await presses('Menu');

  await arrive(walk.length);
  deepStrictEqual(sandbox.hits().map(nameOf).sort(), walk.sort());
}
