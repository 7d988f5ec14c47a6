/**
 * The public API of the rewards module, for code outside the app. The app itself doesn't import this file, because
 * browsers would then load the whole module on start.
 */

export { ClaimOfferAlert } from './components/ClaimOfferAlert';
export { ClaimSuccessAlert } from './components/ClaimSuccessAlert';
export { FavoriteListing } from './components/FavoriteListing';
export { MyAdsListRewards } from './components/MyAdsListRewards';
export { RenewSubscriptionPackage } from './components/RenewSubscriptionPackage';
export { ReviewItem } from './components/ReviewItem';
export { ReviewsSection } from './components/ReviewsSection';
export { RewardCard } from './components/RewardCard';
export { default as RewardVideoPlayer } from './components/RewardVideoPlayer';
export { RewardVideoUploadView } from './components/RewardVideoUploadView';
export { StarRating } from './components/StarRating';
export { SubscriptionPackage } from './components/SubscriptionPackage';
export * from './config/RewardsConfig';
export * from './config/RewardsConstants';
export { useRewardActions } from './hooks/useRewardActions';
export { default as GiftOfferForm } from './screens/GiftOfferForm';
export { RewardAdDescription } from './screens/Offer/RewardAdDescription';
export { RewardDetailScreen } from './screens/Offer/RewardDetailScreen';
export { default as ReviewForm } from './screens/ReviewForm';
export { default as ReviewList } from './screens/ReviewList';
export { default as RewardsHistoryScreen } from './screens/RewardsHistoryScreen';
export { default as SearchResultsReward } from './screens/SearchResultsReward';
export { default as SubscriptionScreen } from './screens/SubscriptionScreen';
export * from './store/OffersApi';
export * from './store/offerQueries';
export * from './store/offers';
