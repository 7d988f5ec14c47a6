import { put, type SagaGenerator } from 'typed-redux-saga';
import { FlashMessageType } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { somethingWentWrong } from '@/services/failures';
import type { Outcome } from '@/services/records/outcomes';
import { showErrorMessage, showFlashMessage } from '@/utils/flash';
import { ask } from '../backEnds/ask';
import { backEndNamed } from '../backEnds/backEnds';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { ReportAdPostActions } from './slice';

export const reportAdPost = (
  clients: Clients,
  { data: { entity_id, zelNextCategory } }: ReturnType<typeof ReportAdPostActions.reportAdRequest>,
) => sendReport(() => backEndNamed(zelNextCategory).report(clients, entity_id));

export const reportUser = ({ main }: Clients, { data }: ReturnType<typeof ReportAdPostActions.reportUserRequest>) =>
  sendReport(() => ask(main.reportUser, data));

export const blockUser = ({ main }: Clients, { data }: ReturnType<typeof ReportAdPostActions.blockUserRequest>) =>
  sendReport(() => ask(main.blockUser, data));

/**
 * Shows the user whether the report succeeded. A report that is cancelled by a newer one shows nothing, and leaves the
 * loading state to the newer one.
 */
function* sendReport(callReportApi: () => SagaGenerator<Outcome>) {
  let errorMessage = somethingWentWrong();
  let response: Outcome | undefined;
  try {
    response = yield* callReportApi();
  } catch (error) {
    errorMessage = failureMessage(error);
  }
  yield* put(ReportAdPostActions.resetReportAd());
  if (!response?.status) return showErrorMessage(errorMessage);
  showFlashMessage({ message: response.message || t('common:operationSuccess'), alertType: FlashMessageType.SUCCESS });
}
