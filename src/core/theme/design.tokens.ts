import { Easing, type TextStyle } from 'react-native';
import type { FontFace } from '@/platform/fonts';

/** The brand's named colours. Components take theirs from the theme, by role. */
export const brandColors = {
  colorAirFreshener: '#3e5233',
  colorAstroturf: '#6cbf60',
  colorBarfly: '#272727',
  colorBananaHammock: '#f6e27a',
  colorBlackjack: '#000000',
  colorBlush: '#e6525d',
  colorCougar: '#d6d6d6',
  colorDesertRose: '#c98b7b',
  colorDragQueen: '#ea2690',
  colorDumbBlonde: '#f3dfa2',
  colorEyeshadow: '#895e95',
  colorHangover: '#6b6c7a',
  colorLastCall: '#7392cb',
  colorLobsterBuffet: '#cc3944',
  colorMargarita: '#c5d96b',
  colorMidnight: '#424242',
  colorMirage: '#28a7df',
  colorNicotine: '#e6c250',
  colorNightDress: '#333',
  colorOasis: '#4fb3a5',
  colorOxygenTank: '#ebeced',
  colorSilverFox: '#b3bfc5',
  colorSkinnyDip: '#398e94',
  colorSpraytan: '#dea82b',
  colorSuedeShoes: '#3f63ae',
  colorSunburn: '#e08462',
  colorTumbleweed: '#b79b72',
  colorArdenzaOrange: '#f48721',
  colorArdenzaOrangeLite: '#fab721',
  colorFadedOrange: '#f9c28f',
  colorWedding: '#ffffff',
  colorYucca: '#8a9a5b',
  colorArdenzaBlue: '#28a7df',
  colorArdenzaPink: '#ea2690',
  colorSeatSectionA: '#3f63ae',
  colorSeatSectionB: '#6cbf60',
  colorSeatSectionC: '#fdcc12',
  colorSeatSectionD: '#cc79a7',
  colorSeatSectionE: '#0099ff',
  colorSeatSectionF: '#895E93',
  colorForest: '#2f7000',
  colorLightBackdrop: '#f3efea',
} as const;

/** The named colours and the parts they play. @public */
export const designTokens = {
  ...brandColors,
  colorBrand: brandColors.colorArdenzaOrange,
  colorBrandBackground: brandColors.colorArdenzaOrange,
  colorBorderActive: brandColors.colorArdenzaOrange,
  colorPrimaryPageBackground: brandColors.colorWedding,
  colorPrimaryTextInverse: brandColors.colorWedding,
  colorPrimaryBackgroundInverse: brandColors.colorWedding,
  colorFramingBackground: brandColors.colorSilverFox,
  colorPrimaryText: brandColors.colorMidnight,
  colorBase: brandColors.colorMidnight,
  colorPrimaryTextLink: brandColors.colorSuedeShoes,
  colorPrimaryBackground: brandColors.colorSuedeShoes,
  colorSecondaryText: brandColors.colorEyeshadow,
  colorSecondaryBackground: brandColors.colorEyeshadow,
  colorLinkHover: brandColors.colorMirage,
  colorLinkInactive: brandColors.colorOxygenTank,
  colorBorderInactive: brandColors.colorOxygenTank,
  colorBorderPrimary: brandColors.colorCougar,
  colorMuted: brandColors.colorHangover,
} as const;

export const SPACE = { xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32, xxxl: 48 } as const;

export const RADIUS = {
  /** What is pressed or filled in, and small pictures. */
  control: 4,
  /** Cards, panels and messages. */
  card: 8,
  /** The top of sheets. */
  sheet: 16,
  /** Chips, people, the floating button. */
  round: 999,
} as const;

export const SIZE = {
  /** The least that a finger hits; `hitSlop` makes up for smaller controls. */
  target: 44,
  row: 56,
  field: 50,
  button: 50,
  buttonInList: 40,
  toolbar: 56,
  /** Text and cards grow no wider. */
  column: 560,
} as const;

/** The content of a page: as wide as the phone, and centred where that is wider than a column. */
export const COLUMN = { width: '100%', maxWidth: SIZE.column, alignSelf: 'center' } as const;

/** Of white words and icons that stand on a picture. */
export const PICTURE_SHADOW = {
  textShadowColor: 'rgba(0, 0, 0, 0.6)',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 3,
} as const;

/** Duration and easing, to be spread into the settings of an animation. */
export const MOTION = {
  /** Presses and changing words. */
  press: { duration: 200, easing: Easing.bezier(0.4, 0, 0.2, 1) },
  /** Sheets and steps. */
  move: { duration: 280, easing: Easing.bezier(0.4, 0, 0.2, 1) },
  /** Pictures and fades. */
  fade: { duration: 320, easing: Easing.bezier(0.42, 0, 0.58, 1) },
  /** A page's first view. */
  enter: { duration: 500, easing: Easing.bezier(0.42, 0, 0.58, 1) },
} as const;

/**
 * The real face for a weight. Text is rendered with it and without `fontWeight`, since a phone would make up its own bold
 * on top.
 */
export const fontFace = (weight: TextStyle['fontWeight'] = 'normal'): FontFace => {
  const grade = weight === 'bold' ? 700 : Number(weight);
  if (grade >= 700) return 'OpenSans-Bold';
  if (grade >= 600) return 'OpenSans-SemiBold';
  return grade >= 500 ? 'OpenSans-Medium' : 'OpenSans-Regular';
};

const type = (
  fontSize: number,
  lineHeight: number,
  weight: 400 | 500 | 600 | 700,
  more: TextStyle = {},
): TextStyle => ({
  fontFamily: fontFace(weight),
  fontSize,
  lineHeight,
  ...more,
});

const capitals: TextStyle = { textTransform: 'uppercase', letterSpacing: 0.35 };
// Figures of one width, so that a column of prices can be compared at a glance.
const figures: TextStyle = { fontVariant: ['tabular-nums'] };

/** Styles of text, without colour. Their `fontFamily` is the face of the weight, so they serve in any text and input. */
export const TYPE = {
  /** Titles of sheets and forms. */
  title: type(24, 30, 600, { letterSpacing: -0.3 }),
  /** Sections. */
  heading: type(20, 26, 600, { letterSpacing: -0.2 }),
  /** The title in the toolbar. */
  bar: type(18, 24, 600),
  /** Products and ticket types. */
  name: type(17, 21, 600),
  row: type(16, 22, 500),
  /** What is typed into a field. */
  entry: type(16, 22, 400),
  body: type(15, 22, 400),
  /** Second lines. */
  small: type(14, 20, 400),
  button: type(14, 20, 600, capitals),
  caption: type(12, 16, 500),
  badge: type(12, 16, 500, capitals),
  price: type(20, 26, 700, figures),
  priceInBar: type(22, 28, 700, figures),
  priceOfRoom: type(24, 30, 700, figures),
  /** Stands before or above the price, in `quiet`. */
  formerPrice: type(14, 20, 400, { ...figures, textDecorationLine: 'line-through' }),
} as const;
