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

/** The app's own store as a signed-in user finds it, on the local back end. `refused` begins what it does not answer. */
export async function startOnBackend(username: string, refused?: string) {
  const start = new Date();
  const backend = makeBackend(start);
  const send = (path: string, body: object) =>
    backend.request(path, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
  const reply = await send('/site/api/v4/login', { username, password: 'demo1234' });
  const { token, user, expiry } = await reply.json();
  if (refused) await send('/dev/faults', { match: refused, status: 500 });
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

/** The form of an ad as its screen makes it, of a new ad or of one that the store holds. */
export function openForm(store: Store, params: CreateAdParams) {
  const state = store.getState();
  const { editId = '', zelNextCategory = '', isDraft = false } = params;
  const { itemDetail: editedAd } = SelfAdDetailSelector(state, editId, zelNextCategory, isDraft);
  const kind = adKindOf(params, editedAd);
  const ad = { ...kind, editedAd, permission: state.classifiedCreate.properties };
  const category = state.categoryData.categories.find(({ id }) => id === kind.categoryId);
  const facts = () => {
    const isCar = kind.zelNextCategory === 'vehicles';
    return factsOf(ad, AdOptionsListSelector(store.getState(), isCar, isProperty(kind.categoryId)).options, category);
  };
  const sections = sectionsOf(kind);
  const form = new Form(allFields(sections), facts(), store.dispatch);
  const { userInfo: user } = UserInfoSelector(state);
  const about = { kind, user, category: category && optionName(category), priceTypes: [] };
  const converter = converterOf(about, editedAd);
  form.fill(contactsOf(user, kind));
  if (converter.values) fillFrom(form, converter.values, besideFields);
  return { form, kind, editedAd, sections, converter, learn: () => form.know(facts()) };
}
