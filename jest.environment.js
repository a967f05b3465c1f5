const { testEnvironment } = require('jest-expo/jest-preset');

const Phone = require(testEnvironment);

// A worker that ends by itself first gives its memory back piece by piece. That takes longer than Jest waits for it.
if (process.send) process.once('exit', () => process.exit());

/** The phone's environment, from which tests reach the sandbox: what Expo puts in the place of `fetch` reaches no server. */
module.exports = class extends Phone {
  constructor(...given) {
    super(...given);
    this.global.nodeFetch = fetch;
    this.timers = [];
    const { setTimeout } = this.global;
    const noted = (...timer) => {
      const set = setTimeout(...timer);
      this.timers.push(set);
      return set;
    };
    this.global.setTimeout = Object.assign(noted, setTimeout);
  }

  /** What the app has still put off when its tests are over, such as the end of a request, does not hold Jest up. */
  async teardown() {
    for (const timer of this.timers) timer.unref();
    await super.teardown();
  }
};
