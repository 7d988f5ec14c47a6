import { beforeEach, expect, test, vi } from 'vitest';
import { crashReports } from '@/platform/crashReports.web';
import { type MockResponse, startTestApp, storeSession } from '../testHarness';
import { AdPostingActions } from './slice';

const SITE = 'POST site/api/v4';
const createLocalPicture = (name: string) => ({ uri: `file:///${name}`, name, type: 'image/jpeg' });
const existingPicture = { id: '9', url: 'https://media.test/9.jpg' };
const createUploadResponse = (fid: number, order: number) => ({ body: { fid, width: 4, height: 3, order } });

beforeEach(() => storeSession('token', Date.now()));

/** Posts the ad. `sent` holds each request with its body, from a form or JSON. */
async function postAd(responses: Record<string, MockResponse>, ad: object, backEnd = '', category = 7213) {
  const { store } = await startTestApp(responses);
  const originalFetch = fetch;
  const requests: [request: string, body: unknown][] = [];
  vi.stubGlobal('fetch', (address: string, init: RequestInit = {}) => {
    const { method = 'GET', body } = init;
    const parseBody = (text: string) =>
      text.startsWith('{') ? JSON.parse(text) : Object.fromEntries(new URLSearchParams(text));
    // Ignore the requests that look for existing ads.
    if (!/^file:|analytics|profile-|dashboard/.test(address))
      requests.push([
        `${method} ${address.replace('http://localhost:4000/', '')}`,
        typeof body === 'string' ? parseBody(body) : body,
      ]);
    return originalFetch(address, init);
  });
  const action = AdPostingActions.uploadAdFiles(ad, 'Form', backEnd === 'vehicles' ? 'vehicles' : '', category);
  store.dispatch(action);
  await vi.advanceTimersByTimeAsync(500);
  return {
    store,
    requests,
    postAgain: () => store.dispatch(action),
  };
}

test('posts an ad with its pictures in order, and sends the same again on a second posting', async () => {
  const images = [createLocalPicture('a.jpg'), existingPicture, createLocalPicture('c.jpg')];
  const ad = { title: 'Sofa', categoryId: 7213, subcategoryId: 50, isJob: false, images, tags: [3, 7] };
  const { store, requests, postAgain } = await postAd(
    {
      [`${SITE}/upload-ad-image`]: createUploadResponse(1, 1),
      [`${SITE}/create-ad`]: { body: { nid: 5, publish_status: '1' } },
    },
    ad,
  );
  const expectedForm = {
    title: 'Sofa',
    subcategoryId: '50',
    with_details: '1',
    device_type: expect.any(String),
    'tags[0]': '3',
    'tags[1]': '7',
    'images[0][fid]': '1',
    'images[1][fid]': '1',
    'images[2][fid]': '9',
    'images[2][order]': '2',
    'images[2][width]': '',
  };
  expect(requests.map(([request]) => request)).toEqual([
    `${SITE}/upload-ad-image`,
    `${SITE}/upload-ad-image`,
    `${SITE}/create-ad`,
  ]);
  expect(requests[2]?.[1]).toMatchObject(expectedForm);
  expect(requests[2]?.[1]).not.toHaveProperty('categoryId');
  expect(store.getState().adPosting).toMatchObject({ isPosted: true, postedData: { nid: 5, publish_status: '1' } });
  postAgain();
  await vi.advanceTimersByTimeAsync(500);
  expect(requests).toHaveLength(6);
  expect(store.getState().adPosting.uploadedImages).toHaveLength(3);
});

test.each([
  ['saves a draft as a new ad', { nid: 5, is_draft: '1' }, 'create-ad'],
  ['updates an ad', { nid: 5 }, 'update-ad'],
  ['publishes a draft as a new ad', { draft_nid: 5, from_draft: '1' }, 'create-ad'],
  ['updates a job', { nid: 5, isJob: true }, 'update-job'],
  ['creates a job seeker', { isJobSeeker: true }, 'create-jobseeker'],
])('%s', async (_, ad, operation) => {
  const { requests } = await postAd({}, { title: 'A', images: [], ...ad });
  expect(requests.map(([request]) => request)).toEqual([`${SITE}/${operation}`]);
});

test.each([
  ['', `${SITE}/create-ad`, 'error'],
  ['vehicles', 'POST vehicles-api/vehicles', 0],
])(
  'an ad that is rejected with HTTP status 200 is not mistaken for an existing ad with the same title',
  async (backEnd, path, status) => {
    const responses: Record<string, MockResponse> = { [path]: { body: { status, message: 'One a day' } } };
    const { store, requests, postAgain } = await postAd(responses, { title: 'A' }, backEnd);
    expect(store.getState().adPosting).toMatchObject({ isPosted: false, error: 'One a day' });
    responses[`${SITE}/profile-current-ads`] = { body: { items: [{ id: 9, title: 'A' }] } };
    postAgain();
    await vi.advanceTimersByTimeAsync(500);
    expect(requests).toHaveLength(2);
  },
);

test.each([
  ['an empty response', {}, 'Something went wrong!', 'Missing in a response: id of a new ad of the main site'],
  [
    'an error page',
    '<!DOCTYPE html><html><title>Back at five</title></html>',
    'Something went wrong!',
    '200 POST http://localhost:4000/site/api/v4/create-ad',
  ],
  ['only a message', { message: 'Back at five' }, 'Back at five', undefined],
])(
  'after %s, the app checks whether the ad was created before it posts the ad again',
  async (_, body, error, report) => {
    crashReports.reports.length = 0;
    const responses: Record<string, MockResponse> = { [`${SITE}/create-ad`]: { body } };
    const { store, requests, postAgain } = await postAd(responses, { title: 'A' });
    expect(store.getState().adPosting).toMatchObject({ isPosted: false, error });
    expect(crashReports.reports.map(String)).toEqual(report ? [`CustomError: ${report}`] : []);
    responses[`${SITE}/profile-current-ads`] = { body: { items: [{ id: 9, title: 'A' }] } };
    postAgain();
    await vi.advanceTimersByTimeAsync(500);
    expect(store.getState().adPosting).toMatchObject({ isPosted: true, postedData: { nid: 9 } });
    expect(requests).toHaveLength(1);
  },
);

