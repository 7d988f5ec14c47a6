import createIconSetFromIcoMoon from '@expo/vector-icons/createIconSetFromIcoMoon';
import CustomIconSelection from './CustomIconSelection.json';

/** The app's own glyphs. `npm run icons` draws the font and this list of its names from `dev/icons/glyphs`. */
export const CustomIcon = createIconSetFromIcoMoon(
  CustomIconSelection,
  'ZelIcomoon',
  require('../../../assets/fonts/custom_icons.ttf'),
);
