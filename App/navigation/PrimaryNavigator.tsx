import { createStackNavigator } from '@react-navigation/stack';
import { memo } from 'react';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useUpdateChecker } from '@/components/hooks/useUpdateChecker';
import { APP_ENV } from '@/config/settings';
import { SplashScreen } from '@/screens/Splash';
import { BottomTabs } from './BottomTabs';
import { homeOptions, TurningHome } from './homeTurn';
import { later } from './later';
import { isLoyaltyOn } from './loyalty/gameball';
import { withGameball } from './loyalty/withGameball';
import { PrimaryStackOptions, RootNavigatorScreenOptions, sharedBottomSlideOption } from './options';
import { PlaceHolderView } from './PlaceHolderView';
import { page } from './page';
import type { RootStackParams } from './params';
import { bounded } from './ScreenBoundary';
import { SearchStack, SellStack } from './stacks';
import { transitionListeners } from './transitions';

const GameballWidget = later(() => import('./loyalty/GameballWidget'), 'extra');

const { Navigator, Group, Screen } = createStackNavigator<RootStackParams>();

const isDevelopment = __DEV__ || APP_ENV === 'dev';
const homeLayout = (home: Parameters<typeof withGameball>[0]) => <TurningHome>{withGameball(home)}</TurningHome>;
const still = { animation: 'none' } as const;
const withGift = { layout: withGameball };

/** The screens that open over the tabs. `docs/add-a-feature.md` tells how to add one. */
const pages = [
  page('SignUpScreen', () => import('@/screens/Account/SignUpScreen')),
  page('EditProfile', () => import('@/screens/Account/EditProfileScreen'), withGift),
  page('DetailedScreen', () => import('@/screens/Detail'), withGift),
  page('FilterOptionListScreen', () => import('@/screens/FilterOptionList'), withGift),
  page('SellerDetailScreen', () => import('@/screens/Seller/SellerScreen'), withGift),
  page('RewardReviewFormScreen', () => import('@rewards/screens/ReviewForm')),
  page('RewardReviewListScreen', () => import('@rewards/screens/ReviewList')),
  page('GiftOfferForm', () => import('@rewards/screens/GiftOfferForm')),
  page('MyAdsListScreen', () => import('@/screens/MyAds/MyAdsListScreen'), withGift),
  page('PackageListScreen', () => import('@/screens/Packages/PackageListScreen'), withGift),
  page('ProfileScreen', () => import('@/screens/Account/ProfileScreen'), withGift),
  page('RewardsHistoryScreen', () => import('@rewards/screens/RewardsHistoryScreen')),
  page('WebScreen', () => import('@/screens/WebScreen'), withGift),
  page('LocationMap', () => import('@/screens/LocationMap'), withGift),
  page('ContactSellerScreen', () => import('@/screens/Seller/ContactSellerScreen'), withGift),
  page('VerificationScreen', () => import('@/screens/Account/VerificationScreen')),
  page('CountryPicker', () => import('@/screens/Account/CountryPicker'), withGift),
  page('PackageWebView', () => import('@/screens/Packages/PackageWebView'), withGift),
  page('FormSubCategoryListScreen', () => import('@/screens/FormSubCategoryList'), withGift),
  page('FormOptionListScreen', () => import('@/screens/FormOptionList'), withGift),
  page('SubscriptionScreen', () => import('@rewards/screens/SubscriptionScreen')),
];
/** Those that come up from below, and are closed once they are done. */
const tasks = [
  page('SignIn', () => import('@/screens/SignIn')),
  page('FilterScreen', () => import('@/screens/Filter'), withGift),
];
const gallery = page('Gallery', () => import('@/screens/Gallery'));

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

        <Group screenOptions={PrimaryStackOptions}>{pages}</Group>

        <Group screenOptions={sharedBottomSlideOption}>
          <Screen name="SellStack" component={SellStack} />
          <Screen name="SearchStack" component={SearchStack} layout={withGameball} />
          {tasks}
          <Screen name="Rewards" component={PlaceHolderView} />
        </Group>

        {isDevelopment && gallery}
      </Navigator>
      {loyalty && <GameballWidget />}
    </>
  );
});
