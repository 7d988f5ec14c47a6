/**
 * The exports of this module for the app's store, ad cards and navigation, which may only import `config` and `i18n`
 * besides.
 */
export {
  FORCE_REFETCH,
  OffersApi,
  offerEndpoints,
  useLazyGetDashboardSummaryQuery,
  useToggleFavoriteAdMutation,
} from './store/OffersApi';
export { offerQueries } from './store/offerQueries';
export { getOfferPrice, type OfferDetailRecord } from './store/offers';
