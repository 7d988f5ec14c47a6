import { Dimensions, Platform } from 'react-native';

const { width, height } = Dimensions.get('window');

/**
 * Sizes in density-independent pixels. `screenWidth` is always the shorter side of the screen, even in landscape mode.
 */
export const Metrics = {
  section: 25,
  doubleSection: 50,
  horizontalLineHeight: 1,
  thinHorizontalLineHeight: 0.5,
  screenWidth: Math.min(width, height),
  screenHeight: Math.max(width, height),
  navBarHeight: Platform.OS === 'ios' ? 44 : 54,
  buttonRadius: 4,
  icons: { tiny: 15, small: 20, xSmall: 22, tabIcon: 25, medium: 30, xMedium: 35, large: 45, xl: 50 },
  images: { small: 20, medium: 40, large: 60, logo: 200 },
};
