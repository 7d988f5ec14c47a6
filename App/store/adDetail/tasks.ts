import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { AdType } from '@/config/AdFormConstants';
import { ANALYTICS_EVENT_PARAM, ANALYTICS_NAVIGATION } from '@/config/AnalyticsConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { t } from '@/i18n/translate';
import { transformPropertiesPreviewDetail } from '@/services/adapters/propertyEdit';
import { RootNavigation } from '@/services/navigation';
import type { AdDetailRecord, SiteAdDetail } from '@/services/records/adDetails';
import { zelAnalytics } from '@/utils/analytics';
import { CustomError } from '@/utils/CustomError';
import { lookUp } from '@/utils/ValueHelpers';
import { AdOptionsActions } from '../adOptions/slice';
import { getZelNextModelTrims } from '../adOptions/tasks';
import { ZelAnalyticsActions } from '../analytics/slice';
import type { KnownAd, Opened } from '../backEnds/adBackEnd';
import { backEndNamed } from '../backEnds/backEnds';
import { askOwnProperty } from '../backEnds/properties';
import type { Clients } from '../clients';
import { recordFailure } from '../failureMessage';
import { checkPropertiesPermission } from '../posting/permission';
import type { RootState } from '../RootReducers';
import { endFailedLoad, GONE } from './failedLoad';
import { loadRelated } from './relatedAds';
import { IAdDetailActions, openedAdKey } from './slice';

interface Steps {
  /** What the user reads of an ad that is gone. */
  missing?: string;
  /** What a form needs before it can show the ad. */
  prepare?: (ad: AdDetailRecord) => SagaGenerator<void>;
}

/** Opens one ad, and tells whoever waits for it how that ended. */
function* open(clients: Clients, which: Parameters<typeof openedAdKey>, known: KnownAd, steps: Steps = {}) {
  const [id, backEnd = '', isDraft = false] = which;
  try {
    const opened = yield* backEndNamed(backEnd).load(clients, id, { ...known, isDraft });
    if (!opened) throw new CustomError(GONE, steps.missing ?? t('error:detailNotFound'));
    if (steps.prepare) yield* steps.prepare(opened.ad);
    yield* put(IAdDetailActions.adItemsDetail(opened.ad, openedAdKey(...which)));
    if (!isDraft && !known.isOwn) yield* followUp(clients, opened);
  } catch (error) {
    yield* endFailedLoad(which, error);
  }
}

/** The ad is on screen already, so a failure here is not shown. */
function* followUp(clients: Clients, opened: Opened) {
  try {
    if (!opened.ad.zelNextCategory) yield* countView(opened.ad);
    yield* loadRelated(clients, opened);
  } catch (error) {
    recordFailure(error);
  }
}

type Asked<Name extends keyof typeof IAdDetailActions> = ReturnType<(typeof IAdDetailActions)[Name]>;

export const getItemsDetail = (clients: Clients, { id, unpublished }: Asked<'sendAdDetailRequest'>) =>
  open(clients, [id], { unpublished });

export const getJobDetail = (clients: Clients, { entity_id }: Asked<'sendJobDetailRequest'>) =>
  open(clients, [entity_id], { type: AdType.JOB, category_id: CATEGORIES_IDS.Jobs }, { missing: t('common:noDetail') });

export const getJobSeekerDetail = (clients: Clients, { entity_id }: Asked<'sendJobSeekerDetailRequest'>) =>
  open(clients, [entity_id], { type: AdType.JOBSEEKER, category_id: CATEGORIES_IDS.JobSeeker });

export const getDraftDetail = (clients: Clients, { id, categoryId }: Asked<'sendDraftDetailRequest'>) =>
  open(clients, [id, '', true], { category_id: Number(categoryId) || undefined });

export const getCarsItemsDetail = (clients: Clients, { id, isEditAd }: Asked<'sendZelNextDetailRequest'>) =>
  open(clients, [id, 'vehicles'], { isOwn: isEditAd }, isEditAd ? { prepare: (car) => loadLists(clients, car) } : {});

/** The lists from which the form's make, model and trim are chosen. */
function* loadLists(clients: Clients, { details }: AdDetailRecord) {
  const idIn = (field: string) => details?.find((row) => row.field?.toLowerCase() === field)?.id;
  const [make, model] = [idIn('vehiclemake'), idIn('vehiclemodel')];
  if (!make) return;
  const { getZelNextCarOptionsRequest } = AdOptionsActions;
  yield* getZelNextModelTrims(clients, getZelNextCarOptionsRequest(make));
  if (model) yield* getZelNextModelTrims(clients, getZelNextCarOptionsRequest(make, model));
}

export const getPropertiesItemsDetail = (clients: Clients, request: Asked<'sendPropertiesDetailRequest'>) => {
  const { id, categoryId, propertyCategoryId, isPreviewDetail } = request;
  const known = { category_id: Number(categoryId), propertyCategoryId: Number(propertyCategoryId) };
  return open(clients, [id, 'properties'], { ...known, isOwn: isPreviewDetail });
};

/** A property as its owner's edit form takes it. */
export function* getPropertiesPreviewDetail(clients: Clients, { id, adUserId }: Asked<'sendPropertiesPreviewRequest'>) {
  try {
    const ad = yield* askOwnProperty(clients, id, adUserId);
    if (!ad) throw new CustomError(GONE, t('error:detailNotFound'));
    const kind = {
      category_id: ad.category?.id ?? '',
      purpose_id: ad.purpose?.id,
      property_type_id: ad.propertyType?.id,
    };
    // The check brings the form's option lists and agents, too.
    const home = transformPropertiesPreviewDetail(ad);
    yield* checkPropertiesPermission(clients, kind, { defaultAgentUid: ad.user?.id, rethrow: true, isEditing: true });
    yield* put(IAdDetailActions.adItemsPreview(home));
  } catch (error) {
    yield* endFailedLoad([id, 'properties'], error);
    yield* put(IAdDetailActions.resetPreviewState());
  }
}

function* countView({ id, type = '', poster, user }: SiteAdDetail) {
  const me = yield* select((state: RootState) => state.auth.auth?.uid);
  const route = yield* call(RootNavigation.getCurrentRoute);
  const owner = typeof poster === 'object' ? poster.uid : user?.uid;
  const screen = lookUp(ANALYTICS_NAVIGATION, route?.name) ?? '';
  const view = zelAnalytics(
    ANALYTICS_EVENT_PARAM.VIEW,
    String(me ?? ''),
    String(id),
    type,
    screen,
    String(owner ?? ''),
  );
  yield* put(ZelAnalyticsActions.zelAnalyticsRequest(view));
}
