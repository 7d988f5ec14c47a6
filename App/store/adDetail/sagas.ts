import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { AdType } from '@/config/AdFormConstants';
import { ANALYTICS_EVENT_PARAM, ANALYTICS_NAVIGATION } from '@/config/AnalyticsConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { t } from '@/i18n/translate';
import { transformPropertiesPreviewDetail } from '@/services/adapters/propertyEdit';
import { RootNavigation } from '@/services/navigation';
import type { AdDetailRecord, MainSiteAdDetail } from '@/services/records/adDetails';
import { zelAnalytics } from '@/utils/analytics';
import { CustomError } from '@/utils/CustomError';
import { lookUpByKey } from '@/utils/ValueHelpers';
import { loadModelsOfMake, loadTrimsOfModel } from '../adOptions/sagas';
import { ZelAnalyticsActions } from '../analytics/slice';
import type { ApiClients } from '../apiClients';
import type { AdLoadParams, LoadedAd } from '../backEnds/adBackEnd';
import { getBackEndById } from '../backEnds/backEnds';
import { loadPropertyAsOwner } from '../backEnds/properties';
import { checkPropertiesPermission } from '../posting/permission';
import type { RootState } from '../RootReducers';
import { reportUnexpectedError } from '../reportError';
import { HTTP_NOT_FOUND, handleAdLoadFailure, type RequestedAd } from './handleAdLoadFailure';
import { loadRelatedAds } from './loadRelatedAds';
import { createAdKey, IAdDetailActions } from './slice';

interface LoadRequest extends RequestedAd {
  /** What the back end needs to know besides the id. */
  params?: AdLoadParams;
  /** Replaces the default error message if the ad no longer exists. */
  notFoundMessage?: string;
  /** Loads what the edit form needs before it can show the ad. */
  prepare?: (ad: AdDetailRecord) => SagaGenerator<void>;
}

function* loadAd(clients: ApiClients, request: LoadRequest) {
  const { id, backEnd, isDraft = false, params, prepare } = request;
  try {
    const loadedAd = yield* getBackEndById(backEnd).load(clients, id, { ...params, isDraft });
    if (!loadedAd) throw new CustomError(HTTP_NOT_FOUND, request.notFoundMessage ?? t('error:detailNotFound'));
    if (prepare) yield* prepare(loadedAd.ad);
    yield* put(IAdDetailActions.adItemsDetail(loadedAd.ad, createAdKey(id, backEnd, isDraft)));
    if (!isDraft && !params?.asOwner) yield* countViewAndLoadRelatedAds(clients, loadedAd);
  } catch (error) {
    yield* handleAdLoadFailure(request, error);
  }
}

/** Errors aren't shown, because the user can already see the ad. */
function* countViewAndLoadRelatedAds(clients: ApiClients, loadedAd: LoadedAd) {
  try {
    // The in-house analytics only count views of the main site's ads, whose `zelNextCategory` is empty.
    if (!loadedAd.ad.zelNextCategory) yield* countView(loadedAd.ad);
    yield* loadRelatedAds(clients, loadedAd);
  } catch (error) {
    reportUnexpectedError(error);
  }
}

type RequestAction<Name extends keyof typeof IAdDetailActions> = ReturnType<(typeof IAdDetailActions)[Name]>;

export function getItemsDetail(clients: ApiClients, { id, unpublished }: RequestAction<'sendAdDetailRequest'>) {
  return loadAd(clients, { id, params: { unpublished } });
}

export function getJobDetail(clients: ApiClients, { entity_id: id }: RequestAction<'sendJobDetailRequest'>) {
  const params = { type: AdType.JOB, category_id: CATEGORIES_IDS.Jobs };
  return loadAd(clients, { id, params, notFoundMessage: t('common:noDetail') });
}

export function getJobSeekerDetail(
  clients: ApiClients,
  { entity_id: id }: RequestAction<'sendJobSeekerDetailRequest'>,
) {
  return loadAd(clients, { id, params: { type: AdType.JOBSEEKER, category_id: CATEGORIES_IDS.JobSeeker } });
}

export function getDraftDetail(clients: ApiClients, { id, categoryId }: RequestAction<'sendDraftDetailRequest'>) {
  return loadAd(clients, { id, isDraft: true, params: { category_id: Number(categoryId) || undefined } });
}

/** Loads a car for its detail screen, or for its edit form if `isEditAd` is set. */
export function getCarsItemsDetail(clients: ApiClients, { id, isEditAd }: RequestAction<'sendZelNextDetailRequest'>) {
  return loadAd(clients, {
    id,
    backEnd: 'vehicles',
    params: { asOwner: isEditAd },
    prepare: isEditAd ? (car) => loadModelsAndTrims(clients, car) : undefined,
  });
}

/** Loads the models of the car's make and the trims of its model, which are options of the edit form. */
function* loadModelsAndTrims(clients: ApiClients, { details }: AdDetailRecord) {
  const getOptionId = (field: string) => details?.find((row) => row.field?.toLowerCase() === field)?.id;
  const makeId = getOptionId('vehiclemake');
  const modelId = getOptionId('vehiclemodel');
  if (!makeId) return;
  yield* loadModelsOfMake(clients, makeId);
  if (modelId) yield* loadTrimsOfModel(clients, makeId, modelId);
}

export function getPropertiesItemsDetail(clients: ApiClients, request: RequestAction<'sendPropertiesDetailRequest'>) {
  const { id, categoryId, propertyCategoryId, isPreviewDetail } = request;
  return loadAd(clients, {
    id,
    backEnd: 'properties',
    params: {
      category_id: Number(categoryId),
      propertyCategoryId: Number(propertyCategoryId),
      asOwner: isPreviewDetail,
    },
  });
}

/** Loads the user's own property for its edit form. */
export function* getPropertiesPreviewDetail(
  clients: ApiClients,
  { id, adUserId }: RequestAction<'sendPropertiesPreviewRequest'>,
) {
  try {
    const ad = yield* loadPropertyAsOwner(clients, id, adUserId);
    if (!ad) throw new CustomError(HTTP_NOT_FOUND, t('error:detailNotFound'));
    const propertyType = {
      category_id: ad.category?.id ?? '',
      purpose_id: ad.purpose?.id,
      property_type_id: ad.propertyType?.id,
    };
    const editedProperty = transformPropertiesPreviewDetail(ad);
    // The permission check also loads the option lists and agents of the edit form.
    yield* checkPropertiesPermission(clients, propertyType, {
      defaultAgentUid: ad.user?.id,
      rethrow: true,
      isEditing: true,
    });
    yield* put(IAdDetailActions.adItemsPreview(editedProperty));
  } catch (error) {
    yield* handleAdLoadFailure({ id, backEnd: 'properties', isForForm: true }, error);
    yield* put(IAdDetailActions.resetPreviewState());
  }
}

function* countView({ id, type = '', poster, user }: MainSiteAdDetail) {
  const userId = yield* select((state: RootState) => state.auth.auth?.uid);
  const route = yield* call(RootNavigation.getCurrentRoute);
  const ownerId = typeof poster === 'object' ? poster.uid : user?.uid;
  const screen = lookUpByKey(ANALYTICS_NAVIGATION, route?.name) ?? '';
  const event = zelAnalytics(
    ANALYTICS_EVENT_PARAM.VIEW,
    String(userId ?? ''),
    String(id),
    type,
    screen,
    String(ownerId ?? ''),
  );
  yield* put(ZelAnalyticsActions.zelAnalyticsRequest(event));
}
