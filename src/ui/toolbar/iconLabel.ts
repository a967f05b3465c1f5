/** What the press on an icon does, for those who don't see the glyph. */
const LABELS: Readonly<Record<string, string>> = {
  menu: 'Menu',
  'chevron-left': 'Back',
  'arrow-back': 'Back',
  close: 'Close',
  search: 'Search',
  clear: 'Clear the search',
  tune: 'Filter and sort',
  'filter-list': 'Filter and sort',
  'date-range': 'Choose dates',
  'more-vert': 'More',
  share: 'Share',
};

export const iconLabel = (name: string): string => LABELS[name] ?? name.replaceAll('-', ' ');
