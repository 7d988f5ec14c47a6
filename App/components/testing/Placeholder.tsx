import { useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { View } from 'react-native';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { TextDefault } from '@/components/typography/TextDefault';
import { ADS_SCREEN_LINK, type RouteName } from '@/config/RouteConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import type { TextKey } from '@/i18n/texts';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';

const TITLES: { [Route in RouteName]?: TextKey } = {
  SignUpScreen: 'iconHeader:REGISTER',
  SignIn: 'iconHeader:LOGIN',
  EditProfile: 'ProfileScreen:editProfile',
  ProfileScreen: 'ProfileScreen:userProfile',
  VerificationScreen: 'iconHeader:VERIFY',
  CountryPicker: 'countryPickerScreen:headerTitle',
  ContactSellerScreen: 'contactSellerScreen:headerTitle',
  LocationMap: 'common:map',
  BrowseCategoryScreen: 'browseCategoryScreen:headerTitle',
  SubCategoryScreen: 'adForm:subCategory',
  CategoryScreen: 'categoryScreen:allCategories',
  SearchScreen: 'common:search',
  FilterScreen: 'filterScreen:headerTitle',
  FilterOptionListScreen: 'filterScreen:headerTitle',
  FormOptionListScreen: 'common:emptyOption',
  FormSubCategoryListScreen: 'categoryScreen:chooseCategories',
  MyAdsListScreen: 'moreStack:myAds',
  ActiveAdScreen: 'myAdScreen:active',
  DraftAdScreen: 'myAdScreen:draft',
  ArchiveAdScreen: 'myAdScreen:archive',
  SellCategoryScreen: 'adForm:headerTitle',
  SellSubCategoryScreen: 'adForm:headerTitle',
  CreateAdScreen: 'adForm:headerTitle',
  PreviewAdScreen: 'adForm:previewAd',
  ImagePreviewScreen: 'common:images',
  LocationPickerScreen: 'adForm:location',
  LocationSelection: 'adForm:location',
  PackageListScreen: 'moreStack:promote',
  PackageWebView: 'packages:subscribe',
  SubscriptionScreen: 'packages:subscribe',
  MoreScreen: 'moreStack:more',
  FavoriteScreen: 'moreStack:favorite',
  SettingScreen: 'moreStack:settings',
  AccountManageScreen: 'moreScreen:accountManagement',
  RewardsHistoryScreen: 'moreStack:rewards',
  GiftOfferForm: 'giftOfferForm:giftFormTitle',
  RewardReviewFormScreen: 'rewardReviews:reviewFormTitle',
  RewardReviewListScreen: 'rewardReviews:reviews',
  SellerDetailScreen: 'sellerScreen:recentAds',
  DetailedScreen: 'homeScreen:headerTitle',
};

const topTabRoutes: readonly string[] = Object.values(ADS_SCREEN_LINK);

/** Placeholder screen for navigation tests, with the title of its route and a back button. */
export function Placeholder({ customTitle }: { customTitle?: string }) {
  const navigation = useNavigation();
  const { name } = useRoute<{ key: string; name: RouteName }>();
  const styles = useStyle();
  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation]);

  const titleKey = TITLES[name];
  const title = customTitle || (titleKey ? t(titleKey) : name);
  const isFirstScreen = !navigation.getState()?.index;
  const isInTab = navigation.getParent()?.getState()?.type === 'tab';
  return (
    <View style={styles.screen}>
      {!topTabRoutes.includes(name) && (
        <SimpleHeader headerTitle={title} leftIcon={isFirstScreen && isInTab ? '' : ICONS_NAME.BACK} />
      )}
      <View style={styles.content}>
        <TextDefault H5 semiBold center>
          {title}
        </TextDefault>
      </View>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  content: { flex: 1, justifyContent: 'center', ...Alignment.PHlarge },
}));
