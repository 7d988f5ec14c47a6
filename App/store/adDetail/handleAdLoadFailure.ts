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
 * Shows the error message and closes the ad's detail screen or edit form, if it is focused. A detail screen stays open
 * if the store contains a cached copy of the ad. This copy is only removed if the ad no longer exists.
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

function getFocusedAdScreen(adIdentity: AdIdentity) {
  const { name, params } = RootNavigation.getCurrentRoute() ?? {};
  if (!isPlainObject(params)) return undefined;
  if (name === NAVIGATION_SCREENS.createAdScreen)
    return String(params.editId) === String(adIdentity[0]) ? 'form' : undefined;
  if (name !== NAVIGATION_SCREENS.detailedScreen) return undefined;
  return getAdKeyFromRoute(params) === createAdKey(...adIdentity) ? 'page' : undefined;
}
