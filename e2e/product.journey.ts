import { equal } from 'node:assert/strict';
import type { Shopper } from './shopper';

/** A shopper reads all about a show, sends it to a friend, keeps it, and looks for a time. */
export default async function product(shopper: Shopper) {
  const { opens, presses, sees, seesNo, shows, finds, setsClock, page } = shopper;
  await setsClock('2027-03-05T10:00:00');
  await opens();
  await presses('Shows');
  await finds('button', /^Paper Comet/).click();
  await sees('"amazing show"');
  await sees('Tomorrow');
  await shows('a show');

  await page.mouse.move(200, 100);
  await page.mouse.wheel(2000, 0);
  await finds('button', 'Play the film').waitFor();
  await shows('its film');

  await finds('button', / Reviews/).click();
  await sees(/^by /);
  await finds('button', /Read more$/)
    .first()
    .click();
  await sees('Hide');
  await shows('its reviews');
  await presses('Close');
  await seesNo(/^by /);

  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await presses('Share');
  const shared = await page.evaluate(() => navigator.clipboard.readText());
  equal(shared, 'https://m.example.com/iv2/ardenza-shows/101/paper-comet/dates/20270305/20270319');
  await presses('Favorite: Paper Comet');

  await presses('Choose dates');
  await presses('Friday, March 26, 2027');
  await presses('Sunday, March 28, 2027');
  await presses('Search');
  await presses(/^7:30 PM, Saturday, March 27/);
  await sees(/How many tickets/);
  await finds('button', 'Back').last().click();
  await finds('button', /^7:30 PM, Saturday, March 27/).waitFor();
  await shows('on other days');

  await finds('button', 'Back').last().click();
  await page.getByRole('button', { name: 'Favorite: Paper Comet', pressed: true }).waitFor();
}
