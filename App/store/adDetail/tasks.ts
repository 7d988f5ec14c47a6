import { all, call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { ANALYTICS_EVENT_PARAM, ANALYTICS_NAVIGATION } from '@/config/AnalyticsConstants';
import { t } from '@/i18n/translate';
import { transformPropertiesDetailAd } from '@/services/adapters/propertyDetail';
import { transformPropertiesPreviewDetail } from '@/services/adapters/propertyEdit';
import { transformSiteDetail } from '@/services/adapters/siteDetail';
import { transformCarDetailAd } from '@/services/adapters/vehicles';
import { callServer } from '@/services/callServer';
import type { Operation } from '@/services/endpoints';
import { RootNavigation } from '@/services/navigation';
import type { SiteAdDetail } from '@/services/records/adDetails';
import type { PropertyAd } from '@/services/records/properties';
import type { Id } from '@/services/records/readers';
import type { SiteAdPage } from '@/services/records/siteAds';
import { zelAnalytics } from '@/utils/analytics';
import { CustomError } from '@/utils/CustomError';
import { lookUp } from '@/utils/ValueHelpers';
import { AdOptionsActions } from '../adOptions/slice';
import { getZelNextModelTrims } from '../adOptions/tasks';
import { ZelAnalyticsActions } from '../analytics/slice';
import type { Clients } from '../clients';
import { recordFailure } from '../failureMessage';
import { checkPropertiesPermission } from '../posting/permissionTasks';
import type { RootState } from '../RootReducers';
import { endFailedLoad, GONE } from './failedLoad';
import { loadRelatedCars, loadRelatedProperties } from './relatedAds';
import { IAdDetailActions, openedAdKey } from './slice';

const isGone = (message = t('error:detailNotFound')) => new CustomError(GONE, message);

/** Loads one ad, and tells whoever waits for it how that ended. */
function* load(which: Parameters<typeof openedAdKey>, steps: () => SagaGenerator<void>) {
  try {
    yield* steps();
  } catch (error) {
    yield* endFailedLoad(which, error);
  }
}

type SiteRequest = { ask: Operation<SiteAdPage>; params: object; missing?: string; isDraft?: boolean };

function* askSite({ ask, params, missing, isDraft }: SiteRequest): SagaGenerator<SiteAdDetail> {
  const { res } = yield* callServer(ask, params, false, true);
  const ad = transformSiteDetail(res, isDraft);
  if (!ad) throw isGone(missing);
  return ad;
}

/** Ads of the main site are stored, and then counted as seen. */
const loadSiteAd = (id: Id, request: SiteRequest) =>
  load([id], function* () {
    const ad = yield* askSite(request);
    yield* put(IAdDetailActions.adItemsDetail(ad, openedAdKey(id)));
    try {
      yield* countView(ad);
    } catch (error) {
      recordFailure(error);
    }
  });

export const getItemsDetail = (
  { main }: Clients,
  { id, unpublished }: ReturnType<typeof IAdDetailActions.sendAdDetailRequest>,
) => loadSiteAd(id, { ask: main.getItemsDetail, params: unpublished ? { id, unpublished } : { id } });

export const getJobDetail = (
  { main }: Clients,
  { entity_id }: ReturnType<typeof IAdDetailActions.sendJobDetailRequest>,
) => loadSiteAd(entity_id, { ask: main.getJobItemsDetail, params: { entity_id }, missing: t('common:noDetail') });

export const getJobSeekerDetail = (
  { main }: Clients,
  { entity_id }: ReturnType<typeof IAdDetailActions.sendJobSeekerDetailRequest>,
) => loadSiteAd(entity_id, { ask: main.getJobSeekerDetail, params: { entity_id } });

export const getDraftDetail = ({ main }: Clients, { id }: ReturnType<typeof IAdDetailActions.sendDraftDetailRequest>) =>
  load([id, '', true], function* () {
    const ad = yield* askSite({ ask: main.getDraftDetail, params: { id }, isDraft: true });
    yield* put(IAdDetailActions.adItemsDetail(ad, openedAdKey(id, '', true)));
  });

export const getCarsItemsDetail = (
  clients: Clients,
  { id, isEditAd }: ReturnType<typeof IAdDetailActions.sendZelNextDetailRequest>,
) =>
  load([id, 'vehicles'], function* () {
    const { res } = yield* callServer(clients.vehicles.getCarDetail, { id }, false, true);
    if (!res) throw isGone();
    const car = transformCarDetailAd(res);
    const idIn = (field: string) => car.details?.find((row) => row.field?.toLowerCase() === field)?.id;
    const [make, model] = [idIn('vehiclemake'), idIn('vehiclemodel')];
    if (isEditAd && make) {
      // The lists from which the form's make, model and trim are chosen.
      const { getZelNextCarOptionsRequest } = AdOptionsActions;
      yield* getZelNextModelTrims(clients, getZelNextCarOptionsRequest(make));
      if (model) yield* getZelNextModelTrims(clients, getZelNextCarOptionsRequest(make, model));
    }
    yield* put(IAdDetailActions.adItemsDetail(car, openedAdKey(id, 'vehicles')));
    if (!isEditAd) yield* loadRelatedCars(clients, res.adId, res.vehicleMake?.makeId);
  });

export const getPropertiesItemsDetail = (
  clients: Clients,
  request: ReturnType<typeof IAdDetailActions.sendPropertiesDetailRequest>,
) =>
  load([request.id, 'properties'], function* () {
    const { id, categoryId, propertyCategoryId, isPreviewDetail } = request;
    const ad = isPreviewDetail
      ? yield* askOwnProperty(clients, id)
      : yield* askProperty(clients.properties.getPropertiesDetail, { id, categoryId: propertyCategoryId });
    const property = transformPropertiesDetailAd(ad, Number(categoryId), ad.category?.id ?? Number(propertyCategoryId));
    yield* put(IAdDetailActions.adItemsDetail(property, openedAdKey(id, 'properties')));
    if (!isPreviewDetail) yield* loadRelatedProperties(clients, ad, property);
  });

/** A property as its owner's edit form takes it. */
export function* getPropertiesPreviewDetail(
  clients: Clients,
  { id, adUserId }: ReturnType<typeof IAdDetailActions.sendPropertiesPreviewRequest>,
) {
  try {
    const ad = yield* askOwnProperty(clients, id, adUserId);
    const kind = {
      category_id: ad.category?.id ?? '',
      purpose_id: ad.purpose?.id,
      property_type_id: ad.propertyType?.id,
    };
    // The check brings the form's option lists and agents, too.
    const { values } = yield* all({
      values: transformPropertiesPreviewDetail(ad),
      mayEdit: checkPropertiesPermission(clients, kind, {
        defaultAgentUid: ad.user?.id,
        rethrow: true,
        isEditing: true,
      }),
    });
    yield* put(IAdDetailActions.adItemsPreview(values));
  } catch (error) {
    yield* endFailedLoad([id, 'properties'], error);
    yield* put(IAdDetailActions.resetPreviewState());
  }
}

/** An agent's property is asked for under the agent's id, by whoever works on it for the company. */
function* askOwnProperty({ properties }: Clients, id: Id, adUserId?: Id) {
  const me = yield* select((state: RootState) => state.auth.auth?.zelnext_user_id);
  return yield* askProperty(properties.getPropertiesPreviewDetail, { id: Number(id), userId: adUserId || me });
}

function* askProperty(ask: Operation<PropertyAd | null>, params: object) {
  const { res } = yield* callServer(ask, params, false, true);
  if (!res) throw isGone();
  return res;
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
