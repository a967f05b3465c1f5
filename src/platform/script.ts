/** Compiles a text as the body of a function. Make sure before where the text comes from: it may do all that the app may. */
export const compileScript = (parameterNames: readonly string[], body: string): ((...values: unknown[]) => unknown) => {
  const compiled: unknown = new Function(...parameterNames, body);
  if (typeof compiled !== 'function') throw new TypeError('This engine compiles no scripts.');
  return (...values) => Reflect.apply(compiled, undefined, values);
};
