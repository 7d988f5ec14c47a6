import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { getBackEndOfCategory } from '@/config/BackEnds';
import { ServerCallError, sendRequest } from '@/services/callServer';
import { AdOptionsActions } from '../adOptions/slice';
import type { ApiClients } from '../apiClients';
import { getBackEndById } from '../backEnds/backEnds';
import type { RootState } from '../RootReducers';
import { reportErrorAndGetMessage, reportUnexpectedError } from '../reportError';
import { loadCompanyAgents } from './permission';
import { ClassifiedCreateActions, PropertiesAgentActions } from './slice';

/** Checks whether the user may post in a category. If so, `checkPostingPermission` stores the permission itself. */
export function* checkClassifiedCreateStatus(
  clients: ApiClients,
  { categoryId, subcategoryId: subCategoryPath }: ReturnType<typeof ClassifiedCreateActions.checkStatusRequest>,
) {
  try {
    const backEnd = getBackEndById(getBackEndOfCategory(categoryId, subCategoryPath));
    yield* backEnd.checkPostingPermission(clients, categoryId, subCategoryPath);
  } catch (error) {
    const verificationStatus = error instanceof ServerCallError ? error.verification_status : undefined;
    yield* put(ClassifiedCreateActions.checkStatusFailed(reportErrorAndGetMessage(error), verificationStatus));
  }
}

/** Adds the missing phone numbers to the profile of an agent. */
export function* propertiesAgentUpdateContact(
  clients: ApiClients,
  { contactDetail, permission: formPermission }: ReturnType<typeof PropertiesAgentActions.updateAgentContactRequest>,
): SagaGenerator<void> {
  try {
    // `showError` already tells the user about a failed request, so the `catch` block only reports it.
    const savedContact = yield* sendRequest(clients.properties.updatePropertiesAgentProfile, contactDetail, {
      showError: true,
    });
    const storedPermission = yield* select((state: RootState) => state.classifiedCreate.properties);
    const permission = storedPermission ?? formPermission;
    if (!storedPermission && formPermission) {
      // A failed check for another property type has cleared the permission. The form still needs it, so restore it.
      const { status_code, userType, subscription, agent } = formPermission;
      yield* put(ClassifiedCreateActions.checkPropertiesStatusSuccess(status_code, userType, subscription, agent));
    }
    const { itemPreview } = yield* select((state: RootState) => state.itemsDetail);
    // If the user manages a company, the form reads the phone numbers from the list of its agents. Otherwise, it reads
    // them from the permission.
    const agents = permission && (yield* loadCompanyAgents(clients, permission, itemPreview?.user?.id));
    if (agents) {
      yield* put(AdOptionsActions.getPropertiesAgentSuccess(agents));
    } else {
      const mobile = savedContact?.contactMobile_1 || contactDetail.contactMobile_1;
      const whatsapp = savedContact?.contactWhatsapp_1 || contactDetail.contactWhatsapp_1;
      yield* put(ClassifiedCreateActions.updatePropertiesAgentContact(mobile, whatsapp));
    }
  } catch (error) {
    reportUnexpectedError(error);
  }
  yield* put(PropertiesAgentActions.resetPropertiesAgent());
}
