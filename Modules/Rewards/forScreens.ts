/** What the app's screens import from this module. */
export { FavoriteListing } from './components/FavoriteListing';
export { MyAdsListRewards } from './components/MyAdsListRewards';
export { useFeaturedOffers } from './hooks/useFeaturedOffers';
export { useOfferCheck } from './hooks/useOfferCheck';
export { useOfferFilters } from './hooks/useOfferFilters';
export { useOwnOffers } from './hooks/useOwnOffers';
export { useRewardActions } from './hooks/useRewardActions';
export { useSellerOffers } from './hooks/useSellerOffers';
export { RewardDetailScreen } from './screens/Offer/RewardDetailScreen';
export { offerSection } from './utils/offerSection';