const SIGNED_URL_REQUEST = 'GET vehicles-api/vehicles/generateSignedURL';
const isSignedUrlRequest = ([request]: [string, unknown]) => request.startsWith(SIGNED_URL_REQUEST);

test('updating a car only sends the changes, and uploads new pictures to signed URLs', async () => {
  vi.setSystemTime(0);
  const ad = {
    nid: 8,
    title: 'Car',
    price: '5',
    images: [existingPicture, createLocalPicture('b.jpg')],
    carFeatures: [1],
    removeImages: [4],
  };
  const responses = new Proxy<Record<string, MockResponse>>(
    {},
    {
      get: (_, request) =>
        String(request).startsWith(SIGNED_URL_REQUEST)
          ? { body: [{ signedUrl: 'https://blob.test/b?signature=1' }] }
          : { body: { adId: 8, status: 1 } },
    },
  );
  const { requests, store } = await postAd(responses, ad, 'vehicles');
  expect(requests.map(([request]) => request.split('?')[0])).toEqual([
    SIGNED_URL_REQUEST,
    'PUT https://blob.test/b',
    'POST vehicles-api/vehicles/8',
  ]);
  const path = expect.stringMatching(/^car-\d+\/\d+-b\.jpg$/);
  expect(requests[2]?.[1]).toEqual({
    title: 'Car',
    price: '5',
    removeImages: [4],
    addImages: [{ uri: path, label: 'b.jpg', type: 'image/jpeg' }],
    imageOrders: [
      { sortOrder: 1, imageId: 9, viewpoint: 'front_view' },
      { sortOrder: 2, uri: expect.stringMatching(/^\w+\/car-/), viewpoint: null },
    ],
  });
  expect(store.getState().adPosting.postedData).toEqual({ nid: 8, publish_status: 1 });
});

test('pictures of a car are uploaded a few at a time, because a phone would let the others wait', async () => {
  const images = Array.from({ length: 9 }, (_, index) => createLocalPicture(`${index}.jpg`));
  const signedUrls = images.map((_, index) => ({ signedUrl: `https://blob.test/${index}` }));
  const responses = new Proxy<Record<string, MockResponse>>(
    {},
    {
      get: (_, request) => {
        if (String(request).startsWith(SIGNED_URL_REQUEST)) return { body: signedUrls };
        return String(request).startsWith('PUT') ? { delay: 1000 } : { body: { adId: 8, status: 1 } };
      },
    },
  );
  const { requests, store } = await postAd(responses, { title: 'Car', images }, 'vehicles');
  const countUploads = () => requests.filter(([request]) => request.startsWith('PUT')).length;
  expect(countUploads()).toBe(4);
  await vi.advanceTimersByTimeAsync(3000);
  expect(countUploads()).toBe(images.length);
  expect(store.getState().adPosting.isPosted).toBe(true);
});

test.each([
  ['no signed URL', { body: [] }],
  ['an empty signed URL', { body: [{ signedUrl: '' }] }],
  ['a server error', { status: 500 }],
])("a car is not posted if its pictures can't be uploaded: %s", async (_, signedUrlResponse) => {
  const responses = new Proxy<Record<string, MockResponse>>({}, { get: () => signedUrlResponse });
  const { requests, store } = await postAd(
    responses,
    { title: 'Car', images: [createLocalPicture('b.jpg')] },
    'vehicles',
  );
  expect(requests.filter((request) => !isSignedUrlRequest(request))).toEqual([]);
  expect(store.getState().adPosting).toMatchObject({
    fetching: false,
    isPosted: false,
    error: expect.stringMatching(/./),
  });
});

test('a property under construction is sent as not ready to move in', async () => {
  const { requests, store } = await postAd(
    { 'POST properties-api/properties': { body: { adId: 3, status: 5, userId: 7 } } },
    { title: 'Flat', categoryId: 1, propertyTypeId: 2, readyToMove: true },
    '',
    100561,
  );
  expect(requests[0]?.[1]).toMatchObject({
    title: 'Flat',
    categoryId: 1,
    propertyTypeId: 2,
    purposeId: 0,
    readyToMove: false,
  });
  expect(store.getState().adPosting.postedData).toEqual({ nid: '3', publish_status: 5, userId: 7 });
});

test('a new posting cancels the uploads of the previous one', async () => {
  const image = { images: [createLocalPicture('a.jpg')] };
  const slowResponses = { [`${SITE}/upload-ad-image`]: { ...createUploadResponse(1, 1), delay: 2000 } };
  const { store } = await postAd(slowResponses, { title: 'First', ...image });
  const signals: (AbortSignal | null | undefined)[] = [];
  const originalFetch = fetch;
  vi.stubGlobal('fetch', (address: string, init: RequestInit = {}) => {
    if (address.includes('upload')) signals.push(init.signal);
    return originalFetch(address, init);
  });
  const postNext = (title: string) =>
    store.dispatch(AdPostingActions.uploadAdFiles({ title, ...image }, 'Form', '', 7213));
  postNext('Second');
  await vi.advanceTimersByTimeAsync(500);
  postNext('Third');
  await vi.advanceTimersByTimeAsync(5000);
  expect(signals.map((signal) => signal?.aborted)).toEqual([true, false]);
  expect(store.getState().adPosting.uploadedImages).toHaveLength(1);
});
