/** Compiles a text as the body of a function. Make sure before where the text comes from: it may do all that the app may. */
export const compileScript = (parameterNames: readonly string[], body: string): ((...values: unknown[]) => unknown) => {
  const compiled = new Function(...parameterNames, body);
  return (...values) => Reflect.apply(compiled, undefined, values);
};
