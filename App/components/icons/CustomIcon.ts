import createIconSetFromIcoMoon from '@expo/vector-icons/createIconSetFromIcoMoon';
import CustomIconSelection from './CustomIconSelection.json';

/** The app's own glyphs. `npm run icons` draws the font and this list of its names from `dev/icons/glyphs`. */
export const CustomIcon = createIconSetFromIcoMoon(
  CustomIconSelection,
  'ZelIcomoon',
  require('../../../assets/fonts/custom_icons.ttf'),
);

// Asked for at once, so that the first screen has its icons; an icon that still misses them asks again.
CustomIcon.loadFont().catch(() => undefined);
