/** What the app's store, cards and routes know of the rewards market; its tables (`config`, `i18n`) are open to all. */
export {
  ANEW,
  OffersApi,
  offerEndpoints,
  useLazyGetDashboardSummaryQuery,
  useToggleFavoriteAdMutation,
} from './store/OffersApi';
export { offerQueries } from './store/offerQueries';
export { getOfferPrice, type OfferDetailRecord } from './store/offers';
