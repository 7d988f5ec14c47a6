import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { runAfterInteractions } from '@/platform/interactions';
import { RootNavigation } from '@/services/navigation';
import { isPlainObject } from '@/services/requestParams';
import { CustomError } from '@/utils/CustomError';
import { showErrorMessage } from '@/utils/flash';
import type { RootState } from '../RootReducers';
import { reportErrorAndGetMessage } from '../reportError';
import { getAdKeyFromRoute } from './adIdentity';
import { createAdKey, getAdKey, IAdDetailActions } from './slice';

export const HTTP_NOT_FOUND = 404;

type AdIdentity = Parameters<typeof createAdKey>;

/**
 * Removes the ad from the store if it no longer exists; after other errors, a cached copy stays. If the user is on the
 * ad's detail screen or edit form, shows the error message. Then closes the edit form, or a detail screen that has no
 * cached copy to show.
 */
export function* handleAdLoadFailure(adIdentity: AdIdentity, error: unknown): SagaGenerator<void> {
  const message = reportErrorAndGetMessage(error);
  const isNotFound = error instanceof CustomError && error.statusCode === HTTP_NOT_FOUND;
  if (isNotFound) yield* put(IAdDetailActions.removeRecentAd(adIdentity[0], adIdentity[1] ?? '', adIdentity[2]));
  yield* put(IAdDetailActions.adItemsDetailFailure(createAdKey(...adIdentity)));

  const screen = getFocusedAdScreen(adIdentity);
  if (!screen) return;
  showErrorMessage(message);
  const openedAds = yield* select((state: RootState) => state.itemsDetail.itemsDetail);
  const hasCachedCopy = screen === 'page' && openedAds.some((ad) => getAdKey(ad) === createAdKey(...adIdentity));
  if (!hasCachedCopy) runAfterInteractions(() => getFocusedAdScreen(adIdentity) && RootNavigation.goBack());
}

/**
 * Returns `'page'` if the focused screen is the detail screen of the ad, and `'form'` if it is the edit form of the ad.
 */
function getFocusedAdScreen(adIdentity: AdIdentity) {
  const { name, params } = RootNavigation.getCurrentRoute() ?? {};
  if (!isPlainObject(params)) return undefined;
  if (name === NAVIGATION_SCREENS.createAdScreen)
    return String(params.editId) === String(adIdentity[0]) ? 'form' : undefined;
  if (name !== NAVIGATION_SCREENS.detailedScreen) return undefined;
  return getAdKeyFromRoute(params) === createAdKey(...adIdentity) ? 'page' : undefined;
}
