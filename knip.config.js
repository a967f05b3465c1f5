/**
 * What snippets reach is in use, but in ways that the check would not see. Their indices list names,
 * `from(() => module, ['name'])`, and their scope hands over whole modules.
 */
const showUses = (text, path) => {
  if (path.endsWith('/defaultScope.ts')) return text.replace(/import \* as (\w+) from .*/g, '$&\n[$1];');
  return text.replace(/from\(\(\) => (\w+), \[(.*?)\]\),\n/gs, (_, module, entries) => {
    const names = entries.replace(/\['\w+', ('\w+')\]/g, '$1').match(/\w+/g);
    return `${names.map((name) => `${module}.${name}`).join(', ')},\n`;
  });
};

/** Offered to screens to come. */
const offered = [
  'src/navigation/transitions.ts!',
  'src/screens/search/searchOptions/{SearchFilterDefaultCategory,SearchFilterRatingSlider}.tsx!',
  'src/screens/search/searchOptions/{SearchFiltersCheckbox,SearchSortRadio}.tsx!',
  'src/screens/shared/card/badges/UrgencyBadge.tsx!',
  'src/ui/layouts/withKeyboard.ts!',
  'src/ui/layouts/scrollLinked/*.tsx!',
];

/**
 * Finds files that nobody imports and exports that nobody reads. The tag `@public` marks those that are offered to others.
 * With `--production` only what ends with "!" counts, so it also finds what nobody but a test reads.
 */
module.exports = {
  entry: [
    ...offered,
    'src/{analytics,ui}/index.ts!',
    'src/platform/gestures.ts!',
    'src/jsx/*-runtime.ts!',
    'src/experiments/snippets/extras/web/*.ts!',
    'e2e/{*.journey.ts,pages/*.tsx}',
    'bench/{*.bench.ts,pages/*.{ts,tsx}}',
  ],
  project: [
    'src/**/*.{ts,tsx}!',
    '!src/testing/**!',
    '{bench,e2e,jest,sandbox,scripts}/**/*.{js,ts,tsx}',
    '*.{js,cjs,ts}',
  ],
  include: ['nsExports'],
  exclude: ['duplicates'],
  ignoreExportsUsedInFile: true,
  // They come with `expo` and `react-native`.
  ignoreDependencies: ['babel-preset-expo', 'scheduler'],
  compilers: { ts: showUses },
  tags: ['-public'],
};
