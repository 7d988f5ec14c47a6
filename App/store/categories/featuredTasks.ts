import { put, type SagaGenerator } from 'typed-redux-saga';
import { backEndOfFeatured } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { callServer } from '@/services/callServer';
import type { ListedAd } from '@/services/records/adCards';
import type { Id } from '@/services/records/readers';
import { adIdsOf, siteAdsOf } from '../adLists';
import { countBanners, recordImpressions } from '../analytics/impressions';
import { listedBackEnd } from '../backEnds/backEnds';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { SubCategoryFeaturedActions } from './slice';

const { subCategoryFeaturedSuccess, subCategoryFeaturedFailure, markSubcategoryFeaturedFavorite } =
  SubCategoryFeaturedActions;

/** Loads the promoted ads of a level from the back end that serves its top category. */
export function* getSubCategoryFeatured(
  clients: Clients,
  level: ReturnType<typeof SubCategoryFeaturedActions.getSubCategoryFeatured>,
) {
  const backEnd = listedBackEnd(backEndOfFeatured(level.top_category));
  try {
    const ads = yield* backEnd.featured(clients, level);
    yield* keep(level.category, ads);
    yield* markSaved(level.category, backEnd.savedAmong(clients, adIdsOf(ads)));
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
    yield* keep(category, res.items);
  } catch (error) {
    yield* put(subCategoryFeaturedFailure(failureMessage(error)));
  }
}

function* keep(level: Id, ads: readonly ListedAd[]) {
  yield* put(subCategoryFeaturedSuccess({ [level]: [...ads] }));
  yield* recordImpressions(siteAdsOf(ads), 'view');
  countBanners(ads, NAVIGATION_SCREENS.subCategoryScreen);
}

/** The ads show at once; which of them are favourites comes later, or never. */
function* markSaved(level: Id, savedAmong: SagaGenerator<readonly number[]>) {
  try {
    const saved = yield* savedAmong;
    if (saved.length) yield* put(markSubcategoryFeaturedFavorite(level, saved));
  } catch (error) {
    failureMessage(error);
  }
}
