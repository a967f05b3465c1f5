const { testEnvironment } = require('jest-expo/jest-preset');

const Phone = require(testEnvironment);

// A worker that ends by itself first gives its memory back piece by piece. That takes longer than Jest waits for it.
if (process.send) process.once('exit', () => process.exit());

/** The morning of a Friday in the city. On other days other shows are sold out, and one day the cards of the tests run out. */
const START = Date.parse('2027-03-05T10:00:00-08:00');

/** The phone's environment, from which tests reach the sandbox: what Expo puts in the place of `fetch` reaches no server. */
module.exports = class extends Phone {
  constructor(...given) {
    super(...given);
    this.global.nodeFetch = fetch;
    this.setClock();
    this.timers = [];
    const { setTimeout } = this.global;
    const noted = (...timer) => {
      const set = setTimeout(...timer);
      this.timers.push(set);
      return set;
    };
    this.global.setTimeout = Object.assign(noted, setTimeout);
  }

  /** Time begins at the same moment for all tests, and runs on from there. */
  setClock() {
    const { Date } = this.global;
    const realNow = Date.now;
    const ahead = START - realNow();
    const now = () => realNow() + ahead;
    Date.now = now;
    this.global.Date = new Proxy(Date, {
      construct: (made, given, by) => Reflect.construct(made, given.length > 0 ? given : [now()], by),
    });
    const { fakeTimersModern } = this;
    const { useFakeTimers } = fakeTimersModern;
    fakeTimersModern.useFakeTimers = (config) => useFakeTimers.call(fakeTimersModern, { now: now(), ...config });
  }

  /** What the app has still put off when its tests are over, such as the end of a request, does not hold Jest up. */
  async teardown() {
    for (const timer of this.timers) timer.unref();
    await super.teardown();
  }
};
