import { createStackNavigator } from '@react-navigation/stack';
import { HomeScreen } from '@/screens/Home';
import { later } from './later';
import { HomeStackOptions, PrimaryStackOptions, sharedBottomSlideOption, sharedRightSlideOption } from './options';
import { page, type Settings } from './page';
import type { RootStackParams } from './params';
import { transitionListeners } from './transitions';

const { Navigator, Screen } = createStackNavigator<RootStackParams>();

const CreateAdProvider = later(() => import('@/screens/CreateAd/CreateAdProvider'));

const subCategoryScreen = page('SubCategoryScreen', () => import('@/screens/SubCategory'));
const createSearchScreen = (settings: Settings<'SearchScreen'>) =>
  page('SearchScreen', () => import('@/screens/Search'), settings);
const searchScreen = createSearchScreen({ initialParams: { globalSearch: false } });

const homeScreens = [page('HomeSections', () => import('@/screens/HomeSections')), subCategoryScreen, searchScreen];
export const HomeStack = () => (
  <Navigator screenOptions={HomeStackOptions} screenListeners={transitionListeners}>
    <Screen name="HomeScreen" component={HomeScreen} />
    {homeScreens}
  </Navigator>
);

const browseScreens = [
  page('BrowseCategoryScreen', () => import('@/screens/Browse/BrowseCategory')),
  subCategoryScreen,
  searchScreen,
];
export const BrowseStack = () => (
  <Navigator screenOptions={sharedRightSlideOption} screenListeners={transitionListeners}>
    {browseScreens}
  </Navigator>
);

const moreScreens = [
  page('MoreScreen', () => import('@/screens/More/MoreScreen')),
  page('FavoriteScreen', () => import('@/screens/FavoriteScreen')),
  page('AccountManageScreen', () => import('@/screens/More/AccountManagement')),
  page('SettingScreen', () => import('@/screens/More/SettingScreen')),
];
export const MoreStack = () => (
  <Navigator screenOptions={HomeStackOptions} screenListeners={transitionListeners}>
    {moreScreens}
  </Navigator>
);

const searchScreens = [
  createSearchScreen({ options: sharedBottomSlideOption, initialParams: { openKeyboard: true } }),
  page('CategoryScreen', () => import('@/screens/Search/CategoryScreen')),
];
/** A search that opens on top of the current screen, with the keyboard open. */
export const SearchStack = () => (
  <Navigator screenOptions={HomeStackOptions} screenListeners={transitionListeners}>
    {searchScreens}
  </Navigator>
);

const sellScreens = [
  page('SellCategoryScreen', () => import('@/screens/Sell/SellCategoryScreen')),
  page('SellSubCategoryScreen', () => import('@/screens/Sell/SellSubCategoryScreen')),
  page('CreateAdScreen', () => import('@/screens/CreateAd'), { options: { gestureEnabled: false } }),
  page('PreviewAdScreen', () => import('@/screens/CreateAd/PreviewAd')),
  page('ImagePreviewScreen', () => import('@/screens/ImagePreview')),
  page('FormOptionListScreen', () => import('@/screens/FormOptionList')),
  page('FormSubCategoryListScreen', () => import('@/screens/FormSubCategoryList')),
  page('LocationPickerScreen', () => import('@/screens/Location/LocationPickerScreen')),
  page('LocationSelection', () => import('@/screens/Location/LocationSelection')),
];
/** The sell flow: all screens for posting an ad, from the category to the preview. */
export const SellStack = () => (
  <CreateAdProvider>
    <Navigator
      initialRouteName="SellCategoryScreen"
      screenOptions={PrimaryStackOptions}
      screenListeners={transitionListeners}
    >
      {sellScreens}
    </Navigator>
  </CreateAdProvider>
);
