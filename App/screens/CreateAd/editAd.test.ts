import { expect, test } from 'vitest';
import { IFieldTypes } from '@/config/AdFormConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { addressAndImageFields } from '@/forms/ads/formSteps';
import { isFieldVisible } from '@/forms/FormModel';
import type { CreateAdParams } from '@/navigation/params';
import { toAdPageModel } from '@/screens/Detail/pageModels/toAdPageModel';
import { transformPropertiesDetailAd } from '@/services/adapters/propertyDetail';
import { removeHtmlTags } from '@/services/sharedHelpers';
import { createLoadEditableAdAction } from '@/store/adDetail/loadAdActions';
import { UserInfoSelector } from '@/store/auth/selectors';
import { AdPostingActions } from '@/store/posting/slice';
import { makeMarket } from '../../../dev/backend/market';
import { createTestAdForm, startAppOnLocalBackEnd } from './testing';

const ofType: Partial<Record<string, number>> = { job: CATEGORIES_IDS.Jobs, jobseeker: CATEGORIES_IDS.JobSeeker };

/** The user's ads, as route parameters that open them in the form. */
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

async function startWithAds(refused?: string) {
  const app = await startAppOnLocalBackEnd('demo', refused);
  const { store, wait, start } = app;
  const open = async (params: CreateAdParams) => {
    store.dispatch(createLoadEditableAdAction(params));
    await wait();
    const { converter, ...opened } = createTestAdForm(store, params);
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

/** Fields that may change when an ad is sent again unchanged. */
const MOVING = /^(user|actions|details|warrantyExpireDate|publishDate|modifiedDate|updatedAt|updated_time)$/;

test('an ad that is edited without changes stays the same', async () => {
  const { store, wait, start, ads, open } = await startWithAds();
  const warranties = new Set<unknown>();
  for (const params of ads) {
    const { kind, form, editedAd = {}, payload } = await open(params);
    expect(form.changes).toEqual({});
    const sent = payload();
    form.check(form.fields);
    const changes = [...sent.keys()].filter((name) => /^(add|remove)[A-Z]/.test(name));
    expect({ params, wrong: form.errors, changes }).toEqual({ params, wrong: {}, changes: [] });
    // If the ad and the request have a text with the same name, it has to be the same text.
    const before = new Map<string, unknown>(Object.entries(editedAd));
    const others = [...sent].filter(([name, value]) => {
      const was = before.get(name);
      if (typeof value !== 'string' || !isText(was)) return false;
      return !String(was).includes(value) && removeHtmlTags(String(was)) !== value;
    });
    expect(others).toEqual([]);
    const said = [...form.fields, ...addressAndImageFields].filter(({ name }) => isText(before.get(name)));
    expect(said.filter(({ name }) => !sent.has(name))).toEqual([]);
    warranties.add(sent.get('warrantyExpireDate'));

    const ad = Object.fromEntries(sent);
    store.dispatch(AdPostingActions.uploadAdFiles(ad, 'Form', kind.zelNextCategory, kind.categoryId ?? ''));
    await wait();
    expect(store.getState().adPosting).toMatchObject({ error: '', isPosted: true });
    if (params.isDraft) continue;
    const again = await open(params);
    expect(again.payload()).toEqual(sent);
    // A value that was filled into the wrong field, or into none, would change the ad. The local back end doesn't store
    // jobs exactly enough to compare them.
    const written = [...before].filter(([name]) => !MOVING.test(name));
    if (!params.categoryId) expect(again.editedAd).toMatchObject(Object.fromEntries(written));
  }
  // One warranty has expired. Its year can't be selected any more, but has to be kept.
  expect([...warranties]).toContain(`${start.getFullYear() - 2}-03`);
});

test('an ad can be edited before the categories have loaded', async () => {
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

test('checkboxes are sent whether they are ticked or not', async () => {
  const { ads, open } = await startWithAds();
  const tried = new Set<string>();
  for (const params of ads) {
    const { form, editedAd, payload } = await open(params);
    const own = form.fields.filter((field) => field.type === IFieldTypes.CHECKBOX && isFieldVisible(field, form.state));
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

test('removed features are sent with the ids that they have in the ad', async () => {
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

test('clearing the form of a property keeps the reference number, which its owner does not see', async () => {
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
const rowsOf = (ad: Parameters<typeof toAdPageModel>[0]) =>
  toAdPageModel(ad, viewing).sections.flatMap((section) => (section.part === 'rows' ? section.rows : []));

test('the preview of an unchanged ad shows the same details as its page', async () => {
  const { ads, open } = await startWithAds();
  const wrong: string[] = [];
  for (const params of ads) {
    const { form, editedAd, preview } = await open(params);
    if (!editedAd) throw new Error(`The ad ${params.editId} did not open`);
    const page = editedAd.zelNextCategory === 'properties' ? transformPropertiesDetailAd(editedAd) : editedAd;
    const left = rowsOf(page);
    for (const { label = '', value } of rowsOf(preview())) {
      const at = left.findIndex((row) => String(row.value) === String(value));
      // If a row's label is the name of a field, its translation is missing.
      if (at < 0 || form.fields.some(({ name }) => name === label)) wrong.push(`${params.editId} ${label}: ${value}`);
      else left.splice(at, 1);
    }
    // Only the forms of cars, jobs and job seekers ask for all details that an ad can have.
    const isAsked = ({ field = '' }) => form.fields.some(({ name }) => name.startsWith(field));
    const asksForAll = params.zelNextCategory === 'vehicles' || Boolean(params.categoryId);
    for (const row of left) if (asksForAll || isAsked(row)) wrong.push(`${params.editId} lacks ${row.label}`);
  }
  expect(wrong).toEqual([]);
});
