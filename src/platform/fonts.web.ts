import { fontFaces } from './fontFaces';

/** The package measures texts until it sees a font in them, and fetches all of them again with the first icons. */
export const loadFonts = async (): Promise<void> => {
  const sheet = document.createElement('style');
  sheet.textContent = Object.entries(fontFaces)
    .map(([family, file]) => `@font-face{font-family:${family};src:url(${file})}`)
    .join('');
  document.head.append(sheet);
  await Promise.all(Object.keys(fontFaces).map((family) => document.fonts.load(`1em ${family}`)));
};
