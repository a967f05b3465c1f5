import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { deviceStorage } from '@/platform/deviceStorage';
import { os } from '@/platform/os';
import { MOTION } from './design.tokens';
import { alpha, COLOR, deep, wordOnDark } from './palette';

export const STORAGE_KEY = 'THEME_ID';
export const LIGHT_THEME = 'light';
export const DARK_THEME = 'dark';

export type ThemeId = typeof LIGHT_THEME | typeof DARK_THEME;

export interface Theme {
  dark: boolean;
  colors: ThemeColors;
  /**
   * The given colour as a word on this theme's grounds, where the bright ones cannot be read:
   * `{ color: theme.word(COLOR.ardenza.colorArdenzaOrange) }`. On `night` it is `wordOnDark` in both themes.
   */
  word: (color: string) => string;
  elevation: Readonly<Record<Elevation, ViewStyle>>;
  fonts: Readonly<Record<'regular' | 'medium' | 'light' | 'thin', TextStyle>>;
  toolbar: ToolbarStyles;
  /** The toolbar while its search is open. */
  toolbarSearchActive: ToolbarStyles;
  easing: typeof easing;
}

export interface ThemeColors {
  /** Cards and fields. */
  background: string;
  /** Pages, bars and sheets. */
  surface: string;
  /** Panels inside a page, and the box of a picture that is still loading. */
  sand: string;
  /** Status strip, toolbar and date strips, dark in both themes, with `white` on it. */
  night: string;
  text: string;
  /** Second lines. */
  quiet: string;
  disabled: string;
  /** Outlines of boxes. */
  line: string;
  /** Parts the sections of a page. */
  hairline: string;
  link: string;
  /** The orange light: icons, spinners, edges, never words. */
  primary: string;
  accent: string;
  /** The orange as a word: the chosen tab, the label of the focused field, "Read more". */
  emberWord: string;
  /** The outline and the words of what is wrong, gone or running out. */
  errorWord: string;
  successWord: string;
  indicator: string;
  ripple: string;
  /** Behind sheets and dialogs. */
  backdrop: string;
  lightSurface: string;
  darkSurface: string;
  white: string;
}

export type Elevation = 'card' | 'topBar' | 'bottomBar' | 'floating' | 'sheet';

interface ToolbarStyles {
  container: ViewStyle;
  leftElementContainer?: ViewStyle;
  centerElementContainer: ViewStyle;
  rightElementContainer?: ViewStyle;
  rightElement?: ViewStyle;
  titleText: TextStyle;
}

const easing = { move: MOTION.move.easing, fade: MOTION.fade.easing };

const fonts: Theme['fonts'] =
  os === 'ios'
    ? {
        regular: { fontFamily: 'OpenSans', fontWeight: '400' },
        medium: { fontFamily: 'OpenSans', fontWeight: '500' },
        light: { fontFamily: 'OpenSans', fontWeight: '300' },
        thin: { fontFamily: 'OpenSans', fontWeight: '100' },
      }
    : {
        regular: { fontFamily: 'OpenSans-Regular', fontWeight: 'normal' },
        medium: { fontFamily: 'OpenSans-Regular', fontWeight: '500' },
        light: { fontFamily: 'OpenSans-Regular', fontWeight: '400' },
        thin: { fontFamily: 'OpenSans-Regular', fontWeight: '300' },
      };

const shadows: Theme['elevation'] = {
  card: { boxShadow: '0px 1px 3px rgba(58, 36, 18, 0.14)' },
  topBar: { boxShadow: '0px 2px 8px rgba(58, 36, 18, 0.12)' },
  bottomBar: { boxShadow: '0px -2px 8px rgba(58, 36, 18, 0.12)' },
  floating: { boxShadow: '0px 4px 12px rgba(58, 36, 18, 0.32)' },
  sheet: { boxShadow: '0px -4px 24px rgba(0, 0, 0, 0.28)' },
};

/** Shadows cannot be seen on dark grounds; there a hairline parts what is above from what is below. */
const outlines = (borderColor: string): Theme['elevation'] => {
  const around = { borderWidth: StyleSheet.hairlineWidth, borderColor };
  return {
    card: around,
    topBar: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: borderColor },
    bottomBar: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: borderColor },
    floating: around,
    sheet: around,
  };
};

type Given = Pick<ThemeColors, 'background' | 'surface' | 'sand' | 'text' | 'quiet' | 'line' | 'indicator' | 'ripple'>;

const makeTheme = (dark: boolean, given: Given): Theme => {
  const word = dark ? wordOnDark : deep;
  const elevation = dark ? outlines(given.line) : shadows;
  const transparent = { backgroundColor: COLOR.transparent };
  return {
    dark,
    word,
    elevation,
    fonts,
    easing,
    colors: {
      ...given,
      night: COLOR.grey900,
      disabled: given.quiet,
      hairline: alpha(given.text, 0.16),
      link: word(COLOR.ardenza.colorSuedeShoes),
      primary: COLOR.ardenza.colorArdenzaOrange,
      accent: COLOR.ardenza.colorArdenzaOrangeLite,
      emberWord: word(COLOR.ardenza.colorArdenzaOrange),
      errorWord: word(COLOR.red500),
      successWord: word(COLOR.green500),
      backdrop: alpha(COLOR.black, 0.5),
      lightSurface: COLOR.ardenza.colorCougar,
      darkSurface: COLOR.grey900,
      white: COLOR.white,
    },
    toolbar: {
      container: { flexDirection: 'row', alignItems: 'center', height: 68, ...elevation.topBar },
      leftElementContainer: transparent,
      centerElementContainer: transparent,
      rightElementContainer: transparent,
      titleText: fonts.regular,
    },
    toolbarSearchActive: {
      container: transparent,
      centerElementContainer: transparent,
      titleText: { ...fonts.regular, fontSize: 18 },
    },
  };
};

export const appTheme: Readonly<Record<ThemeId, Theme>> = {
  light: makeTheme(false, {
    background: COLOR.white,
    surface: '#fafafa',
    sand: '#f3efea',
    text: COLOR.ardenza.colorMidnight,
    quiet: '#6b6560',
    line: '#e3ddd6',
    indicator: 'white',
    ripple: alpha(COLOR.black, 0.7),
  }),
  dark: makeTheme(true, {
    background: COLOR.grey800,
    surface: COLOR.grey900,
    sand: '#303030',
    text: COLOR.white,
    quiet: '#c9c3bd',
    line: '#5a5550',
    indicator: 'black',
    ripple: alpha(COLOR.white, 0.7),
  }),
};

/** The theme of an id that may be missing or unknown, as in the store before the first choice. */
export const themeOf = (id: string | null | undefined): Theme => (id === DARK_THEME ? appTheme.dark : appTheme.light);

/** Keeps the chosen theme on the device; without one, the light theme. */
export const setTheme = async (id?: string | null): Promise<void> => {
  try {
    await deviceStorage.setItem(STORAGE_KEY, id || LIGHT_THEME);
  } catch (cause) {
    throw new Error('The theme could not be stored.', { cause });
  }
};

/** The theme kept on the device: null when there is none yet, which then counts as the light one. */
export const getTheme = async (): Promise<string | null> => {
  try {
    const id = await deviceStorage.getItem(STORAGE_KEY);
    if (!id) setTheme().catch(() => undefined);
    return id;
  } catch {
    return LIGHT_THEME;
  }
};
