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
const noAnimation = { animation: 'none' } as const;
const withGiftButton = { layout: withGameball };

/** Screens that open on top of the tabs. See `docs/add-a-feature.md` for how to add one. */
const screens = [
  page('SignUpScreen', () => import('@/screens/Account/SignUpScreen')),
  page('EditProfile', () => import('@/screens/Account/EditProfileScreen'), withGiftButton),
  page('DetailedScreen', () => import('@/screens/Detail'), withGiftButton),
  page('FilterOptionListScreen', () => import('@/screens/FilterOptionList'), withGiftButton),
  page('SellerDetailScreen', () => import('@/screens/Seller/SellerScreen'), withGiftButton),
  page('RewardReviewFormScreen', () => import('@rewards/screens/ReviewForm')),
  page('RewardReviewListScreen', () => import('@rewards/screens/ReviewList')),
  page('GiftOfferForm', () => import('@rewards/screens/GiftOfferForm')),
  page('MyAdsListScreen', () => import('@/screens/MyAds/MyAdsListScreen'), withGiftButton),
  page('PackageListScreen', () => import('@/screens/Packages/PackageListScreen'), withGiftButton),
  page('ProfileScreen', () => import('@/screens/Account/ProfileScreen'), withGiftButton),
  page('RewardsHistoryScreen', () => import('@rewards/screens/RewardsHistoryScreen')),
  page('WebScreen', () => import('@/screens/WebScreen'), withGiftButton),
  page('LocationMap', () => import('@/screens/LocationMap'), withGiftButton),
  page('ContactSellerScreen', () => import('@/screens/Seller/ContactSellerScreen'), withGiftButton),
  page('VerificationScreen', () => import('@/screens/Account/VerificationScreen')),
  page('CountryPicker', () => import('@/screens/Account/CountryPicker'), withGiftButton),
  page('PackageWebView', () => import('@/screens/Packages/PackageWebView'), withGiftButton),
  page('FormSubCategoryListScreen', () => import('@/screens/FormSubCategoryList'), withGiftButton),
  page('FormOptionListScreen', () => import('@/screens/FormOptionList'), withGiftButton),
  page('SubscriptionScreen', () => import('@rewards/screens/SubscriptionScreen')),
];
/** Screens for a single task, which slide in from the bottom. */
const modalScreens = [
  page('SignIn', () => import('@/screens/SignIn')),
  page('FilterScreen', () => import('@/screens/Filter'), withGiftButton),
];
const gallery = page('Gallery', () => import('@/screens/Gallery'));

export const PrimaryNavigator = memo(function PrimaryNavigator() {
  const hasLoyaltyWidget = useAppSelector(isLoyaltyOn);
  useUpdateChecker();
  return (
    <>
      <Navigator
        initialRouteName="Splash"
        screenOptions={RootNavigatorScreenOptions}
        screenListeners={transitionListeners}
        screenLayout={bounded}
      >
        <Screen name="Splash" component={SplashScreen} options={noAnimation} />
        <Screen name="Home" component={BottomTabs} options={homeOptions} layout={homeLayout} />

        <Group screenOptions={PrimaryStackOptions}>{screens}</Group>

        <Group screenOptions={sharedBottomSlideOption}>
          <Screen name="SellStack" component={SellStack} />
          <Screen name="SearchStack" component={SearchStack} layout={withGameball} />
          {modalScreens}
          <Screen name="Rewards" component={PlaceHolderView} />
        </Group>

        {isDevelopment && gallery}
      </Navigator>
      {hasLoyaltyWidget && <GameballWidget />}
    </>
  );
});
