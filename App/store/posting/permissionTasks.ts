import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { backEndOfCategory } from '@/config/BackEnds';
import { callServer, ServerCallError } from '@/services/callServer';
import { AdOptionsActions } from '../adOptions/slice';
import { backEndNamed } from '../backEnds/backEnds';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import type { RootState } from '../RootReducers';
import { agentsOf } from './permission';
import { ClassifiedCreateActions, PropertiesAgentActions } from './slice';

/** Asks the back end of a category whether the user may post there. */
export function* checkClassifiedCreateStatus(
  clients: Clients,
  { categoryId, subcategoryId: path }: ReturnType<typeof ClassifiedCreateActions.checkStatusRequest>,
) {
  try {
    yield* backEndNamed(backEndOfCategory(categoryId, path)).mayPost(clients, categoryId, path);
  } catch (error) {
    const verification = error instanceof ServerCallError ? error.verification_status : undefined;
    yield* put(ClassifiedCreateActions.checkStatusFailed(failureMessage(error), verification));
  }
}

/** Adds to an agent's profile the numbers that it lacks. */
export function* propertiesAgentUpdateContact(
  clients: Clients,
  { contactDetail, permission }: ReturnType<typeof PropertiesAgentActions.updateAgentContactRequest>,
): SagaGenerator<void> {
  try {
    const { res } = yield* callServer(clients.properties.updatePropertiesAgentProfile, contactDetail, true);
    const known = yield* select((state: RootState) => state.classifiedCreate.properties);
    const properties = known ?? permission;
    if (properties && !known) {
      // Another type was refused meanwhile, and that has emptied the store.
      const { status_code, userType, subscription, agent } = properties;
      yield* put(ClassifiedCreateActions.checkPropertiesStatusSuccess(status_code, userType, subscription, agent));
    }
    const { itemPreview } = yield* select((state: RootState) => state.itemsDetail);
    const agents = properties && (yield* agentsOf(clients, properties, itemPreview?.user?.id));
    yield* put(
      agents
        ? AdOptionsActions.getPropertiesAgentSuccess(agents)
        : ClassifiedCreateActions.updatePropertiesAgentContact(
            res?.contactMobile_1 || contactDetail.contactMobile_1,
            res?.contactWhatsapp_1 || contactDetail.contactWhatsapp_1,
          ),
    );
  } catch (error) {
    failureMessage(error);
  }
  yield* put(PropertiesAgentActions.resetPropertiesAgent());
}
