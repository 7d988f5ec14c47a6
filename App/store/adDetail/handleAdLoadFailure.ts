import { put, type SagaGenerator, select } from 'typed-redux-saga';
import type { BackEndId } from '@/config/BackEnds';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { runAfterInteractions } from '@/platform/interactions';
import { RootNavigation } from '@/services/navigation';
import type { Id } from '@/services/records/schema';
import { isPlainObject } from '@/services/requestParams';
import { CustomError } from '@/utils/CustomError';
import { showErrorMessage } from '@/utils/flash';
import type { RootState } from '../RootReducers';
import { reportErrorAndGetMessage } from '../reportError';
import { getAdKeyFromRoute } from './adIdentity';
import { createAdKey, getAdKey, IAdDetailActions } from './slice';

export const HTTP_NOT_FOUND = 404;

/** Identifies a requested ad. The default back end is the main site, which is the only one with drafts. */
export interface RequestedAd {
  id: Id;
  backEnd?: BackEndId;
  isDraft?: boolean;
  /** Set for the request of a property's edit form. Other ads have one request for the form and the detail screen. */
  isForForm?: boolean;
}

/**
 * Shows the error message and closes the ad's detail screen or edit form, if it is focused. A detail screen stays open
 * if the store contains a cached copy of the ad. This copy is only removed if the ad no longer exists.
 */
export function* handleAdLoadFailure(request: RequestedAd, error: unknown): SagaGenerator<void> {
  const { id, backEnd = '', isDraft } = request;
  const adKey = createAdKey(id, backEnd, isDraft);
  const message = reportErrorAndGetMessage(error);
  const isNotFound = error instanceof CustomError && error.statusCode === HTTP_NOT_FOUND;
  if (isNotFound) yield* put(IAdDetailActions.removeRecentAd(id, backEnd, isDraft));
  yield* put(IAdDetailActions.adItemsDetailFailure(adKey));

  const screen = getFocusedAdScreen(request, adKey);
  if (!screen) return;
  showErrorMessage(message);
  const openedAds = yield* select((state: RootState) => state.itemsDetail.itemsDetail);
  const canStayOpen = screen === 'detail' && openedAds.some((ad) => getAdKey(ad) === adKey);
  if (canStayOpen) return;
  runAfterInteractions(() => {
    // The user may have closed the screen in the meantime.
    if (getFocusedAdScreen(request, adKey)) RootNavigation.goBack();
  });
}

/** Returns 'detail' or 'form' if the focused screen is the ad's detail screen, or the edit form that needs this request. */
function getFocusedAdScreen({ id, backEnd, isForForm = backEnd !== 'properties' }: RequestedAd, adKey: string) {
  const { name, params } = RootNavigation.getCurrentRoute() ?? {};
  if (!isPlainObject(params)) return undefined;
  if (isForForm && name === NAVIGATION_SCREENS.createAdScreen && String(params.editId) === String(id)) return 'form';
  if (name === NAVIGATION_SCREENS.detailedScreen && getAdKeyFromRoute(params) === adKey) return 'detail';
  return undefined;
}
