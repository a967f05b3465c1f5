/** Every entry once, in the order in which they are first met. What is no list counts as an empty one. */
export const arrayUnion = <Entry>(...lists: (readonly Entry[] | null | undefined)[]): Entry[] => [
  ...new Set(lists.flatMap((list) => (Array.isArray(list) ? list : []))),
];
