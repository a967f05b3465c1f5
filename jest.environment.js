const { testEnvironment } = require('jest-expo/jest-preset');

const Phone = require(testEnvironment);

/** The phone's environment, from which tests reach the sandbox: what Expo puts in the place of `fetch` reaches no server. */
module.exports = class extends Phone {
  constructor(...given) {
    super(...given);
    this.global.nodeFetch = fetch;
  }
};
