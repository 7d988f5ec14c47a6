/**
 * The exports of this module for the app's store, ad cards and navigation. Don't export components from this file: they
 * import the app's store, so this would create import cycles.
 */
export {
  FORCE_REFETCH,
  OffersApi,
  offerEndpoints,
  useLazyGetDashboardSummaryQuery,
  useToggleFavoriteAdMutation,
} from './store/OffersApi';
export { MY_ADS_OFFERS_QUERY, offerQueries } from './store/offerQueries';
export { getOfferPrice } from './store/offers';
export type { OfferDetailRecord } from './store/records';
