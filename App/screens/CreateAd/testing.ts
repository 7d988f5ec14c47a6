import { vi } from 'vitest';
import { isProperty } from '@/config/PropertiesConstants';
import { adKindOf } from '@/forms/ads/adKind';
import { besideFields } from '@/forms/ads/tables';
import { Form } from '@/forms/Form';
import { fillFrom } from '@/forms/heldValues';
import { optionName } from '@/i18n/optionName';
import type { CreateAdParams } from '@/navigation/params';
import { SelfAdDetailSelector } from '@/store/adDetail/selectors';
import { AdOptionsListSelector } from '@/store/adOptions/selectors';
import { UserInfoSelector } from '@/store/auth/selectors';
import { signInBefore, startApp } from '@/store/harness';
import { StartupActions } from '@/store/startup/slice';
import { makeBackend } from '../../../dev/backend/backend';
import { contactsOf, factsOf } from './adFacts';
import { allFields, sectionsOf } from './adSections';
import { converterOf } from './kinds/converterOf';

/** Starts the app with the local back end and a signed-in user. Requests that start with `failingRequest` fail. */
export async function startOnBackend(username: string, failingRequest?: string) {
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
  await signInBefore(token, expiry, user);
  const { store } = await startApp({});
  vi.stubGlobal('fetch', (address: string, request: RequestInit) =>
    backend.request(address.replace('http://localhost:4000', ''), request),
  );
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(5000);
  return { store, start, wait: () => vi.advanceTimersByTimeAsync(100) };
}

type Store = Awaited<ReturnType<typeof startOnBackend>>['store'];

/** Creates the form of a new or edited ad as `useAdForm` does, but without rendering it. */
export function openForm(store: Store, params: CreateAdParams) {
  const state = store.getState();
  const { editId = '', zelNextCategory = '', isDraft = false } = params;
  const { itemDetail: editedAd } = SelfAdDetailSelector(state, editId, zelNextCategory, isDraft);
  const kind = adKindOf(params, editedAd);
  const ad = { ...kind, editedAd, permission: state.classifiedCreate.properties };
  const category = state.categoryData.categories.find(({ id }) => id === kind.categoryId);
  const getConfig = () => {
    const isCar = kind.zelNextCategory === 'vehicles';
    return factsOf(ad, AdOptionsListSelector(store.getState(), isCar, isProperty(kind.categoryId)).options, category);
  };
  const sections = sectionsOf(kind);
  const form = new Form(allFields(sections), getConfig(), store.dispatch);
  const { userInfo: user } = UserInfoSelector(state);
  const context = { kind, user, category: category && optionName(category), priceTypes: [] };
  const converter = converterOf(context, editedAd);
  form.fill(contactsOf(user, kind));
  if (converter.values) fillFrom(form, converter.values, besideFields);
  return { form, kind, editedAd, sections, converter, learn: () => form.know(getConfig()) };
}
