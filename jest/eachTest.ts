const { controls } = sandbox;

// Every test begins with the sample state.
beforeEach(() => controls.reset());

// It fails when a request would not have pleased the real service. A test that sends such a request on purpose ends with
// a reset.
afterEach(() => {
  const problems = controls.requests().flatMap(({ call, problem }) => (problem ? `${call}: ${problem}` : []));
  expect(problems).toEqual([]);
});
