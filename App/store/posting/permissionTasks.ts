import { all, call, delay, put, type SagaGenerator, select } from 'typed-redux-saga';
import { backEndOfCategory } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import { getZelNPropertyPurposeId } from '@/services/adapters/propertyOptions';
import { callServer, ServerCallError } from '@/services/callServer';
import { somethingWentWrong } from '@/services/failures';
import type { PropertyPermission } from '@/services/records/properties';
import type { Id } from '@/services/records/readers';
import { CustomError } from '@/utils/CustomError';
import { AdOptionsActions } from '../adOptions/slice';
import { getPropertiesAgent, getPropertiesFilter } from '../adOptions/tasks';
import { topCategory } from '../categories/arguments';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import type { RootState } from '../RootReducers';
import { ClassifiedCreateActions, PropertiesAgentActions } from './slice';

/** Asks the back end of a category whether the user may post there. A property's form finds its options loaded. */
export function* checkClassifiedCreateStatus(
  clients: Clients,
  { categoryId, subcategoryId: path }: ReturnType<typeof ClassifiedCreateActions.checkStatusRequest>,
) {
  const backEnd = backEndOfCategory(categoryId, path);
  if (backEnd === 'properties') {
    const [category_id = '', property_type_id = ''] = path;
    const purpose_id = yield* getZelNPropertyPurposeId(Number(categoryId), Number(category_id));
    yield* checkPropertiesPermission(clients, { category_id, purpose_id, property_type_id });
    return;
  }
  try {
    if (backEnd === 'vehicles') {
      const { res } = yield* callServer(clients.vehicles.canCreateAd, undefined, false, true);
      yield* allow(res, true);
      return;
    }
    const { isDrupal8 } = (yield* select(topCategory, Number(categoryId))) ?? {};
    const form = { subcategoryId: path.at(-1), ...(isDrupal8 === 1 && { is_drupal8: isDrupal8 }) };
    const { res } = yield* callServer(siteCheck(clients, Number(categoryId)), form, false, true);
    yield* allow(res, res?.subscription_status ?? false);
  } catch (error) {
    const verification = error instanceof ServerCallError ? error.verification_status : undefined;
    yield* put(ClassifiedCreateActions.checkStatusFailed(failureMessage(error), verification));
  }
}

function siteCheck({ main }: Clients, category: number) {
  if (category === CATEGORIES_IDS.Jobs) return main.checkJobCreationPermission;
  return category === CATEGORIES_IDS.JobSeeker ? main.checkJobseekerCreationPermission : main.checkAdCreationPermission;
}

/** An answer that does not say yes is a refusal, whatever else it holds. */
function* allow(reply: { status?: unknown } | undefined, subscription: boolean | Id) {
  if (!reply?.status) throw new CustomError(0, somethingWentWrong());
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
    const isAccepted = res?.status_code === MAY_POST || (isEditing && res?.status_code === MAY_EDIT);
    if (!res || !isAccepted) throw new CustomError(0, res?.message || somethingWentWrong());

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
function* agentsOf(clients: Clients, { userType, subscription }: PropertyPermission, defaultAgentUid?: Id) {
  if (userType !== PROPERTIES_USER_TYPE.SUPER_USER || !subscription) return undefined;
  return yield* getPropertiesAgent(clients, subscription, defaultAgentUid);
}

/** The form takes new numbers as its own; only then it may be sent (ms). */
const SETTLES = 1000;

/** Adds to an agent's profile the numbers that it lacks. */
export function* propertiesAgentUpdateContact(
  clients: Clients,
  { contactDetail }: ReturnType<typeof PropertiesAgentActions.updateAgentContactRequest>,
): SagaGenerator<void> {
  try {
    const { res } = yield* callServer(clients.properties.updatePropertiesAgentProfile, contactDetail, true);
    const { properties } = yield* select((state: RootState) => state.classifiedCreate);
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
    yield* delay(SETTLES);
  } catch (error) {
    failureMessage(error);
  }
  yield* put(PropertiesAgentActions.resetPropertiesAgent());
}
