/**
 * Of calls that follow one another within `ms`, only the last runs, `ms` after it. With `leading` the
 * first runs too, at once.
 */
export const debounce = <Args extends unknown[]>(
  run: (...args: Args) => void,
  ms: number,
  { leading = false } = {},
): ((...args: Args) => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined;

  return (...args) => {
    const isFirst = timer === undefined;
    clearTimeout(timer);
    timer = setTimeout(() => {
      timer = undefined;
      if (!(leading && isFirst)) run(...args);
    }, ms);
    if (leading && isFirst) run(...args);
  };
};
