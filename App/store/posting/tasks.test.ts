import { beforeEach, expect, test, vi } from 'vitest';
import { type Answer, signInBefore, startApp } from '../harness';
import { AdPostingActions } from './slice';

const SITE = 'POST site/api/v4';
const picked = (name: string) => ({ uri: `file:///${name}`, name, type: 'image/jpeg' });
const kept = { id: '9', url: 'https://media.test/9.jpg' };
const uploaded = (fid: number, order: number) => ({ body: { fid, width: 4, height: 3, order } });

beforeEach(() => signInBefore('token', Date.now()));

/** Posts the ad, and tells what its back end was sent: fields of a form, or JSON. */
async function post(answers: Record<string, Answer>, ad: object, back = '', category = 7213) {
  const { store } = await startApp(answers);
  const answer = fetch;
  const sent: [request: string, body: unknown][] = [];
  vi.stubGlobal('fetch', (address: string, init: RequestInit = {}) => {
    const { method = 'GET', body } = init;
    const read = (text: string) =>
      text.startsWith('{') ? JSON.parse(text) : Object.fromEntries(new URLSearchParams(text));
    // What is there already is only looked at.
    if (!/^file:|analytics|profile-|dashboard/.test(address))
      sent.push([
        `${method} ${address.replace('http://localhost:4000/', '')}`,
        typeof body === 'string' ? read(body) : body,
      ]);
    return answer(address, init);
  });
  const action = AdPostingActions.uploadAdFiles(ad, 'Form', back === 'vehicles' ? 'vehicles' : '', category);
  store.dispatch(action);
  await vi.advanceTimersByTimeAsync(500);
  return {
    store,
    sent,
    again: () => store.dispatch(action),
  };
}

