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
import { HomeStackOptions, PrimaryStackOptions, sharedBottomSlideOption, sharedRightSlideOption } from './options';
import { transitionListeners } from './transitions';

const noHeader = { headerShown: false };
const searchInTab = { screen: SearchScreen, initialParams: { globalSearch: false } };

export const HomeStack = createStackNavigator({
  screenOptions: HomeStackOptions,
  screenListeners: transitionListeners,
  screens: {
    HomeScreen: { screen: HomeScreen, options: noHeader },
    HomeSections,
    SubCategoryScreen: SubCategory,
    SearchScreen: searchInTab,
  },
}).getComponent();

export const BrowseStack = createStackNavigator({
  screenOptions: sharedRightSlideOption,
  screenListeners: transitionListeners,
  screens: { BrowseCategoryScreen: BrowseCategory, SubCategoryScreen: SubCategory, SearchScreen: searchInTab },
}).getComponent();

export const MoreStack = createStackNavigator({
  screenOptions: HomeStackOptions,
  screenListeners: transitionListeners,
  screens: { MoreScreen, FavoriteScreen, AccountManageScreen: AccountManagement, SettingScreen },
}).getComponent();

/** A search with the keyboard open, over whatever the user was looking at. */
export const SearchStack = createStackNavigator({
  screenOptions: HomeStackOptions,
  screenListeners: transitionListeners,
  screens: {
    SearchScreen: { screen: SearchScreen, options: sharedBottomSlideOption, initialParams: { openKeyboard: true } },
    CategoryScreen,
  },
}).getComponent();

/** The whole way from a category to a posted ad. */
export const SellStack = createStackNavigator({
  initialRouteName: 'SellCategoryScreen',
  screenOptions: PrimaryStackOptions,
  screenListeners: transitionListeners,
  screens: {
    SellCategoryScreen,
    SellSubCategoryScreen,
    CreateAdScreen: { screen: CreateAd, options: { gestureEnabled: false } },
    PreviewAdScreen: { screen: PreviewAd, options: noHeader },
    ImagePreviewScreen: ImagePreview,
    FormOptionListScreen: { screen: FormOptionList, options: noHeader },
    FormSubCategoryListScreen: FormSubCategoryList,
    LocationPickerScreen: { screen: LocationPickerScreen, options: noHeader },
    LocationSelection,
  },
}).getComponent();
