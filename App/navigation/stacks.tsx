import { createStackNavigator } from '@react-navigation/stack';
import { HomeScreen } from '@/screens/Home';
import { lazyComponent } from './lazyComponent';
import { type LazyScreenOptions, lazyScreen } from './lazyScreen';
import type { RootStackParams } from './params';
import {
  HomeStackOptions,
  PrimaryStackOptions,
  sharedBottomSlideOption,
  sharedRightSlideOption,
} from './screenOptions';
import { transitionListeners } from './transitions';

const { Navigator, Screen } = createStackNavigator<RootStackParams>();

const CreateAdProvider = lazyComponent(() => import('@/screens/CreateAd/CreateAdProvider'));

const subCategoryScreen = lazyScreen('SubCategoryScreen', () => import('@/screens/SubCategory'));
const createSearchScreen = (settings: LazyScreenOptions<'SearchScreen'>) =>
  lazyScreen('SearchScreen', () => import('@/screens/Search'), settings);
const searchScreen = createSearchScreen({ initialParams: { globalSearch: false } });

const homeScreens = [
  lazyScreen('HomeSections', () => import('@/screens/HomeSections')),
  subCategoryScreen,
  searchScreen,
];
export function HomeStack() {
  return (
    <Navigator screenOptions={HomeStackOptions} screenListeners={transitionListeners}>
      <Screen name="HomeScreen" component={HomeScreen} />
      {homeScreens}
    </Navigator>
  );
}

const browseScreens = [
  lazyScreen('BrowseCategoryScreen', () => import('@/screens/Browse/BrowseCategory')),
  subCategoryScreen,
  searchScreen,
];
export function BrowseStack() {
  return (
    <Navigator screenOptions={sharedRightSlideOption} screenListeners={transitionListeners}>
      {browseScreens}
    </Navigator>
  );
}

const moreScreens = [
  lazyScreen('MoreScreen', () => import('@/screens/More/MoreScreen')),
  lazyScreen('FavoriteScreen', () => import('@/screens/FavoriteScreen')),
  lazyScreen('AccountManageScreen', () => import('@/screens/More/AccountManagement')),
  lazyScreen('SettingScreen', () => import('@/screens/More/SettingScreen')),
];
export function MoreStack() {
  return (
    <Navigator screenOptions={HomeStackOptions} screenListeners={transitionListeners}>
      {moreScreens}
    </Navigator>
  );
}

const searchScreens = [
  createSearchScreen({ options: sharedBottomSlideOption, initialParams: { openKeyboard: true } }),
  lazyScreen('CategoryScreen', () => import('@/screens/Search/CategoryScreen')),
];
/** A search that opens on top of the current screen, with the keyboard open. */
export function SearchStack() {
  return (
    <Navigator screenOptions={HomeStackOptions} screenListeners={transitionListeners}>
      {searchScreens}
    </Navigator>
  );
}

const sellScreens = [
  lazyScreen('SellCategoryScreen', () => import('@/screens/Sell/SellCategoryScreen')),
  lazyScreen('SellSubCategoryScreen', () => import('@/screens/Sell/SellSubCategoryScreen')),
  lazyScreen('CreateAdScreen', () => import('@/screens/CreateAd'), { options: { gestureEnabled: false } }),
  lazyScreen('PreviewAdScreen', () => import('@/screens/CreateAd/PreviewAd')),
  lazyScreen('ImagePreviewScreen', () => import('@/screens/ImagePreview')),
  lazyScreen('FormOptionListScreen', () => import('@/screens/FormOptionList')),
  lazyScreen('FormSubCategoryListScreen', () => import('@/screens/FormSubCategoryList')),
  lazyScreen('LocationPickerScreen', () => import('@/screens/Location/LocationPickerScreen')),
  lazyScreen('LocationSelection', () => import('@/screens/Location/LocationSelection')),
];
/** The sell flow: all screens for posting an ad, from the category to the preview. */
export function SellStack() {
  return (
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
}
