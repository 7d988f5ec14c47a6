export { Alignment } from './alignment';
export { COLORS } from './colors';
export { Fonts, fontFamily as FontFamily } from './fonts';
export { Metrics } from './metrics';
export { ZelTheme } from './ZelTheme';
