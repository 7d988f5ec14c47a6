import { expect, test } from 'vitest';
import { Form } from '@/components/formPages/Form';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { CreateAdParams } from '@/navigation/params';
import { isRecord } from '@/services/params';
import { removeHtmlTags } from '@/services/sharedHelpers';
import { formRequest } from '@/store/adDetail/requests';
import { SelfAdDetailSelector } from '@/store/adDetail/selectors';
import { AdOptionsListSelector } from '@/store/adOptions/selectors';
import { UserInfoSelector } from '@/store/auth/selectors';
import { AdPostingActions } from '@/store/posting/slice';
import { makeMarket } from '../../../dev/backend/market';
import { contactsOf, factsOf, isProperty } from './adFacts';
import { adKindOf } from './adKind';
import { allFields, sectionsOf } from './adSections';
import { collectValues } from './collectValues';
import { fillFrom } from './editedValues';
import { buildPostData } from './postData';
import { startOnBackend } from './testing';

const ofType: Partial<Record<string, number>> = { job: CATEGORIES_IDS.Jobs, jobseeker: CATEGORIES_IDS.JobSeeker };

/** The user's ads as their menus name them to the form. */
function adsOf(uid: number | undefined, start: Date): CreateAdParams[] {
  const { cars, homes, items } = makeMarket(start);
  const own = ({ ownerUid }: { ownerUid?: number }) => ownerUid === uid;
  return [
    ...cars.filter(own).map(({ adId }) => ({ editId: adId, zelNextCategory: 'vehicles' as const })),
    ...homes.filter(own).map(({ adId }) => ({ editId: adId, zelNextCategory: 'properties' as const })),
    ...items
      .filter(({ user_id }) => user_id === uid)
      .map(({ id, type, hidden }) => ({ editId: id, categoryId: ofType[type], isDraft: hidden.shelf === 'draft' })),
  ];
}

test('an ad that is opened and sent again stays as it is', async () => {
  const { store, wait, start } = await startOnBackend('demo');
  const { categories } = store.getState().categoryData;
  const { userInfo: user } = UserInfoSelector(store.getState());
  const ads = adsOf(Number(user?.uid), start);
  expect(ads.length).toBeGreaterThan(14);

  /** What the form makes of an ad that nobody changes. */
  const open = async (params: CreateAdParams) => {
    store.dispatch(formRequest(params));
    await wait();
    const { editId = '', zelNextCategory = '', isDraft = false } = params;
    const { itemDetail } = SelfAdDetailSelector(store.getState(), editId, zelNextCategory, isDraft);
    const editedAd = isRecord(itemDetail) ? itemDetail : {};
    const kind = adKindOf(params, editedAd);
    const ad = { ...kind, editedAd, permission: store.getState().classifiedCreate.properties };
    const { options } = AdOptionsListSelector(store.getState(), kind.zelNextCategory === 'vehicles', isProperty(kind));
    const category = categories.find(({ id }) => id === kind.categoryId);
    const form = new Form(allFields(sectionsOf(kind)), factsOf(ad, options, category), store.dispatch);
    form.fill(contactsOf(user, kind));
    fillFrom(form, editedAd, kind);
    form.check(form.fields);
    return {
      kind,
      form,
      editedAd,
      payload: buildPostData(collectValues(form, kind, editedAd, user), kind, categories),
    };
  };
  const warranties = new Set<unknown>();
  for (const params of ads) {
    const { kind, form, editedAd, payload } = await open(params);
    const changes = Object.keys(payload).filter((name) => /^(add|remove)[A-Z]/.test(name));
    expect({ params, wrong: form.errors, changes }).toEqual({ params, wrong: {}, changes: [] });
    // A text that the ad and the request call alike is the same in both.
    const before = new Map<string, unknown>(Object.entries(editedAd));
    const others = Object.entries(payload).filter(([name, value]) => {
      const was = before.get(name);
      if (typeof value !== 'string' || !['string', 'number'].includes(typeof was)) return false;
      return !String(was).includes(value) && removeHtmlTags(String(was)) !== value;
    });
    expect(others).toEqual([]);
    warranties.add(payload.warrantyExpireDate);

    store.dispatch(AdPostingActions.uploadAdFiles(payload, 'Form', kind.zelNextCategory, kind.categoryId ?? ''));
    await wait();
    expect(store.getState().adPosting).toMatchObject({ error: '', isPosted: true });
    if (!params.isDraft) expect((await open(params)).payload).toEqual(payload);
  }
  // One has run out, and cannot be chosen any more.
  expect([...warranties]).toContain(`${start.getFullYear() - 2}-03`);
});
