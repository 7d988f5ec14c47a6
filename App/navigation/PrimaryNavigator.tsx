import { createStackNavigator } from '@react-navigation/stack';
import { memo } from 'react';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useUpdateChecker } from '@/components/hooks/useUpdateChecker';
import {
  ContactSellerScreen,
  CountryPicker,
  DetailedScreen,
  EditProfileScreen,
  FilterOptionListScreen,
  FilterScreen,
  FormOptionList,
  FormSubCategoryList,
  GiftOfferForm,
  LocationMap,
  MyAdsListScreen,
  PackageListScreen,
  PackageWebView,
  ProfileScreen,
  ReviewForm,
  ReviewList,
  RewardsHistoryScreen,
  SellerScreenContext,
  SignInScreen,
  SignUpScreen,
  SplashScreen,
  SubscriptionScreen,
  VerificationScreen,
  WebScreen,
} from '@/screens';
import { BottomTabs } from './BottomTabs';
import { homeOptions } from './homeTurn';
import { later } from './later';
import { isLoyaltyOn } from './loyalty/gameball';
import { withGameball } from './loyalty/withGameball';
import {
  PrimaryStackOptions,
  RootNavigatorScreenOptions,
  sharedBottomSlideOption,
  sharedRightSlideOption,
} from './options';
import { PlaceHolderView } from './PlaceHolderView';
import { SearchStack, SellStack } from './stacks';
import { transitionListeners } from './transitions';

const GameballWidget = later(() => import('./loyalty/GameballWidget'));

const layout = withGameball;
const noHeader = { headerShown: false };

const Screens = createStackNavigator({
  initialRouteName: 'Splash',
  screenOptions: RootNavigatorScreenOptions,
  screenListeners: transitionListeners,
  screens: {
    Splash: SplashScreen,
    Home: { screen: BottomTabs, options: homeOptions, layout },
  },
  groups: {
    pages: {
      screenOptions: sharedRightSlideOption,
      screens: {
        SignUpScreen,
        EditProfile: { screen: EditProfileScreen, layout },
        DetailedScreen: { screen: DetailedScreen, layout },
        FilterOptionListScreen: { screen: FilterOptionListScreen, layout },
        SellerDetailScreen: { screen: SellerScreenContext, layout },
        RewardReviewFormScreen: ReviewForm,
        RewardReviewListScreen: ReviewList,
        GiftOfferForm,
      },
    },
    pagesWithHeader: {
      screenOptions: PrimaryStackOptions,
      screens: {
        MyAdsListScreen: { screen: MyAdsListScreen, layout, options: noHeader },
        PackageListScreen: { screen: PackageListScreen, layout },
        ProfileScreen: { screen: ProfileScreen, layout },
        RewardsHistoryScreen,
        WebScreen: { screen: WebScreen, layout },
        LocationMap: { screen: LocationMap, layout },
        ContactSellerScreen: { screen: ContactSellerScreen, layout },
        VerificationScreen,
        CountryPicker: { screen: CountryPicker, layout },
        PackageWebView: { screen: PackageWebView, layout },
        FormSubCategoryListScreen: { screen: FormSubCategoryList, layout },
        FormOptionListScreen: { screen: FormOptionList, layout, options: noHeader },
        SubscriptionScreen,
      },
    },
    errands: {
      screenOptions: sharedBottomSlideOption,
      screens: {
        SellStack,
        SearchStack: { screen: SearchStack, layout },
        SignIn: SignInScreen,
        FilterScreen: { screen: FilterScreen, layout },
        Rewards: PlaceHolderView,
      },
    },
  },
}).getComponent();

/** The root stack: the splash, then the home with its tabs, and over it whatever is opened. */
export const PrimaryNavigator = memo(function PrimaryNavigator() {
  const loyalty = useAppSelector(isLoyaltyOn);
  useUpdateChecker();
  return (
    <>
      <Screens />
      {loyalty && <GameballWidget />}
    </>
  );
});
