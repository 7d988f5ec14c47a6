import { all, call, put, select } from 'typed-redux-saga';
import { PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import { callServer } from '@/services/callServer';
import type { Outcome } from '@/services/records/outcomes';
import type { PropertyPermission } from '@/services/records/properties';
import type { Id } from '@/services/records/readers';
import { AdOptionsActions } from '../adOptions/slice';
import { getPropertiesAgent, getPropertiesFilter } from '../adOptions/tasks';
import { refuse } from '../backEnds/ask';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import type { RootState } from '../RootReducers';
import { ClassifiedCreateActions } from './slice';

/** Stores that the user may post, or throws an error: only a true `status` counts as permission. */
export function* allow(response: Outcome, subscription: boolean | Id) {
  if (!response.status) refuse(response.message);
  yield* put(ClassifiedCreateActions.checkStatusSuccess(true, subscription));
}

const CAN_POST_STATUS = 0;
const CAN_EDIT_STATUS = 3;

interface PropertyCheckOptions {
  /** The agent who owns the ad that is being edited. */
  defaultAgentUid?: Id;
  rethrow?: boolean;
  isEditing?: boolean;
}

/**
 * Checks whether the user may post this type of property, and loads the options and agents of its form. Everything is
 * stored at the end, so that an open form never gets a partial update.
 */
export function* checkPropertiesPermission(
  clients: Clients,
  propertyType: Parameters<typeof getPropertiesFilter>[1],
  { defaultAgentUid, rethrow = false, isEditing = false }: PropertyCheckOptions = {},
) {
  try {
    const userId = yield* select((state: RootState) => state.auth.auth?.zelnext_user_id);
    const query = { userId, propType: propertyType.property_type_id };
    const { res } = yield* callServer(clients.properties.canCreateAd, query, false, true);
    const isAccepted = res.status_code === CAN_POST_STATUS || (isEditing && res.status_code === CAN_EDIT_STATUS);
    if (!isAccepted) refuse(res.message);

    const { options, agents } = yield* all({
      options: getPropertiesFilter(clients, propertyType),
      agents: call(agentsOf, clients, res, defaultAgentUid),
    });
    yield* put(AdOptionsActions.getPropertiesFiltersSuccess(undefined, undefined, options));
    if (agents) yield* put(AdOptionsActions.getPropertiesAgentSuccess(agents));
    const { status_code, userType, subscription, agent } = res;
    yield* put(
      ClassifiedCreateActions.checkPropertiesStatusSuccess(status_code, userType ?? undefined, subscription, agent),
    );
    yield* put(ClassifiedCreateActions.checkStatusSuccess(true, true));
  } catch (error) {
    yield* put(ClassifiedCreateActions.checkStatusFailed(failureMessage(error), true));
    if (rethrow) throw error;
  }
}

export function* agentsOf(clients: Clients, { userType, subscription }: PropertyPermission, defaultAgentUid?: Id) {
  if (userType !== PROPERTIES_USER_TYPE.SUPER_USER || !subscription) return undefined;
  return yield* getPropertiesAgent(clients, subscription, defaultAgentUid);
}
