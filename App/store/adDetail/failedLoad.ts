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

/** The status with which a back end says that it has no such ad. */
export const GONE = 404;

type Which = Parameters<typeof openedAdKey>;

/**
 * An ad that is gone leaves the phone too; one that could not be reached stays there for the next time. The user hears
 * of it on the screen that asked, which closes unless it has an ad to show.
 */
export function* endFailedLoad(which: Which, error: unknown): SagaGenerator<void> {
  const message = failureMessage(error);
  const isGone = error instanceof CustomError && error.statusCode === GONE;
  if (isGone) yield* put(IAdDetailActions.removeRecentAd(which[0], which[1] ?? '', which[2]));
  yield* put(IAdDetailActions.adItemsDetailFailure(openedAdKey(...which)));

  const screen = waitingScreen(which);
  if (!screen) return;
  showErrorMessage(message);
  const opened = yield* select((state: RootState) => state.itemsDetail.itemsDetail);
  const stands = screen === 'page' && opened.some((ad) => keyOf(ad) === openedAdKey(...which));
  if (!stands) afterInteractions(() => waitingScreen(which) && RootNavigation.goBack());
}

/** The screen that the user looks at, if it waits for this ad: its page, or the form that edits it. */
function waitingScreen(which: Which) {
  const { name, params } = RootNavigation.getCurrentRoute() ?? {};
  if (!isRecord(params)) return undefined;
  if (name === NAVIGATION_SCREENS.createAdScreen)
    return String(params.editId) === String(which[0]) ? 'form' : undefined;
  if (name !== NAVIGATION_SCREENS.detailedScreen) return undefined;
  return keyOfPage(params) === openedAdKey(...which) ? 'page' : undefined;
}
