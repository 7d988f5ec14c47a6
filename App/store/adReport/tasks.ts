import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { FlashMessageType } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { callServer } from '@/services/callServer';
import type { Operation } from '@/services/endpoints';
import { somethingWentWrong } from '@/services/failures';
import type { Outcome } from '@/services/records/outcomes';
import { SharedApi } from '@/services/SharedApi';
import { getStore } from '@/services/storeHolder';
import { showErrorMessage, showFlashMessage } from '@/utils/flash';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { ReportAdPostActions } from './slice';

/** Offers are reported to the shared service, cars to their own back end, and properties to the main site. */
export function reportAdPost(
  { main, vehicles }: Clients,
  { data: { entity_id, zelNextCategory } }: ReturnType<typeof ReportAdPostActions.reportAdRequest>,
) {
  return send(function* () {
    if (zelNextCategory === 'vehicles') {
      // It says what came of it by the status of its answer alone.
      const res = yield* ask(vehicles.reportCarAd, { ad_id: entity_id });
      return { status: true, ...res };
    }
    if (zelNextCategory === 'rewards') {
      const request = SharedApi.endpoints.reportAd.initiate({ entity_id: Number(entity_id) });
      const { data } = yield* call(async () => getStore().dispatch(request));
      return data;
    }
    return yield* ask(main.onReportAdPost, { entity_id });
  });
}

export const reportUser = ({ main }: Clients, { data }: ReturnType<typeof ReportAdPostActions.reportUserRequest>) =>
  send(() => ask(main.reportUser, data));

export const blockUser = ({ main }: Clients, { data }: ReturnType<typeof ReportAdPostActions.blockUserRequest>) =>
  send(() => ask(main.blockUser, data));

function* ask(operation: Operation<Outcome>, params: object) {
  const { res } = yield* callServer(operation, params, false, true);
  return res;
}

/** Always ends with a word to the user. A task that a newer one cancels says nothing, and leaves it the busy flag. */
function* send(report: () => SagaGenerator<Outcome | undefined>) {
  let failure = somethingWentWrong();
  let reply: Outcome | undefined;
  try {
    reply = yield* report();
  } catch (error) {
    failure = failureMessage(error);
  }
  yield* put(ReportAdPostActions.resetReportAd());
  if (!reply?.status) return showErrorMessage(failure);
  showFlashMessage({ message: reply.message || t('common:operationSuccess'), alertType: FlashMessageType.SUCCESS });
}
