/** Every run of `size` neighbours in a list; the whole list when it is shorter. */
export const slidingWindows = <Entry>(list: readonly Entry[], size: number): Entry[][] =>
  size > list.length
    ? [[...list]]
    : Array.from({ length: list.length - size + 1 }, (_, start) => list.slice(start, start + size));
