import { vi } from 'vitest';
import { isPropertyCategory } from '@/config/PropertiesConstants';
import { getAdIdAndCategory } from '@/forms/ads/adIdAndCategory';
import { addressAndImageFields } from '@/forms/ads/formSteps';
import { FormModel } from '@/forms/FormModel';
import { setInitialValues } from '@/forms/initialValues';
import { optionName } from '@/i18n/optionName';
import type { CreateAdParams } from '@/navigation/params';
import { SelfAdDetailSelector } from '@/store/adDetail/selectors';
import { AdOptionsListSelector } from '@/store/adOptions/selectors';
import { UserInfoSelector } from '@/store/auth/selectors';
import { StartupActions } from '@/store/startup/slice';
import { startTestApp, storeSession } from '@/store/testHarness';
import { makeBackend } from '../../../dev/backend/backend';
import { getAccountContactDetails, getAdFormConfig } from './adFormConfig';
import { getAdFormSections, getAllFields } from './adFormSections';
import { createFormToAdConverter } from './kinds/createFormToAdConverter';

/** Starts the app with the local back end and a signed-in user. Requests that start with `failingRequest` fail. */
export async function startAppOnLocalBackEnd(username: string, failingRequest?: string) {
  const start = new Date();
  const backend = makeBackend(start);
  const send = (path: string, body: object) =>
    backend.request(path, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
  const response = await send('/site/api/v4/login', { username, password: 'demo1234' });
  const { token, user, expiry } = await response.json();
  if (failingRequest) await send('/dev/faults', { match: failingRequest, status: 500 });
  await storeSession(token, expiry, user);
  const { store } = await startTestApp({});
  vi.stubGlobal('fetch', (address: string, request: RequestInit) =>
    backend.request(address.replace('http://localhost:4000', ''), request),
  );
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(5000);
  return { store, start, wait: () => vi.advanceTimersByTimeAsync(100) };
}

type Store = Awaited<ReturnType<typeof startAppOnLocalBackEnd>>['store'];

/** Creates the form of a new or edited ad as `useAdForm` does, but without rendering it. */
export function createTestAdForm(store: Store, params: CreateAdParams) {
  const state = store.getState();
  const { editId = '', zelNextCategory = '', isDraft = false } = params;
  const { itemDetail: editedAd } = SelfAdDetailSelector(state, editId, zelNextCategory, isDraft);
  const ad = {
    ...getAdIdAndCategory(params, editedAd),
    editedAd,
    permission: state.classifiedCreate.properties,
  };
  const category = state.categoryData.categories.find(({ id }) => id === ad.categoryId);
  const getConfig = () => {
    const isCar = ad.zelNextCategory === 'vehicles';
    const { options } = AdOptionsListSelector(store.getState(), isCar, isPropertyCategory(ad.categoryId));
    return getAdFormConfig(ad, options, category);
  };
  const sections = getAdFormSections(ad);
  const form = new FormModel(getAllFields(sections), getConfig(), store.dispatch);
  const { userInfo: user } = UserInfoSelector(state);
  const context = { ad, user, category: category && optionName(category), priceTypes: [] };
  const converter = createFormToAdConverter(context, editedAd);
  form.fill(getAccountContactDetails(user, ad));
  if (converter.values) setInitialValues(form, converter.values, addressAndImageFields);
  return { form, ad, editedAd, sections, converter, updateConfig: () => form.updateConfig(getConfig()) };
}
