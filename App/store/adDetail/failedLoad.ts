import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { afterInteractions } from '@/platform/interactions';
import { RootNavigation } from '@/services/navigation';
import { isRecord } from '@/services/params';
import { CustomError } from '@/utils/CustomError';
import { showErrorMessage } from '@/utils/flash';
import { failureMessage } from '../failureMessage';
import type { RootState } from '../RootReducers';
import { keyOfPage } from './askedAd';
import { IAdDetailActions, keyOf, openedAdKey } from './slice';

export const GONE = 404;

type AdIdentity = Parameters<typeof openedAdKey>;

/**
 * Ends a failed load. If the ad no longer exists, it is removed from the store; otherwise a cached copy stays. The user
 * only sees the error on the screen that requested the ad, which closes if it has no cached copy to show.
 */
export function* endFailedLoad(adIdentity: AdIdentity, error: unknown): SagaGenerator<void> {
  const message = failureMessage(error);
  const isNotFound = error instanceof CustomError && error.statusCode === GONE;
  if (isNotFound) yield* put(IAdDetailActions.removeRecentAd(adIdentity[0], adIdentity[1] ?? '', adIdentity[2]));
  yield* put(IAdDetailActions.adItemsDetailFailure(openedAdKey(...adIdentity)));

  const screen = getWaitingScreen(adIdentity);
  if (!screen) return;
  showErrorMessage(message);
  const openedAds = yield* select((state: RootState) => state.itemsDetail.itemsDetail);
  const hasCachedCopy = screen === 'page' && openedAds.some((ad) => keyOf(ad) === openedAdKey(...adIdentity));
  if (!hasCachedCopy) afterInteractions(() => getWaitingScreen(adIdentity) && RootNavigation.goBack());
}

/** Whether the focused screen is waiting for this ad: as its detail screen ("page") or as its edit form. */
function getWaitingScreen(adIdentity: AdIdentity) {
  const { name, params } = RootNavigation.getCurrentRoute() ?? {};
  if (!isRecord(params)) return undefined;
  if (name === NAVIGATION_SCREENS.createAdScreen)
    return String(params.editId) === String(adIdentity[0]) ? 'form' : undefined;
  if (name !== NAVIGATION_SCREENS.detailedScreen) return undefined;
  return keyOfPage(params) === openedAdKey(...adIdentity) ? 'page' : undefined;
}
