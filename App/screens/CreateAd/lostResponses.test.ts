import { expect, test, vi } from 'vitest';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { AdPayload } from '@/store/posting/payload';
import { AdPostingActions, getPublishStatus } from '@/store/posting/slice';
import { getYearOptions, makes } from '../../../dev/backend/data/carModels';
import { startAppOnLocalBackEnd } from './testing';

const { Vehicles, Jobs, JobSeeker, Properties, Items } = CATEGORIES_IDS;
const [make] = makes;
const car = { makeId: make?.id, modelId: make?.models[0]?.id, yearId: getYearOptions(2020)[0]?.id, locationId: 101 };

/** Posts ads to a server that can reject them, over a network that can lose the request or only the response. */
async function start(path: string, category: number) {
  const { store, wait } = await startAppOnLocalBackEnd('demo');
  const realFetch = fetch;
  const arrived = { ads: 0, pictures: 0 };
  const cut = { to: false, from: false, isRefused: false, isSold: false };
  vi.stubGlobal('fetch', async (asked: string, request: RequestInit = {}) => {
    const isAd = request.method === 'POST' && asked.endsWith(path);
    // Swaps the lists of current and sold ads.
    const address = cut.isSold
      ? asked.replace(/current|history/, (name) => (name === 'current' ? 'history' : 'current'))
      : asked;
    if (isAd && cut.isRefused) return Response.json({ message: 'One a day' }, { status: 422 });
    if (isAd && cut.to) throw new TypeError('The request is lost');
    if (isAd) arrived.ads += 1;
    if (/upload-|\/blob\//.test(address)) arrived.pictures += 1;
    const reply = await realFetch(address, request);
    if (isAd && cut.from) throw new TypeError('The answer is lost');
    return reply;
  });
  const post = async (ad: AdPayload) => {
    const backEnd = category === Vehicles ? 'vehicles' : '';
    store.dispatch(AdPostingActions.uploadAdFiles(ad, 'Form', backEnd, category));
    await wait();
    const { isPosted, postedData } = store.getState().adPosting;
    return isPosted && postedData;
  };
  return { post, cut, arrived };
}

test.each<[what: string, path: string, category: number, ad: object]>([
  ['an item', '/create-ad', Items, { subcategoryId: 103161 }],
  ['a draft', '/create-ad', Items, { subcategoryId: 103161, is_draft: '1' }],
  ['a job', '/create-job', Jobs, { isJob: true }],
  ['a job seeker', '/create-jobseeker', JobSeeker, { isJobSeeker: true }],
  ['a car', '/vehicles', Vehicles, car],
  ['a property', '/properties', Properties, { purposeId: 1, propertyTypeId: 1, areaId: 101 }],
])(
  '%s is posted only once if the response is lost, even if there is an older ad with the same title',
  async (_, path, category, kind) => {
    const { post, cut, arrived } = await start(path, category);
    const twin = (name: string) => ({
      title: 'Twin',
      categoryId: category,
      images: [{ uri: `file:///${name}`, name, type: 'image/jpeg' }],
      ...kind,
    });
    const older = await post(twin('a.jpg'));
    if (!older) throw new Error('The first ad did not arrive');

    cut.isRefused = true;
    expect(await post(twin('b.jpg'))).toBe(false);
    Object.assign(cut, { isRefused: false, to: true });
    expect(await post(twin('b.jpg'))).toBe(false);
    Object.assign(cut, { to: false, from: true });
    expect(await post(twin('b.jpg'))).toBe(false);
    const newer = await post(twin('b.jpg'));
    expect(newer).toMatchObject({ nid: expect.toSatisfy((nid) => Number(nid) > Number(older.nid)) });
    expect(newer && [getPublishStatus(newer), newer.is_draft]).toEqual([getPublishStatus(older), older.is_draft]);
    expect(arrived).toEqual({ ads: 2, pictures: 2 });
  },
);

test('a lost request is sent again, even if an older ad with the same title is for sale again', async () => {
  const { post, cut, arrived } = await start('/create-ad', Items);
  const sofa = { title: 'Sofa', categoryId: Items, subcategoryId: 103161 };
  await post({ ...sofa, phone: '1' });
  Object.assign(cut, { to: true, isSold: true });
  expect(await post(sofa)).toBe(false);
  Object.assign(cut, { to: false, isSold: false });
  expect(await post(sofa)).toBeTruthy();
  expect(arrived.ads).toBe(2);
});
