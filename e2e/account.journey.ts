import type { Shopper } from './shopper';
import { signsIn } from './signsIn';

/** Tickets open the door a day later without a network, a changed profile is kept, and the next shopper on the phone finds neither. */
export default async function account(shopper: Shopper) {
  const { opens, restarts, presses, types, sees, finds, shows, setsClock, expectsError, page } = shopper;
  const opensTab = (name: string) => presses(name, 'tab');
  const findsOrders = async (email: string) => {
    await opensTab('Orders');
    await signsIn(shopper, email);
    await finds('heading', 'My Orders').waitFor();
  };
  const logsOut = async () => {
    await opensTab('Account');
    await presses('Logout');
    await sees('Successfully logged out!');
  };
  const comet = /^Paper Comet/;

  await opens();
  await findsOrders('ann@example.com');
  await finds('button', comet).waitFor();
  await shows('the upcoming orders');
  await opensTab('Past');
  await finds('button', /^Second Helping/).waitFor();
  await shows('the past orders');
  await opensTab('Account');
  await presses('My Account');
  await types('First Name', 'Annabel');
  await presses('Update Profile');
  await sees('Updated profile information');
  await shows('a changed profile');

  // The testers' tools start late.
  expectsError(/ERR_INTERNET_DISCONNECTED|requestExperiments/);
  await restarts();
  await sees('Attractions');
  await page.waitForLoadState('networkidle');
  await page.context().setOffline(true);
  // The login has run out.
  await setsClock('2027-03-06T11:00:00');
  await opensTab('Account');
  await sees('ann@example.com');
  await shows('the account without a network');
  await opensTab('Orders');
  await shows('the orders without a network');
  await presses(comet);
  await sees('Seat 4');
  await presses('Next ticket');
  await sees('Ticket 2 of 2');
  await shows('a ticket without a network');
  const isLoaded = await finds('img', 'S00001-1-2').evaluate(
    (code) => code instanceof HTMLImageElement && code.naturalWidth > 0,
  );
  if (!isLoaded) throw new Error('The code is missing.');
  await presses('Back');
  await page.context().setOffline(false);

  await logsOut();
  await findsOrders('ben@example.com');
  await sees('NO ORDERS TO SHOW');
  await shows('the next shopper');
  await logsOut();
  await findsOrders('ann@example.com');
  await opensTab('Account');
  await presses('My Account');
  if ((await finds('textbox', 'First Name').inputValue()) !== 'Annabel') throw new Error('The change is lost.');
  await presses('Back');

  // A storage that is full takes nothing new, but must not bring the shopper back, either.
  await page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('full', 'QuotaExceededError');
    };
  });
  await logsOut();
  await restarts();
  await opensTab('Account');
  await sees('SIGN IN');
}
