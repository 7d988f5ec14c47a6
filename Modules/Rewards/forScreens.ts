/**
 * The exports of this module for the app's screens. The screens must not import the module's components, hooks or store
 * directly; the linter reports this.
 */
export { FavoriteListing } from './components/FavoriteListing';
export { MyAdsListRewards } from './components/MyAdsListRewards';
export { useFeaturedOffers } from './hooks/useFeaturedOffers';
export { useMyOffers } from './hooks/useMyOffers';
export { useOfferFilters } from './hooks/useOfferFilters';
export { useOfferPostingPermissionCheck } from './hooks/useOfferPostingPermissionCheck';
export { useRewardActions } from './hooks/useRewardActions';
export { useSellerOffers } from './hooks/useSellerOffers';
export { RewardDetailScreen } from './screens/Offer/RewardDetailScreen';
export { toOfferSection } from './utils/toOfferSection';
