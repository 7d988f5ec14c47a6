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
) => send(() => backEndNamed(zelNextCategory).report(clients, entity_id));

export const reportUser = ({ main }: Clients, { data }: ReturnType<typeof ReportAdPostActions.reportUserRequest>) =>
  send(() => ask(main.reportUser, data));

export const blockUser = ({ main }: Clients, { data }: ReturnType<typeof ReportAdPostActions.blockUserRequest>) =>
  send(() => ask(main.blockUser, data));

/** Always ends with a word to the user. A task that a newer one cancels says nothing, and leaves it the busy flag. */
function* send(report: () => SagaGenerator<Outcome>) {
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