test('a sofa goes out with its pictures in their places, and again as it was', async () => {
  const images = [picked('a.jpg'), kept, picked('c.jpg')];
  const ad = { title: 'Sofa', categoryId: 7213, subcategoryId: 50, isJob: false, images, tags: [3, 7] };
  const { store, sent, again } = await post(
    { [`${SITE}/upload-ad-image`]: uploaded(1, 1), [`${SITE}/create-ad`]: { body: { nid: 5, publish_status: '1' } } },
    ad,
  );
  const sofa = {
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
  expect(sent.map(([request]) => request)).toEqual([
    `${SITE}/upload-ad-image`,
    `${SITE}/upload-ad-image`,
    `${SITE}/create-ad`,
  ]);
  expect(sent[2]?.[1]).toMatchObject(sofa);
  expect(sent[2]?.[1]).not.toHaveProperty('categoryId');
  expect(store.getState().adPosting).toMatchObject({ isPosted: true, postedData: { nid: 5, publish_status: '1' } });
  again();
  await vi.advanceTimersByTimeAsync(500);
  expect(sent).toHaveLength(6);
  expect(store.getState().adPosting.uploadedImages).toHaveLength(3);
});

test.each([
  ['a draft is always new', { nid: 5, is_draft: '1' }, 'create-ad'],
  ['a changed ad', { nid: 5 }, 'update-ad'],
  ['a draft that is published', { draft_nid: 5, from_draft: '1' }, 'create-ad'],
  ['a changed job', { nid: 5, isJob: true }, 'update-job'],
  ['a job seeker', { isJobSeeker: true }, 'create-jobseeker'],
])('%s', async (_, ad, operation) => {
  const { sent } = await post({}, { title: 'A', images: [], ...ad });
  expect(sent.map(([request]) => request)).toEqual([`${SITE}/${operation}`]);
});

test.each([
  ['', `${SITE}/create-ad`, 'error'],
  ['vehicles', 'POST vehicles-api/vehicles', 0],
])(
  'an ad that was refused with a status of success is not posted, nor is another one taken for it',
  async (back, path, status) => {
    const answers: Record<string, Answer> = { [path]: { body: { status, message: 'One a day' } } };
    const { store, sent, again } = await post(answers, { title: 'A' }, back);
    expect(store.getState().adPosting).toMatchObject({ isPosted: false, error: 'One a day' });
    answers[`${SITE}/profile-current-ads`] = { body: { items: [{ id: 9, title: 'A' }] } };
    again();
    await vi.advanceTimersByTimeAsync(500);
    expect(sent).toHaveLength(2);
  },
);

test.each([
  ['nothing', {}, 'Something went wrong!'],
  ['an error page', '<!DOCTYPE html><html><title>Back at five</title></html>', 'Something went wrong!'],
  ['a mere message', { message: 'Back at five' }, 'Back at five'],
])(
  'an ad that is answered with %s is not posted, and is looked for before it goes out again',
  async (_, body, error) => {
    const answers: Record<string, Answer> = { [`${SITE}/create-ad`]: { body } };
    const { store, sent, again } = await post(answers, { title: 'A' });
    expect(store.getState().adPosting).toMatchObject({ isPosted: false, error });
    answers[`${SITE}/profile-current-ads`] = { body: { items: [{ id: 9, title: 'A' }] } };
    again();
    await vi.advanceTimersByTimeAsync(500);
    expect(store.getState().adPosting).toMatchObject({ isPosted: true, postedData: { nid: 9 } });
    expect(sent).toHaveLength(1);
  },
);

const SIGN = 'GET vehicles-api/vehicles/generateSignedURL';
const isSigning = ([request]: [string, unknown]) => request.startsWith(SIGN);

test('of a changed car only the changes go out, new pictures under addresses of their own', async () => {
  vi.setSystemTime(0);
  const ad = { nid: 8, title: 'Car', price: '5', images: [kept, picked('b.jpg')], carFeatures: [1], removeImages: [4] };
  const answers = new Proxy<Record<string, Answer>>(
    {},
    {
      get: (_, request) =>
        String(request).startsWith(SIGN)
          ? { body: [{ signedUrl: 'https://blob.test/b?signature=1' }] }
          : { body: { adId: 8, status: 1 } },
    },
  );
  const { sent, store } = await post(answers, ad, 'vehicles');
  expect(sent.map(([request]) => request.split('?')[0])).toEqual([
    SIGN,
    'PUT https://blob.test/b',
    'POST vehicles-api/vehicles/8',
  ]);
  const path = expect.stringMatching(/^car-\d+\/\d+-b\.jpg$/);
  expect(sent[2]?.[1]).toEqual({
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

test.each([
  ['no address for a file', { body: [] }],
  ['an empty one', { body: [{ signedUrl: '' }] }],
  ['a failure', { status: 500 }],
])('a car is not posted without its pictures: %s', async (_, signed) => {
  const answers = new Proxy<Record<string, Answer>>({}, { get: () => signed });
  const { sent, store } = await post(answers, { title: 'Car', images: [picked('b.jpg')] }, 'vehicles');
  expect(sent.filter((one) => !isSigning(one))).toEqual([]);
  expect(store.getState().adPosting).toMatchObject({
    fetching: false,
    isPosted: false,
    error: expect.stringMatching(/./),
  });
});

test('a home that is still being built is not ready to move in', async () => {
  const { sent, store } = await post(
    { 'POST properties-api/properties': { body: { adId: 3, status: 5, userId: 7 } } },
    { title: 'Flat', categoryId: 1, propertyTypeId: 2, readyToMove: true },
    '',
    100561,
  );
  expect(sent[0]?.[1]).toMatchObject({
    title: 'Flat',
    categoryId: 1,
    propertyTypeId: 2,
    purposeId: 0,
    readyToMove: false,
  });
  expect(store.getState().adPosting.postedData).toEqual({ nid: '3', publish_status: 5, userId: 7 });
});

test('a newer posting stops the files of the one before, whose answers count no more', async () => {
  const image = { images: [picked('a.jpg')] };
  const slow = { [`${SITE}/upload-ad-image`]: { ...uploaded(1, 1), after: 2000 } };
  const { store } = await post(slow, { title: 'First', ...image });
  const signals: (AbortSignal | null | undefined)[] = [];
  const answer = fetch;
  vi.stubGlobal('fetch', (address: string, init: RequestInit = {}) => {
    if (address.includes('upload')) signals.push(init.signal);
    return answer(address, init);
  });
  const next = (title: string) => store.dispatch(AdPostingActions.uploadAdFiles({ title, ...image }, 'Form', '', 7213));
  next('Second');
  await vi.advanceTimersByTimeAsync(500);
  next('Third');
  await vi.advanceTimersByTimeAsync(5000);
  expect(signals.map((signal) => signal?.aborted)).toEqual([true, false]);
  expect(store.getState().adPosting.uploadedImages).toHaveLength(1);
});
