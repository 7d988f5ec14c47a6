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
import { startAppOnLocalBackEnd } from '@/store/startAppOnLocalBackEnd';
import { makeMarket } from '../../../dev/backend/market';
import { createTestAdForm } from './testing';

const ofType: Partial<Record<string, number>> = { job: CATEGORIES_IDS.Jobs, jobseeker: CATEGORIES_IDS.JobSeeker };

/** The user's ads, as route parameters that open them in the form. */
function adsOf(uid: number | undefined, start: Date): CreateAdParams[] {
  const { cars, homes, items } = makeMarket(start);
  const isOwn = ({ ownerUid }: { ownerUid?: number }) => ownerUid === uid;
  return [
    ...cars.filter(isOwn).map(({ adId }) => ({ editId: adId, zelNextCategory: 'vehicles' as const })),
    ...homes.filter(isOwn).map(({ adId }) => ({ editId: adId, zelNextCategory: 'properties' as const })),
    ...items
      .filter(({ user_id }) => user_id === uid)
      .map(({ id, type, internal }) => ({
        editId: id,
        categoryId: ofType[type],
        isDraft: internal.listName === 'draft',
      })),
  ];
}

async function startWithAds(failingRequest?: string) {
  const app = await startAppOnLocalBackEnd('demo', failingRequest);
  const { store, wait, start } = app;
  const open = async (params: CreateAdParams) => {
    const loadAction = createLoadEditableAdAction(params);
    if (loadAction) store.dispatch(loadAction);
    await wait();
    const { converter, ...adForm } = createTestAdForm(store, params);
    return {
      ...adForm,
      payload: () => new Map<string, unknown>(Object.entries(converter.toPayload(adForm.form))),
      preview: () => converter.toPreview(adForm.form),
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
    const { ad, form, editedAd = {}, payload } = await open(params);
    expect(form.changes).toEqual({});
    const sent = payload();
    form.check(form.fields);
    const changes = [...sent.keys()].filter((name) => /^(add|remove)[A-Z]/.test(name));
    expect({ params, errors: form.errors, changes }).toEqual({ params, errors: {}, changes: [] });
    // If the ad and the request have a text with the same name, it has to be the same text.
    const originalFields = new Map<string, unknown>(Object.entries(editedAd));
    const changedTexts = [...sent].filter(([name, value]) => {
      const originalValue = originalFields.get(name);
      if (typeof value !== 'string' || !isText(originalValue)) return false;
      return !String(originalValue).includes(value) && removeHtmlTags(String(originalValue)) !== value;
    });
    expect(changedTexts).toEqual([]);
    const textFields = [...form.fields, ...addressAndImageFields].filter(({ name }) =>
      isText(originalFields.get(name)),
    );
    expect(textFields.filter(({ name }) => !sent.has(name))).toEqual([]);
    warranties.add(sent.get('warrantyExpireDate'));

    const { zelNextCategory, categoryId = '' } = ad;
    store.dispatch(AdPostingActions.uploadAdFiles(Object.fromEntries(sent), 'Form', zelNextCategory, categoryId));
    await wait();
    expect(store.getState().adPosting).toMatchObject({ error: '', isPosted: true });
    if (params.isDraft) continue;
    const reopened = await open(params);
    expect(reopened.payload()).toEqual(sent);
    // A value that was filled into the wrong field, or into none, would change the ad. The local back end doesn't store
    // jobs exactly enough to compare them.
    const unchangedFields = [...originalFields].filter(([name]) => !MOVING.test(name));
    if (!params.categoryId) expect(reopened.editedAd).toMatchObject(Object.fromEntries(unchangedFields));
  }
  // One warranty has expired. Its year can't be selected any more, but has to be kept.
  expect([...warranties]).toContain(`${start.getUTCFullYear() - 2}-03`);
});

test('an ad can be edited before the categories have loaded', async () => {
  const omitCategoryName = (sent: Map<string, unknown>) =>
    Object.fromEntries([...sent].filter(([name]) => name !== 'categoryName'));
  const appWithCategories = await startWithAds();
  const sent = [];
  for (const params of appWithCategories.ads)
    sent.push(omitCategoryName((await appWithCategories.open(params)).payload()));
  const appWithoutCategories = await startWithAds('GET /shared/category-count');
  expect(appWithoutCategories.store.getState().categoryData.categories).toEqual([]);
  for (const [index, params] of appWithoutCategories.ads.entries())
    expect(omitCategoryName((await appWithoutCategories.open(params)).payload())).toEqual(sent[index]);
});

test('checkboxes are sent whether they are ticked or not', async () => {
  const { ads, open } = await startWithAds();
  const testedNames = new Set<string>();
  for (const params of ads) {
    const { form, editedAd, payload } = await open(params);
    const visibleCheckboxes = form.fields.filter(
      (field) => field.type === IFieldTypes.CHECKBOX && isFieldVisible(field, form.state),
    );
    const names = visibleCheckboxes.map(({ name }) => name);
    if (editedAd?.zelNextCategory === 'properties') names.push('approximateLocation');
    for (const name of names)
      for (const value of [true, false]) {
        form.change(name, value);
        expect([name, payload().get(name)]).toEqual([name, value]);
        testedNames.add(name);
      }
  }
  expect([...testedNames]).toEqual(
    expect.arrayContaining(['underWarranty', 'isComputerChecked', 'approximateLocation']),
  );
});

test('removed features are sent with the ids that they have in the ad', async () => {
  const { ads, open } = await startWithAds();
  for (const params of ads) {
    const { form, editedAd, payload } = await open(params);
    if (!editedAd?.zelNextCategory) continue;
    form.fill({ carFeatures: undefined, features: undefined });
    const originalFeatures = editedAd.zelNextCategory === 'properties' ? editedAd.features : editedAd.featureArray;
    const removed = payload().get('removeCarFeatures') ?? payload().get('removeFeatures');
    expect(removed ?? []).toEqual((originalFeatures ?? []).map(({ id }) => id));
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

const viewing = { uid: '', isOwner: true, isPreview: true, mayReadCVs: true };
const getRows = (ad: Parameters<typeof toAdPageModel>[0]) =>
  toAdPageModel(ad, viewing).sections.flatMap((section) => (section.kind === 'rows' ? section.rows : []));

test('the preview of an unchanged ad shows the same details as its page', async () => {
  const { ads, open } = await startWithAds();
  const problems: string[] = [];
  for (const params of ads) {
    const { form, editedAd, preview } = await open(params);
    if (!editedAd) throw new Error(`The ad ${params.editId} did not open`);
    const page = editedAd.zelNextCategory === 'properties' ? transformPropertiesDetailAd(editedAd) : editedAd;
    const remainingRows = getRows(page);
    for (const { label = '', value } of getRows(preview())) {
      const index = remainingRows.findIndex((row) => String(row.value) === String(value));
      // If a row's label is the name of a field, its translation is missing.
      if (index < 0 || form.fields.some(({ name }) => name === label))
        problems.push(`${params.editId} ${label}: ${value}`);
      else remainingRows.splice(index, 1);
    }
    // Only the forms of cars, jobs and job seekers ask for all details that an ad can have.
    const hasField = ({ field = '' }) => form.fields.some(({ name }) => name.startsWith(field));
    const hasAllFields = params.zelNextCategory === 'vehicles' || Boolean(params.categoryId);
    for (const row of remainingRows)
      if (hasAllFields || hasField(row)) problems.push(`${params.editId} lacks ${row.label}`);
  }
  expect(problems).toEqual([]);
});
