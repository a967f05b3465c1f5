import { objectWalker } from './object.walker';

test('goes through a record level by level and stays out where it is told to', () => {
  const record = { a: { b: [{ c: 1 }], kept: { out: 1 } }, none: null, d: undefined };
  const seen: string[] = [];

  objectWalker(record, {
    trackPaths: true,
    branch: (name, { path }) => {
      seen.push(`${path.join('.')}>`);
      return name === 'kept';
    },
    leaf: (_, { path, value }) => void seen.push(`${path.join('.')}=${value}`),
  });

  expect(seen).toEqual(['a>', 'none>', 'd=undefined', 'a.b>', 'a.kept>', 'a.b.0>', 'a.b.0.c=1']);
});
