import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { backEndOfCategory } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { transformPropertyAds } from '@/services/adapters/properties';
import { transformCarAds } from '@/services/adapters/vehicles';
import { callServer } from '@/services/callServer';
import type { AdListItemRecord } from '@/services/records/adCards';
import type { Id } from '@/services/records/readers';
import type { SiteItem } from '@/services/records/siteAds';
import { countBanners, recordImpressions } from '../analytics/impressions';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { savedAmong } from '../favourites/savedAmong';
import type { RootState } from '../RootReducers';
import { childIds } from './levelSelectors';
import { SubCategoryFeaturedActions } from './slice';

const { subCategoryFeaturedSuccess, subCategoryFeaturedFailure, markSubcategoryFeaturedFavorite } =
  SubCategoryFeaturedActions;

const PAGE = { per_page: 20 };

/** Loads the promoted ads of a level from the back end that serves its top category. */
export function* getSubCategoryFeatured(
  clients: Clients,
  request: ReturnType<typeof SubCategoryFeaturedActions.getSubCategoryFeatured>,
) {
  const { category, promoted, number_of_ads } = request;
  const top = Number(request.top_category) || undefined;
  try {
    if (top === CATEGORIES_IDS.Vehicles) {
      const { res } = yield* callServer(clients.vehicles.getCarPremiumAds, PAGE, true);
      return yield* keepNewer(clients, 'vehicles', category, transformCarAds(res.adsCar, true));
    }
    if (top && backEndOfCategory(top) === 'properties') {
      const { res } = yield* callServer(clients.properties.getPropertiesSearch, yield* homesQuery(top, category));
      return yield* keepNewer(clients, 'properties', category, transformPropertyAds(top, res.ads, true));
    }
    const query = { category, number_of_ads, promoted, top_category: top };
    const { res } = yield* callServer(clients.main.getSubCategoriesFeatured, query, false, true);
    yield* keepSite(category, res.items);
  } catch (error) {
    yield* put(subCategoryFeaturedFailure(failureMessage(error)));
  }
}

/** The same for jobs, and for people who look for one. */
export function* getJobSubCategoryFeatured(
  { main }: Clients,
  request: ReturnType<typeof SubCategoryFeaturedActions.getJobSubCategoryFeatured>,
) {
  const { category, promoted, number_of_ads } = request;
  try {
    const { res } =
      category === CATEGORIES_IDS.JobSeeker
        ? yield* callServer(
            main.getJobseekerSubCategoriesFeatured,
            { category, number_of_jobseekers: number_of_ads, promoted },
            false,
            true,
          )
        : yield* callServer(main.getJobSubCategoriesFeatured, { category, number_of_ads, promoted }, false, true);
    yield* keepSite(category, res.items);
  } catch (error) {
    yield* put(subCategoryFeaturedFailure(failureMessage(error)));
  }
}

/** Homes are asked for by what stands below the level: its sub-categories, or the kinds of home in one of them. */
function* homesQuery(top: number, level: Id): SagaGenerator<object> {
  const state: RootState = yield* select();
  const category = Number(level);
  const query = { ...PAGE, isFeatured: true };
  if (category === top) return { ...query, category: childIds(state, top) };
  return { ...query, category, propertyTypeIds: childIds(state, top, [category]) };
}

function* keepSite(level: Id, items: readonly SiteItem[] = []) {
  yield* put(subCategoryFeaturedSuccess({ [level]: [...items] }));
  yield* recordImpressions(items, 'view');
}

/** The ads show at once; which of them are favourites comes later, or never. */
function* keepNewer(clients: Clients, backEnd: 'vehicles' | 'properties', level: Id, ads: AdListItemRecord[]) {
  const adIds = ads.map(({ adId }) => adId);
  yield* put(subCategoryFeaturedSuccess({ [level]: ads }));
  countBanners(backEnd, ads, NAVIGATION_SCREENS.subCategoryScreen);
  try {
    const saved = yield* savedAmong(clients, backEnd, adIds);
    if (saved.length) yield* put(markSubcategoryFeaturedFavorite(level, saved));
  } catch (error) {
    failureMessage(error);
  }
}
