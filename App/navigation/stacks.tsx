import { createStackNavigator } from '@react-navigation/stack';
import {
  AccountManagement,
  BrowseCategory,
  CategoryScreen,
  CreateAd,
  FavoriteScreen,
  FormOptionList,
  FormSubCategoryList,
  HomeScreen,
  HomeSections,
  ImagePreview,
  LocationPickerScreen,
  LocationSelection,
  MoreScreen,
  PreviewAd,
  SearchScreen,
  SellCategoryScreen,
  SellSubCategoryScreen,
  SettingScreen,
  SubCategory,
} from '@/screens';
import { later } from './later';
import { HomeStackOptions, PrimaryStackOptions, sharedBottomSlideOption, sharedRightSlideOption } from './options';
import type { RootStackParams } from './params';
import { transitionListeners } from './transitions';

const { Navigator, Screen } = createStackNavigator<RootStackParams>();

const CreateAdProvider = later(() => import('@/screens/CreateAd/CreateAdProvider'));

const inTab = { globalSearch: false };

export const HomeStack = () => (
  <Navigator screenOptions={HomeStackOptions} screenListeners={transitionListeners}>
    <Screen name="HomeScreen" component={HomeScreen} />
    <Screen name="HomeSections" component={HomeSections} />
    <Screen name="SubCategoryScreen" component={SubCategory} />
    <Screen name="SearchScreen" component={SearchScreen} initialParams={inTab} />
  </Navigator>
);

export const BrowseStack = () => (
  <Navigator screenOptions={sharedRightSlideOption} screenListeners={transitionListeners}>
    <Screen name="BrowseCategoryScreen" component={BrowseCategory} />
    <Screen name="SubCategoryScreen" component={SubCategory} />
    <Screen name="SearchScreen" component={SearchScreen} initialParams={inTab} />
  </Navigator>
);

export const MoreStack = () => (
  <Navigator screenOptions={HomeStackOptions} screenListeners={transitionListeners}>
    <Screen name="MoreScreen" component={MoreScreen} />
    <Screen name="FavoriteScreen" component={FavoriteScreen} />
    <Screen name="AccountManageScreen" component={AccountManagement} />
    <Screen name="SettingScreen" component={SettingScreen} />
  </Navigator>
);

/** A search with the keyboard open, over whatever the user was looking at. */
export const SearchStack = () => (
  <Navigator screenOptions={HomeStackOptions} screenListeners={transitionListeners}>
    <Screen
      name="SearchScreen"
      component={SearchScreen}
      options={sharedBottomSlideOption}
      initialParams={{ openKeyboard: true }}
    />
    <Screen name="CategoryScreen" component={CategoryScreen} />
  </Navigator>
);

/** The whole way from a category to a posted ad. */
export const SellStack = () => (
  <CreateAdProvider>
    <Navigator
      initialRouteName="SellCategoryScreen"
      screenOptions={PrimaryStackOptions}
      screenListeners={transitionListeners}
    >
      <Screen name="SellCategoryScreen" component={SellCategoryScreen} />
      <Screen name="SellSubCategoryScreen" component={SellSubCategoryScreen} />
      <Screen name="CreateAdScreen" component={CreateAd} options={{ gestureEnabled: false }} />
      <Screen name="PreviewAdScreen" component={PreviewAd} />
      <Screen name="ImagePreviewScreen" component={ImagePreview} />
      <Screen name="FormOptionListScreen" component={FormOptionList} />
      <Screen name="FormSubCategoryListScreen" component={FormSubCategoryList} />
      <Screen name="LocationPickerScreen" component={LocationPickerScreen} />
      <Screen name="LocationSelection" component={LocationSelection} />
    </Navigator>
  </CreateAdProvider>
);
