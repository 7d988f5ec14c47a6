import { createStackNavigator } from '@react-navigation/stack';
import { HomeScreen } from '@/screens/Home';
import { later } from './later';
import { HomeStackOptions, PrimaryStackOptions, sharedBottomSlideOption, sharedRightSlideOption } from './options';
import { page, type Settings } from './page';
import type { RootStackParams } from './params';
import { transitionListeners } from './transitions';

const { Navigator, Screen } = createStackNavigator<RootStackParams>();

const CreateAdProvider = later(() => import('@/screens/CreateAd/CreateAdProvider'));

const level = page('SubCategoryScreen', () => import('@/screens/SubCategory'));
const search = (settings: Settings<'SearchScreen'>) => page('SearchScreen', () => import('@/screens/Search'), settings);
const searchInTab = search({ initialParams: { globalSearch: false } });

const homePages = [page('HomeSections', () => import('@/screens/HomeSections')), level, searchInTab];
export const HomeStack = () => (
  <Navigator screenOptions={HomeStackOptions} screenListeners={transitionListeners}>
    <Screen name="HomeScreen" component={HomeScreen} />
    {homePages}
  </Navigator>
);

const browsePages = [page('BrowseCategoryScreen', () => import('@/screens/Browse/BrowseCategory')), level, searchInTab];
export const BrowseStack = () => (
  <Navigator screenOptions={sharedRightSlideOption} screenListeners={transitionListeners}>
    {browsePages}
  </Navigator>
);

const morePages = [
  page('MoreScreen', () => import('@/screens/More/MoreScreen')),
  page('FavoriteScreen', () => import('@/screens/FavoriteScreen')),
  page('AccountManageScreen', () => import('@/screens/More/AccountManagement')),
  page('SettingScreen', () => import('@/screens/More/SettingScreen')),
];
export const MoreStack = () => (
  <Navigator screenOptions={HomeStackOptions} screenListeners={transitionListeners}>
    {morePages}
  </Navigator>
);

const searchPages = [
  search({ options: sharedBottomSlideOption, initialParams: { openKeyboard: true } }),
  page('CategoryScreen', () => import('@/screens/Search/CategoryScreen')),
];
/** A search with the keyboard open, over whatever the user was looking at. */
export const SearchStack = () => (
  <Navigator screenOptions={HomeStackOptions} screenListeners={transitionListeners}>
    {searchPages}
  </Navigator>
);

const sellPages = [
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
/** The whole way from a category to a posted ad. */
export const SellStack = () => (
  <CreateAdProvider>
    <Navigator
      initialRouteName="SellCategoryScreen"
      screenOptions={PrimaryStackOptions}
      screenListeners={transitionListeners}
    >
      {sellPages}
    </Navigator>
  </CreateAdProvider>
);
