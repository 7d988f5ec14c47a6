import { put, type SagaGenerator } from 'typed-redux-saga';
import { FlashMessageType } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { sendRequest } from '@/services/callServer';
import { somethingWentWrong } from '@/services/failures';
import type { StatusResponse } from '@/services/records/responses';
import { showErrorMessage, showFlashMessage } from '@/utils/flash';
import type { ApiClients } from '../apiClients';
import { getBackEndById } from '../backEnds/backEnds';
import { reportErrorAndGetMessage } from '../reportError';
import { ReportAdPostActions } from './slice';

export function reportAdPost(
  clients: ApiClients,
  { data: { entity_id: adId, zelNextCategory: backEndId } }: ReturnType<typeof ReportAdPostActions.reportAdRequest>,
) {
  return sendReport(() => getBackEndById(backEndId).report(clients, adId));
}

export function reportUser({ main }: ApiClients, { data }: ReturnType<typeof ReportAdPostActions.reportUserRequest>) {
  return sendReport(() => sendRequest(main.reportUser, data));
}

export function blockUser({ main }: ApiClients, { data }: ReturnType<typeof ReportAdPostActions.blockUserRequest>) {
  return sendReport(() => sendRequest(main.blockUser, data));
}

/**
 * Sends a report and shows the user whether it succeeded. A newer report cancels this saga, so only the result of the
 * newest report is shown.
 */
function* sendReport(callReportApi: () => SagaGenerator<StatusResponse>) {
  let errorMessage = somethingWentWrong();
  let response: StatusResponse | undefined;
  try {
    response = yield* callReportApi();
  } catch (error) {
    errorMessage = reportErrorAndGetMessage(error);
  }
  yield* put(ReportAdPostActions.resetReportAd());
  if (!response?.status) return showErrorMessage(errorMessage);
  showFlashMessage({ message: response.message || t('common:operationSuccess'), alertType: FlashMessageType.SUCCESS });
}
