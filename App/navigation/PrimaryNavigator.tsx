import { createStackNavigator } from '@react-navigation/stack';
import { memo } from 'react';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useUpdateChecker } from '@/components/hooks/useUpdateChecker';
import { APP_ENV } from '@/config/settings';
import {
  ContactSellerScreen,
  CountryPicker,
  DetailedScreen,
  EditProfileScreen,
  FilterOptionListScreen,
  FilterScreen,
  FormOptionList,
  FormSubCategoryList,
  Gallery,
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
import { homeOptions, TurningHome } from './homeTurn';
import { later } from './later';
import { isLoyaltyOn } from './loyalty/gameball';
import { withGameball } from './loyalty/withGameball';
import { PrimaryStackOptions, RootNavigatorScreenOptions, sharedBottomSlideOption } from './options';
import { PlaceHolderView } from './PlaceHolderView';
import type { RootStackParams } from './params';
import { bounded } from './ScreenBoundary';
import { SearchStack, SellStack } from './stacks';
import { transitionListeners } from './transitions';

const GameballWidget = later(() => import('./loyalty/GameballWidget'), 'extra');

const { Navigator, Group, Screen } = createStackNavigator<RootStackParams>();

const isDevelopment = __DEV__ || APP_ENV === 'dev';
const layout = withGameball;
const homeLayout = (home: Parameters<typeof withGameball>[0]) => <TurningHome>{withGameball(home)}</TurningHome>;
const still = { animation: 'none' } as const;

/** The root stack: the splash, then the home with its tabs, and over it whatever is opened. */
export const PrimaryNavigator = memo(function PrimaryNavigator() {
  const loyalty = useAppSelector(isLoyaltyOn);
  useUpdateChecker();
  return (
    <>
      <Navigator
        initialRouteName="Splash"
        screenOptions={RootNavigatorScreenOptions}
        screenListeners={transitionListeners}
        screenLayout={bounded}
      >
        <Screen name="Splash" component={SplashScreen} options={still} />
        <Screen name="Home" component={BottomTabs} options={homeOptions} layout={homeLayout} />

        <Group screenOptions={PrimaryStackOptions}>
          <Screen name="SignUpScreen" component={SignUpScreen} />
          <Screen name="EditProfile" component={EditProfileScreen} layout={layout} />
          <Screen name="DetailedScreen" component={DetailedScreen} layout={layout} />
          <Screen name="FilterOptionListScreen" component={FilterOptionListScreen} layout={layout} />
          <Screen name="SellerDetailScreen" component={SellerScreenContext} layout={layout} />
          <Screen name="RewardReviewFormScreen" component={ReviewForm} />
          <Screen name="RewardReviewListScreen" component={ReviewList} />
          <Screen name="GiftOfferForm" component={GiftOfferForm} />
          <Screen name="MyAdsListScreen" component={MyAdsListScreen} layout={layout} />
          <Screen name="PackageListScreen" component={PackageListScreen} layout={layout} />
          <Screen name="ProfileScreen" component={ProfileScreen} layout={layout} />
          <Screen name="RewardsHistoryScreen" component={RewardsHistoryScreen} />
          <Screen name="WebScreen" component={WebScreen} layout={layout} />
          <Screen name="LocationMap" component={LocationMap} layout={layout} />
          <Screen name="ContactSellerScreen" component={ContactSellerScreen} layout={layout} />
          <Screen name="VerificationScreen" component={VerificationScreen} />
          <Screen name="CountryPicker" component={CountryPicker} layout={layout} />
          <Screen name="PackageWebView" component={PackageWebView} layout={layout} />
          <Screen name="FormSubCategoryListScreen" component={FormSubCategoryList} layout={layout} />
          <Screen name="FormOptionListScreen" component={FormOptionList} layout={layout} />
          <Screen name="SubscriptionScreen" component={SubscriptionScreen} />
        </Group>

        <Group screenOptions={sharedBottomSlideOption}>
          <Screen name="SellStack" component={SellStack} />
          <Screen name="SearchStack" component={SearchStack} layout={layout} />
          <Screen name="SignIn" component={SignInScreen} />
          <Screen name="FilterScreen" component={FilterScreen} layout={layout} />
          <Screen name="Rewards" component={PlaceHolderView} />
        </Group>

        {isDevelopment && <Screen name="Gallery" component={Gallery} />}
      </Navigator>
      {loyalty && <GameballWidget />}
    </>
  );
});
