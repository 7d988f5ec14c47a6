import { expect, test } from 'vitest';
import { IFieldTypes } from '@/config/AdFormConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { besideFields } from '@/forms/ads/tables';
import { isShown } from '@/forms/Form';
import type { CreateAdParams } from '@/navigation/params';
import { pageOf } from '@/screens/Detail/kinds/pageOf';
import { transformPropertiesDetailAd } from '@/services/adapters/propertyDetail';
import { removeHtmlTags } from '@/services/sharedHelpers';
import { formRequest } from '@/store/adDetail/requests';
import { UserInfoSelector } from '@/store/auth/selectors';
import { AdPostingActions } from '@/store/posting/slice';
import { makeMarket } from '../../../dev/backend/market';
import { openForm, startOnBackend } from './testing';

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

/** The user's ads, each as its form opens it. */
async function startWithAds(refused?: string) {
  const app = await startOnBackend('demo', refused);
  const { store, wait, start } = app;
  const open = async (params: CreateAdParams) => {
    store.dispatch(formRequest(params));
    await wait();
    const { converter, ...opened } = openForm(store, params);
    return {
      ...opened,
      payload: () => new Map<string, unknown>(Object.entries(converter.payloadOf(opened.form))),
      preview: () => converter.previewOf(opened.form),
    };
  };
  const ads = adsOf(Number(UserInfoSelector(store.getState()).userInfo?.uid), start);
  expect(ads.length).toBeGreaterThan(14);
  return { ...app, ads, open };
}

const isText = (value: unknown) => typeof value === 'string' || typeof value === 'number';

/** What an ad does not say in the same way once it is sent again. */
const MOVING = /^(user|actions|details|warrantyExpireDate|publishDate|modifiedDate|updatedAt|updated_time)$/;

test('an ad that is opened and sent again stays as it is', async () => {
  const { store, wait, start, ads, open } = await startWithAds();
  const warranties = new Set<unknown>();
  for (const params of ads) {
    const { kind, form, editedAd = {}, payload } = await open(params);
    expect(form.changes).toEqual({});
    const sent = payload();
    form.check(form.fields);
    const changes = [...sent.keys()].filter((name) => /^(add|remove)[A-Z]/.test(name));
    expect({ params, wrong: form.errors, changes }).toEqual({ params, wrong: {}, changes: [] });
    // A text that the ad and the request call alike is the same in both.
    const before = new Map<string, unknown>(Object.entries(editedAd));
    const others = [...sent].filter(([name, value]) => {
      const was = before.get(name);
      if (typeof value !== 'string' || !isText(was)) return false;
      return !String(was).includes(value) && removeHtmlTags(String(was)) !== value;
    });
    expect(others).toEqual([]);
    const said = [...form.fields, ...besideFields].filter(({ name }) => isText(before.get(name)));
    expect(said.filter(({ name }) => !sent.has(name))).toEqual([]);
    warranties.add(sent.get('warrantyExpireDate'));

    const ad = Object.fromEntries(sent);
    store.dispatch(AdPostingActions.uploadAdFiles(ad, 'Form', kind.zelNextCategory, kind.categoryId ?? ''));
    await wait();
    expect(store.getState().adPosting).toMatchObject({ error: '', isPosted: true });
    if (params.isDraft) continue;
    const again = await open(params);
    expect(again.payload()).toEqual(sent);
    // What was read for another field, or not at all, shows in the ad. The local back end keeps jobs less exactly.
    const written = [...before].filter(([name]) => !MOVING.test(name));
    if (!params.categoryId) expect(again.editedAd).toMatchObject(Object.fromEntries(written));
  }
  // One has run out, and cannot be chosen any more.
  expect([...warranties]).toContain(`${start.getFullYear() - 2}-03`);
});

