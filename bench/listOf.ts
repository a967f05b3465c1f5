export const listOf = <Member>(count: number, member: (index: number) => Member): Member[] =>
  Array.from({ length: count }, (_, index) => member(index));
