/**
 * What the app's store, ad cards and navigation import from this module. They may also import all of `config` and
 * `i18n`.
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
