import { DarkTheme, DefaultTheme } from '@react-navigation/native';
import { COLORS } from './colors';

/** Maps each colour role to a colour for light mode and one for dark mode. */
const COLOR_ROLES = {
  primary: ['primaryOrange', 'primaryOrange'],
  priceColor: ['primaryBlue', 'summerSky'],
  white: ['white', 'white'],
  background: ['white', 'black'],
  liveDot: ['lightGreen', 'lightGreen'],
  lightPinkToDarkPink: ['primaryBlue', 'primaryBlue'],
  lightBackgroundColor: ['blueShadeWhite', 'blueShadeBlack'],
  shadedBackground: ['white07', 'blackO7'],
  headerBackground: ['primaryBlue', 'primaryBlue'],
  headerLightBtn: ['white02', 'black02'],
  lightContainer: ['white', 'black02'],
  mainFontColor: ['black08', 'white08'],
  lightFontColor: ['blackO6', 'white06'],
  placeholderFontColor: ['grey', 'grey'],
  blackFontColor: ['black', 'black'],
  whiteFontColor: ['white', 'white'],
  spinnerColor: ['primaryOrange', 'primaryOrange'],
  spinnerBackground: ['blackO3', 'white005'],
  rippleColor: ['black02', 'whiteO3'],
  horizontalLine: ['darkGrey', 'whitishGrey'],
  horizontalLineLight: ['lightGrey', 'white04'],
  horizontalLineSame: ['darkGrey', 'darkGrey'],
  cardContainer: ['offWhite', 'blackishGrey'],
  shadowColor: ['black', 'white'],
  unPublishedTagColor: ['orangeYellow', 'orangeYellow'],
  lightButtonBackground: ['fairPink', 'fairPink'],
  lightButtonText: ['primaryOrange', 'primaryOrange'],
  inActiveDot: ['white04', 'white04'],
  errorBox: ['reddishOrange', 'reddishOrange'],
  errorBoxText: ['white', 'white'],
  pickerBackground: ['offWhiteGrey', 'blackishLightGrey'],
  iconColorPng: ['blackishLightGrey', 'primaryOrange'],
  dangerColor: ['danger', 'danger'],
  lightBorder: ['black02', 'white02'],
  primaryToGrey: ['primaryOrange', 'blackishLightGrey'],
  swiperBackground: ['blackO1', 'white005'],
  skeletonBackground: ['lightGrey02', 'darkGrey02'],
  skeletonHighlightedColor: ['lightGrey', 'darkGrey03'],
  splashSpinnerColor: ['primaryBlue', 'primaryOrange'],
  mapPinColor: ['primaryBlue', 'primaryBlue'],
  warningIcon: ['orangeShade7', 'orangeShade7'],
  warningBackground: ['cosmicLatte', 'cosmicLatte'],
  warningText: ['rawUmber', 'rawUmber'],
  reviewStarYellow: ['reviewStarYellow', 'reviewStarYellow'],
  reviewStarGrey: ['reviewStarGrey', 'reviewStarGrey'],
  yellowBg: ['yellowBg', 'yellowBg'],
  darkGold: ['darkGold', 'darkGold'],
  radioBtnUnchecked: ['radioBtnUnchecked', 'radioBtnUnchecked'],
  expiredButton: ['blueShadeWhite', 'darkGrey02'],
  buttonDisabled: ['lightGrey07', 'darkGrey04'],
  textDisabled: ['grey', 'darkGrey06'],
  cardBackground: ['white', 'blueShadeBlack'],
  cardBorder: ['lightGrey05', 'blueShadeWhite'],
  fabBackground: ['primaryBlue', 'primaryBlue'],
} as const satisfies Record<string, readonly [light: keyof typeof COLORS, dark: keyof typeof COLORS]>;

type ColorRole = keyof typeof COLOR_ROLES;
type ThemeColors = Record<ColorRole | 'card' | 'text' | 'border' | 'notification', string>;

function getColors(mode: 'light' | 'dark') {
  const colors = Object.entries(COLOR_ROLES).map(([role, [light, dark]]) => [
    role,
    COLORS[mode === 'light' ? light : dark],
  ]);
  return Object.fromEntries(colors) as Record<ColorRole, string>;
}

export const ZelTheme = {
  Light: { ...DefaultTheme, dark: false, colors: { ...DefaultTheme.colors, ...getColors('light') } },
  Dark: { ...DarkTheme, dark: true, colors: { ...DarkTheme.colors, ...getColors('dark') } },
};

// Adds the colour roles to the type of the theme that `useTheme` of React Navigation returns.
declare global {
  namespace ReactNavigation {
    interface Theme {
      colors: ThemeColors;
    }
  }
}
