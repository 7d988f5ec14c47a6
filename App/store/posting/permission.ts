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

/** An answer that does not say yes is a refusal, whatever else it holds. */
export function* allow(reply: Outcome, subscription: boolean | Id) {
  if (!reply.status) refuse(reply.message);
  yield* put(ClassifiedCreateActions.checkStatusSuccess(true, subscription));
}

const MAY_POST = 0;
const MAY_EDIT = 3;

interface PropertyCheck {
  /** Whose ad it is, where an agent's is opened. */
  defaultAgentUid?: Id;
  /** Hands a refusal on to the caller as well. */
  rethrow?: boolean;
  isEditing?: boolean;
}

/** Whether and as whom the user may post a type of property. The form that is open changes only once all is known. */
export function* checkPropertiesPermission(
  clients: Clients,
  kind: Parameters<typeof getPropertiesFilter>[1],
  { defaultAgentUid, rethrow = false, isEditing = false }: PropertyCheck = {},
) {
  try {
    const userId = yield* select((state: RootState) => state.auth.auth?.zelnext_user_id);
    const query = { userId, propType: kind.property_type_id };
    const { res } = yield* callServer(clients.properties.canCreateAd, query, false, true);
    const isAccepted = res.status_code === MAY_POST || (isEditing && res.status_code === MAY_EDIT);
    if (!isAccepted) refuse(res.message);

    const { options, agents } = yield* all({
      options: getPropertiesFilter(clients, kind),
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

/** Who posts for a company chooses among its agents. */
export function* agentsOf(clients: Clients, { userType, subscription }: PropertyPermission, defaultAgentUid?: Id) {
  if (userType !== PROPERTIES_USER_TYPE.SUPER_USER || !subscription) return undefined;
  return yield* getPropertiesAgent(clients, subscription, defaultAgentUid);
}
