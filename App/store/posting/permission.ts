import { all, call, put, select } from 'typed-redux-saga';
import { PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import { sendRequest } from '@/services/callServer';
import type { PropertyPostingPermission } from '@/services/records/properties';
import type { StatusResponse } from '@/services/records/responses';
import type { Id } from '@/services/records/schema';
import { getPropertiesAgent, getPropertiesFilter } from '../adOptions/sagas';
import { AdOptionsActions } from '../adOptions/slice';
import type { ApiClients } from '../apiClients';
import { throwRequestRejected } from '../backEnds/requestFailures';
import type { RootState } from '../RootReducers';
import { reportErrorAndGetMessage } from '../reportError';
import { ClassifiedCreateActions } from './slice';

/**
 * Stores that the user may post an ad. If the back end has refused it, throws an error with the reason. Only the main
 * site sends a subscription status, so users of other back ends count as subscribed.
 */
export function* checkAndStorePermission(
  { status, message }: StatusResponse,
  subscriptionStatus: boolean | number | string = true,
) {
  if (!status) throwRequestRejected(message);
  yield* put(ClassifiedCreateActions.checkStatusSuccess(true, subscriptionStatus));
}

const CAN_POST_STATUS = 0;
/** The user may edit existing properties, but not post new ones. */
const CAN_EDIT_STATUS = 3;

interface PropertyCheckOptions {
  /** The agent who owns the ad that is being edited. */
  defaultAgentUid?: Id;
  /** Whether errors are also thrown, after they have been stored. */
  rethrow?: boolean;
  isEditing?: boolean;
}

/**
 * Checks whether the user may post this type of property, and loads the options and agents of its form. Nothing is
 * stored until all requests have succeeded, so that an open form never gets a partial update.
 */
export function* checkPropertiesPermission(
  clients: ApiClients,
  propertyType: Parameters<typeof getPropertiesFilter>[1],
  { defaultAgentUid, rethrow = false, isEditing = false }: PropertyCheckOptions = {},
) {
  try {
    const userId = yield* select((state: RootState) => state.auth.auth?.zelnext_user_id);
    const query = { userId, propType: propertyType.property_type_id };
    const permission = yield* sendRequest(clients.properties.canCreateAd, query);
    const { status_code, userType, subscription, agent } = permission;
    const isAccepted = status_code === CAN_POST_STATUS || (isEditing && status_code === CAN_EDIT_STATUS);
    if (!isAccepted) throwRequestRejected(permission.message);

    const { options, agents } = yield* all({
      options: getPropertiesFilter(clients, propertyType),
      agents: call(loadCompanyAgents, clients, permission, defaultAgentUid),
    });
    // The first two arguments, an order of filters and its category id, are only for searches.
    yield* put(AdOptionsActions.getPropertiesFiltersSuccess(undefined, undefined, options));
    if (agents) yield* put(AdOptionsActions.getPropertiesAgentSuccess(agents));
    yield* put(ClassifiedCreateActions.checkPropertiesStatusSuccess(status_code, userType, subscription, agent));
    // Only the main site sends a subscription status, so all users count as subscribed here.
    const canPost = true;
    const subscriptionStatus = true;
    yield* put(ClassifiedCreateActions.checkStatusSuccess(canPost, subscriptionStatus));
  } catch (error) {
    // The properties back end never asks users to verify their account.
    const verificationStatus = true;
    yield* put(ClassifiedCreateActions.checkStatusFailed(reportErrorAndGetMessage(error), verificationStatus));
    if (rethrow) throw error;
  }
}

/** Loads the agents in whose name the user can post. Returns undefined if the user doesn't manage a company. */
export function* loadCompanyAgents(
  clients: ApiClients,
  { userType, subscription }: PropertyPostingPermission,
  defaultAgentUid?: Id,
) {
  if (userType !== PROPERTIES_USER_TYPE.SUPER_USER || !subscription) return undefined;
  return yield* getPropertiesAgent(clients, subscription, defaultAgentUid);
}
