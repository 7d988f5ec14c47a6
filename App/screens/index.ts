import { later } from '@/navigation/later';

export { HomeScreen } from './Home';
export { SplashScreen } from './Splash';

export const AccountManagement = later(() => import('./More/AccountManagement'));
export const BrowseCategory = later(() => import('./Browse/BrowseCategory'));
export const CategoryScreen = later(() => import('./Search/CategoryScreen'));
export const ContactSellerScreen = later(() => import('./Seller/ContactSellerScreen'));
export const CountryPicker = later(() => import('./Account/CountryPicker'));
export const CreateAd = later(() => import('./CreateAd'));
export const DetailedScreen = later(() => import('./Detail'));
export const EditProfileScreen = later(() => import('./Account/EditProfileScreen'));
export const FavoriteScreen = later(() => import('./FavoriteScreen'));
export const FilterOptionListScreen = later(() => import('./FilterOptionList'));
export const FilterScreen = later(() => import('./Filter'));
export const FormOptionList = later(() => import('./FormOptionList'));
export const FormSubCategoryList = later(() => import('./FormSubCategoryList'));
export const Gallery = later(() => import('./Gallery'));
export const GiftOfferForm = later(() => import('@rewards/screens/GiftOfferForm'));
export const HomeSections = later(() => import('./HomeSections'));
export const ImagePreview = later(() => import('./ImagePreview'));
export const LocationMap = later(() => import('./LocationMap'));
export const LocationPickerScreen = later(() => import('./Location/LocationPickerScreen'));
export const LocationSelection = later(() => import('./Location/LocationSelection'));
export const MoreScreen = later(() => import('./More/MoreScreen'));
export const MyAdsListScreen = later(() => import('./MyAds/MyAdsListScreen'));
export const PackageListScreen = later(() => import('./Packages/PackageListScreen'));
export const PackageWebView = later(() => import('./Packages/PackageWebView'));
export const PreviewAd = later(() => import('./CreateAd/PreviewAd'));
export const ProfileScreen = later(() => import('./Account/ProfileScreen'));
export const ReviewForm = later(() => import('@rewards/screens/ReviewForm'));
export const ReviewList = later(() => import('@rewards/screens/ReviewList'));
export const RewardsHistoryScreen = later(() => import('@rewards/screens/RewardsHistoryScreen'));
export const SearchScreen = later(() => import('./Search'));
export const SellCategoryScreen = later(() => import('./Sell/SellCategoryScreen'));
export const SellerScreenContext = later(() => import('./Seller/SellerScreen'));
export const SellSubCategoryScreen = later(() => import('./Sell/SellSubCategoryScreen'));
export const SettingScreen = later(() => import('./More/SettingScreen'));
export const SignInScreen = later(() => import('./SignIn'));
export const SignUpScreen = later(() => import('./Account/SignUpScreen'));
export const SubCategory = later(() => import('./SubCategory'));
export const SubscriptionScreen = later(() => import('@rewards/screens/SubscriptionScreen'));
export const VerificationScreen = later(() => import('./Account/VerificationScreen'));
export const WebScreen = later(() => import('./WebScreen'));

// The tabs of My Ads are one screen with three tables.
const tab = (name: 'ActiveAds' | 'ArchiveAds' | 'DraftAds') =>
  later(async () => ({ default: (await import('./MyAds/tabs'))[name] }));
export const ActiveAds = tab('ActiveAds');
export const ArchiveAds = tab('ArchiveAds');
export const DraftAds = tab('DraftAds');