test('an ad says itself what it is: its form does not wait for the categories', async () => {
  // Their name is for analytics alone.
  const facts = (sent: Map<string, unknown>) =>
    Object.fromEntries([...sent].filter(([name]) => name !== 'categoryName'));
  const inTime = await startWithAds();
  const sent = [];
  for (const params of inTime.ads) sent.push(facts((await inTime.open(params)).payload()));
  const late = await startWithAds('GET /shared/category-count');
  expect(late.store.getState().categoryData.categories).toEqual([]);
  for (const [index, params] of late.ads.entries())
    expect(facts((await late.open(params)).payload())).toEqual(sent[index]);
});

test('whatever is ticked or taken back is sent', async () => {
  const { ads, open } = await startWithAds();
  const tried = new Set<string>();
  for (const params of ads) {
    const { form, editedAd, payload } = await open(params);
    const own = form.fields.filter((field) => field.type === IFieldTypes.CHECKBOX && isShown(field, form.state));
    const names = own.map(({ name }) => name);
    if (editedAd?.zelNextCategory === 'properties') names.push('approximateLocation');
    for (const name of names)
      for (const value of [true, false]) {
        form.change(name, value);
        expect([name, payload().get(name)]).toEqual([name, value]);
        tried.add(name);
      }
  }
  expect([...tried]).toEqual(expect.arrayContaining(['underWarranty', 'isComputerChecked', 'approximateLocation']));
});

test('what leaves a list is sent by the ids that the ad has', async () => {
  const { ads, open } = await startWithAds();
  for (const params of ads) {
    const { form, editedAd, payload } = await open(params);
    if (!editedAd?.zelNextCategory) continue;
    form.fill({ carFeatures: undefined, features: undefined });
    const had = editedAd.zelNextCategory === 'properties' ? editedAd.features : editedAd.featureArray;
    const removed = payload().get('removeCarFeatures') ?? payload().get('removeFeatures');
    expect(removed ?? []).toEqual((had ?? []).map(({ id }) => id));
  }
});

test('what the owner of a home does not see stays so', async () => {
  const { ads, open } = await startWithAds();
  const references = new Set<string>();
  for (const params of ads) {
    const { form, editedAd, payload } = await open(params);
    if (editedAd?.zelNextCategory !== 'properties') continue;
    form.clear(form.fields);
    expect(payload().get('referenceNumber') ?? undefined).toBe(editedAd.referenceNumber);
    references.add(editedAd.referenceNumber ?? '');
  }
  expect(references.size).toBeGreaterThan(1);
});

const viewing = { uid: '', isOwn: true, isPreview: true, mayReadCVs: true };
const rowsOf = (ad: Parameters<typeof pageOf>[0]) =>
  pageOf(ad, viewing).sections.flatMap((section) => (section.part === 'rows' ? section.rows : []));

test('an ad that nobody has changed is previewed with all details of its page', async () => {
  const { ads, open } = await startWithAds();
  const wrong: string[] = [];
  for (const params of ads) {
    const { form, editedAd, preview } = await open(params);
    if (!editedAd) throw new Error(`The ad ${params.editId} did not open`);
    const page = editedAd.zelNextCategory === 'properties' ? transformPropertiesDetailAd(editedAd) : editedAd;
    const left = rowsOf(page);
    for (const { label = '', value } of rowsOf(preview())) {
      const at = left.findIndex((row) => String(row.value) === String(value));
      // A field's own name is no label.
      if (at < 0 || form.fields.some(({ name }) => name === label)) wrong.push(`${params.editId} ${label}: ${value}`);
      else left.splice(at, 1);
    }
    // Forms ask for less than an ad may tell, but for all that a car or an ad for work does.
    const isAsked = ({ field = '' }) => form.fields.some(({ name }) => name.startsWith(field));
    const asksForAll = params.zelNextCategory === 'vehicles' || Boolean(params.categoryId);
    for (const row of left) if (asksForAll || isAsked(row)) wrong.push(`${params.editId} lacks ${row.label}`);
  }
  expect(wrong).toEqual([]);
});
