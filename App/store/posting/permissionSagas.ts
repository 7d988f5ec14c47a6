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

export function* checkClassifiedCreateStatus(
  clients: ApiClients,
  { categoryId, subcategoryId: path }: ReturnType<typeof ClassifiedCreateActions.checkStatusRequest>,
) {
  try {
    yield* getBackEndById(getBackEndOfCategory(categoryId, path)).checkPostingPermission(clients, categoryId, path);
  } catch (error) {
    const verificationStatus = error instanceof ServerCallError ? error.verification_status : undefined;
    yield* put(ClassifiedCreateActions.checkStatusFailed(reportErrorAndGetMessage(error), verificationStatus));
  }
}

/** Adds the missing phone numbers to the profile of an agent. */
export function* propertiesAgentUpdateContact(
  clients: ApiClients,
  { contactDetail, permission }: ReturnType<typeof PropertiesAgentActions.updateAgentContactRequest>,
): SagaGenerator<void> {
  try {
    // `showError` already tells the user about a failed request, so the `catch` block only reports it.
    const savedContact = yield* sendRequest(clients.properties.updatePropertiesAgentProfile, contactDetail, {
      showError: true,
    });
    const storedPermission = yield* select((state: RootState) => state.classifiedCreate.properties);
    const currentPermission = storedPermission ?? permission;
    if (currentPermission && !storedPermission) {
      // In the meantime, a failed permission check for another property type has cleared the stored permission. Restore
      // it.
      const { status_code, userType, subscription, agent } = currentPermission;
      yield* put(ClassifiedCreateActions.checkPropertiesStatusSuccess(status_code, userType, subscription, agent));
    }
    const { itemPreview } = yield* select((state: RootState) => state.itemsDetail);
    // If the user manages a company, the form reads the phone numbers from the list of its agents. Otherwise, it reads
    // them from the permission.
    const agents = currentPermission && (yield* loadCompanyAgents(clients, currentPermission, itemPreview?.user?.id));
    yield* put(
      agents
        ? AdOptionsActions.getPropertiesAgentSuccess(agents)
        : ClassifiedCreateActions.updatePropertiesAgentContact(
            savedContact?.contactMobile_1 || contactDetail.contactMobile_1,
            savedContact?.contactWhatsapp_1 || contactDetail.contactWhatsapp_1,
          ),
    );
  } catch (error) {
    reportUnexpectedError(error);
  }
  yield* put(PropertiesAgentActions.resetPropertiesAgent());
}
