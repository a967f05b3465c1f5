import { deviceStorage } from '@/platform/deviceStorage';
import { appTheme, DARK_THEME, getTheme, setTheme, STORAGE_KEY, themeOf } from './app.theme';
import { fontFace } from './design.tokens';
import { alpha, COLOR, deep, wordOnDark } from './palette';

/** How readable one colour is on another, 1 to 21. */
const contrast = (one: string, other: string): number => {
  const [bright = 0, dark = 0] = [one, other]
    .map((color) => {
      const [r = 0, g = 0, b = 0] = (color.length === 4 ? color.replace(/\w/g, '$&$&') : color)
        .match(/\w\w/g)!
        .map((digits) => parseInt(digits, 16) / 255)
        .map((part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4));
      return 0.2126 * r + 0.7152 * g + 0.0722 * b;
    })
    .sort((a, b) => b - a);
  return (bright + 0.05) / (dark + 0.05);
};

const { ardenza, COLORS, transparent, ...material } = COLOR;
const named: string[] = Object.values({ ...material, ...ardenza });

test('white words can be read on the twin of every colour, and its twin for dark grounds on night', () => {
  expect(named.filter((color) => contrast('#ffffff', deep(color)) < 4.5)).toEqual([]);
  expect(named.filter((color) => contrast(COLOR.grey900, wordOnDark(color)) < 4.5)).toEqual([]);
});

test.each([
  ['the orange', '#F48721', '#ad5008', '#ffa04d'],
  ['its twin', '#ad5008', '#ad5008', '#ffa04d'],
  ['a colour that carries white', '#cc3944', '#cc3944', wordOnDark('#cc3944')],
  ['a bright grey', '#cccccc', '#625c57', '#cccccc'],
  ['the orange in another notation', 'rgba(244, 135, 33, 1)', '#ad5008', '#ffa04d'],
  ['no colour', 'transparent', 'transparent', 'transparent'],
])('%s has its twins', (_, color, onLight, onDark) => {
  expect([deep(color), wordOnDark(color)]).toEqual([onLight, onDark]);
});

test.each(Object.entries(appTheme))('the words of the %s theme can be read on its grounds', (_, { colors }) => {
  const { text, quiet, disabled, link, emberWord, errorWord, successWord } = colors;
  const faint = [text, quiet, disabled, link, emberWord, errorWord, successWord].flatMap((word) =>
    [colors.background, colors.surface, colors.sand]
      .filter((ground) => contrast(word, ground) < 4.5)
      .map((ground) => `${word} on ${ground}`),
  );
  expect(faint).toEqual([]);
});

test('a short colour keeps its value at an opacity', () => {
  expect(alpha('#333', 0.5)).toBe('rgba(51, 51, 51, 0.5)');
});

test.each([
  [undefined, 'OpenSans-Regular'],
  ['bold', 'OpenSans-Bold'],
  ['500', 'OpenSans-Medium'],
  [600, 'OpenSans-SemiBold'],
] as const)('weight %s is rendered with %s', (weight, face) => {
  expect(fontFace(weight)).toBe(face);
});

describe('the stored theme', () => {
  afterEach(() => jest.restoreAllMocks());

  test('is none at first and light from then on', async () => {
    expect(await getTheme()).toBeNull();
    expect(await deviceStorage.getItem(STORAGE_KEY)).toBe('light');
    await setTheme(DARK_THEME);
    expect(themeOf(await getTheme())).toBe(appTheme.dark);
  });

  test('is light when the device cannot be read, and a write that fails says why', async () => {
    const full = new Error('full');
    jest.spyOn(deviceStorage, 'getItem').mockRejectedValue(full);
    jest.spyOn(deviceStorage, 'setItem').mockRejectedValue(full);
    expect(await getTheme()).toBe('light');
    await expect(setTheme(DARK_THEME)).rejects.toMatchObject({ cause: full });
  });
});
