import { expect, test, vi } from 'vitest';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { AdPayload } from '@/store/posting/payload';
import { AdPostingActions, getPublishStatus } from '@/store/posting/slice';
import { startAppOnLocalBackEnd } from '@/store/startAppOnLocalBackEnd';
import { getYearOptions, makes } from '../../../dev/backend/data/carModels';

const { Vehicles, Jobs, JobSeeker, Properties, Items } = CATEGORIES_IDS;
const [make] = makes;
const car = { makeId: make?.id, modelId: make?.models[0]?.id, yearId: getYearOptions(2020)[0]?.id, locationId: 101 };

/** Posts ads to a server that can reject them, over a network that can lose the request or only the response. */
async function start(path: string, category: number) {
  const { store, wait } = await startAppOnLocalBackEnd('demo');
  const realFetch = fetch;
  const received = { ads: 0, pictures: 0 };
  const failures = { losesRequest: false, losesResponse: false, rejectsAds: false, isSold: false };
  vi.stubGlobal('fetch', async (originalAddress: string, request: RequestInit = {}) => {
    const isAd = request.method === 'POST' && originalAddress.endsWith(path);
    // Swaps the lists of current and sold ads.
    const address = failures.isSold
      ? originalAddress.replace(/current|history/, (name) => (name === 'current' ? 'history' : 'current'))
      : originalAddress;
    if (isAd && failures.rejectsAds) return Response.json({ message: 'One a day' }, { status: 422 });
    if (isAd && failures.losesRequest) throw new TypeError('The request is lost');
    if (isAd) received.ads += 1;
    if (/upload-|\/blob\//.test(address)) received.pictures += 1;
    const response = await realFetch(address, request);
    if (isAd && failures.losesResponse) throw new TypeError('The answer is lost');
    return response;
  });
  const post = async (ad: AdPayload) => {
    const backEnd = category === Vehicles ? 'vehicles' : '';
    store.dispatch(AdPostingActions.uploadAdFiles(ad, 'Form', backEnd, category));
    await wait();
    const { isPosted, postedData } = store.getState().adPosting;
    return isPosted && postedData;
  };
  return { post, failures, received };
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
    const { post, failures, received } = await start(path, category);
    const createAd = (name: string) => ({
      title: 'Twin',
      categoryId: category,
      images: [{ uri: `file:///${name}`, name, type: 'image/jpeg' }],
      ...kind,
    });
    const olderAd = await post(createAd('a.jpg'));
    if (!olderAd) throw new Error('The first ad did not arrive');

    failures.rejectsAds = true;
    expect(await post(createAd('b.jpg'))).toBe(false);
    Object.assign(failures, { rejectsAds: false, losesRequest: true });
    expect(await post(createAd('b.jpg'))).toBe(false);
    Object.assign(failures, { losesRequest: false, losesResponse: true });
    expect(await post(createAd('b.jpg'))).toBe(false);
    const newerAd = await post(createAd('b.jpg'));
    expect(newerAd).toMatchObject({ nid: expect.toSatisfy((nid) => Number(nid) > Number(olderAd.nid)) });
    expect(newerAd && [getPublishStatus(newerAd), newerAd.is_draft]).toEqual([
      getPublishStatus(olderAd),
      olderAd.is_draft,
    ]);
    expect(received).toEqual({ ads: 2, pictures: 2 });
  },
);

test('a lost request is sent again, even if an older ad with the same title is for sale again', async () => {
  const { post, failures, received } = await start('/create-ad', Items);
  const sofa = { title: 'Sofa', categoryId: Items, subcategoryId: 103161 };
  await post({ ...sofa, phone: '1' });
  Object.assign(failures, { losesRequest: true, isSold: true });
  expect(await post(sofa)).toBe(false);
  Object.assign(failures, { losesRequest: false, isSold: false });
  expect(await post(sofa)).toBeTruthy();
  expect(received.ads).toBe(2);
});
