/** Barrel file for code outside this repository. The app itself imports each name from the file that defines it. */
export { Alignment } from './alignment';
export { COLORS } from './colors';
export { Fonts, fontFamily as FontFamily } from './fonts';
export { Metrics } from './metrics';
export { ZelTheme } from './ZelTheme';
