import { put, type SagaGenerator } from 'typed-redux-saga';
import { getFeaturedAdsBackEndId } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { sendRequest } from '@/services/callServer';
import type { ListedAd } from '@/services/records/adCards';
import type { Id } from '@/services/records/schema';
import { filterMainSiteAds, getZelNextAdIds } from '../adLists';
import { logImpressions, logZelNextImpressions } from '../analytics/impressions';
import type { ApiClients } from '../apiClients';
import { getAdListBackEndById } from '../backEnds/backEnds';
import { reportErrorAndGetMessage, reportUnexpectedError } from '../reportError';
import { SubCategoryFeaturedActions } from './slice';

const { subCategoryFeaturedSuccess, subCategoryFeaturedFailure, markSubcategoryFeaturedFavorite } =
  SubCategoryFeaturedActions;

export function* getSubCategoryFeatured(
  clients: ApiClients,
  request: ReturnType<typeof SubCategoryFeaturedActions.getSubCategoryFeatured>,
) {
  const backEnd = getAdListBackEndById(getFeaturedAdsBackEndId(request.top_category));
  try {
    const ads = yield* backEnd.featured(clients, request);
    yield* storeFeaturedAds(request.category, ads);
    yield* loadFavouriteStatus(request.category, backEnd.findFavouritesAmong(clients, getZelNextAdIds(ads)));
  } catch (error) {
    yield* put(subCategoryFeaturedFailure(reportErrorAndGetMessage(error)));
  }
}

export function* getJobSubCategoryFeatured(
  { main }: ApiClients,
  request: ReturnType<typeof SubCategoryFeaturedActions.getJobSubCategoryFeatured>,
) {
  const { category, promoted, number_of_ads } = request;
  try {
    const { items } =
      category === CATEGORIES_IDS.JobSeeker
        ? yield* sendRequest(main.getJobseekerSubCategoriesFeatured, {
            category,
            number_of_jobseekers: number_of_ads,
            promoted,
          })
        : yield* sendRequest(main.getJobSubCategoriesFeatured, { category, number_of_ads, promoted });
    yield* storeFeaturedAds(category, items);
  } catch (error) {
    yield* put(subCategoryFeaturedFailure(reportErrorAndGetMessage(error)));
  }
}

function* storeFeaturedAds(categoryId: Id, ads: readonly ListedAd[]) {
  yield* put(subCategoryFeaturedSuccess({ [categoryId]: [...ads] }));
  yield* logImpressions(filterMainSiteAds(ads), 'view');
  logZelNextImpressions(ads, NAVIGATION_SCREENS.subCategoryScreen);
}

/** Marks the user's favourites among the featured ads. If the request fails, no ad is marked. */
function* loadFavouriteStatus(categoryId: Id, favouritesRequest: SagaGenerator<readonly number[]>) {
  try {
    const favouriteIds = yield* favouritesRequest;
    if (favouriteIds.length) yield* put(markSubcategoryFeaturedFavorite(categoryId, favouriteIds));
  } catch (error) {
    reportUnexpectedError(error);
  }
}
