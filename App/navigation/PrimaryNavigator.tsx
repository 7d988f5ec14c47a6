import { createStackNavigator } from '@react-navigation/stack';
import { memo } from 'react';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useUpdateChecker } from '@/components/hooks/useUpdateChecker';
import { APP_ENV } from '@/config/settings';
import { SplashScreen } from '@/screens/Splash';
import { BottomTabs } from './BottomTabs';
import { HomeTransition, homeScreenOptions } from './HomeTransition';
import { lazyComponent } from './lazyComponent';
import { lazyScreen } from './lazyScreen';
import { isLoyaltyEnabled } from './loyalty/gameball';
import { withGameball } from './loyalty/withGameball';
import { PlaceHolderView } from './PlaceHolderView';
import type { RootStackParams } from './params';
import { errorBoundaryLayout } from './ScreenErrorBoundary';
import { PrimaryStackOptions, RootNavigatorScreenOptions, sharedBottomSlideOption } from './screenOptions';
import { SearchStack, SellStack } from './stacks';
import { transitionListeners } from './transitions';

const GameballWidget = lazyComponent(() => import('./loyalty/GameballWidget'), 'extra');

const { Navigator, Group, Screen } = createStackNavigator<RootStackParams>();

const isDevelopment = __DEV__ || APP_ENV === 'dev';
const homeLayout = (home: Parameters<typeof withGameball>[0]) => <HomeTransition>{withGameball(home)}</HomeTransition>;
const noAnimation = { animation: 'none' } as const;
const withGiftButton = { layout: withGameball };

/** Screens that open on top of the tabs. See `docs/add-a-feature.md` for how to add one. */
const screens = [
  lazyScreen('SignUpScreen', () => import('@/screens/Account/SignUpScreen')),
  lazyScreen('EditProfile', () => import('@/screens/Account/EditProfileScreen'), withGiftButton),
  lazyScreen('DetailedScreen', () => import('@/screens/Detail'), withGiftButton),
  lazyScreen('FilterOptionListScreen', () => import('@/screens/FilterOptionList'), withGiftButton),
  lazyScreen('SellerDetailScreen', () => import('@/screens/Seller/SellerScreen'), withGiftButton),
  lazyScreen('RewardReviewFormScreen', () => import('@rewards/screens/ReviewForm')),
  lazyScreen('RewardReviewListScreen', () => import('@rewards/screens/ReviewList')),
  lazyScreen('GiftOfferForm', () => import('@rewards/screens/GiftOfferForm')),
  lazyScreen('MyAdsListScreen', () => import('@/screens/MyAds/MyAdsListScreen'), withGiftButton),
  lazyScreen('PackageListScreen', () => import('@/screens/Packages/PackageListScreen'), withGiftButton),
  lazyScreen('ProfileScreen', () => import('@/screens/Account/ProfileScreen'), withGiftButton),
  lazyScreen('RewardsHistoryScreen', () => import('@rewards/screens/RewardsHistoryScreen')),
  lazyScreen('WebScreen', () => import('@/screens/WebScreen'), withGiftButton),
  lazyScreen('LocationMap', () => import('@/screens/LocationMap'), withGiftButton),
  lazyScreen('ContactSellerScreen', () => import('@/screens/Seller/ContactSellerScreen'), withGiftButton),
  lazyScreen('VerificationScreen', () => import('@/screens/Account/VerificationScreen')),
  lazyScreen('CountryPicker', () => import('@/screens/Account/CountryPicker'), withGiftButton),
  lazyScreen('PackageWebView', () => import('@/screens/Packages/PackageWebView'), withGiftButton),
  lazyScreen('FormSubCategoryListScreen', () => import('@/screens/FormSubCategoryList'), withGiftButton),
  lazyScreen('FormOptionListScreen', () => import('@/screens/FormOptionList'), withGiftButton),
  lazyScreen('SubscriptionScreen', () => import('@rewards/screens/SubscriptionScreen')),
];
const modalScreens = [
  lazyScreen('SignIn', () => import('@/screens/SignIn')),
  lazyScreen('FilterScreen', () => import('@/screens/Filter'), withGiftButton),
];
const gallery = lazyScreen('Gallery', () => import('@/screens/ComponentGallery'));

export const PrimaryNavigator = memo(function PrimaryNavigator() {
  const hasLoyaltyWidget = useAppSelector(isLoyaltyEnabled);
  useUpdateChecker();
  return (
    <>
      <Navigator
        initialRouteName="Splash"
        screenOptions={RootNavigatorScreenOptions}
        screenListeners={transitionListeners}
        screenLayout={errorBoundaryLayout}
      >
        <Screen name="Splash" component={SplashScreen} options={noAnimation} />
        <Screen name="Home" component={BottomTabs} options={homeScreenOptions} layout={homeLayout} />

        <Group screenOptions={PrimaryStackOptions}>{screens}</Group>

        <Group screenOptions={sharedBottomSlideOption}>
          <Screen name="SellStack" component={SellStack} />
          <Screen name="SearchStack" component={SearchStack} layout={withGameball} />
          {modalScreens}
          {/* Only redirects links to the rewards history or "My Ads". */}
          <Screen name="Rewards" component={PlaceHolderView} />
        </Group>

        {isDevelopment && gallery}
      </Navigator>
      {hasLoyaltyWidget && <GameballWidget />}
    </>
  );
});
