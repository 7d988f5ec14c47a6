import { beforeEach, expect, test, vi } from 'vitest';
import { type MockResponse, startTestApp, storeSession } from '../testHarness';
import { ProfileImageActions } from './slice';

beforeEach(() => storeSession('token', Date.now()));

const uploadImage = { fid: 7, width: 4, height: 3 };

test.each<[what: string, response: MockResponse, expectedState: object]>([
  ['an upload', { body: uploadImage }, { error: '', uploadImage, sourceFile: 'file:///me.jpg' }],
  ['a refused file', { status: 413, body: { message: 'Too large' } }, { error: 'Too large', uploadImage: null }],
  ['a response without the id of the file', { body: {} }, { error: 'uploadingFailed', uploadImage: null }],
])('the form of the profile gets the result of %s', async (_, response, expectedState) => {
  const { store } = await startTestApp({ 'POST site/api/v4/upload-profile-picture': response });
  const originalFetch = fetch;
  // The picked file is also read with `fetch`, but without options.
  vi.stubGlobal('fetch', (address: string, options: RequestInit = {}) => originalFetch(address, options));
  store.dispatch(ProfileImageActions.uploadFile({ uri: 'file:///me.jpg', name: 'me.jpg', type: 'image/jpeg' }));
  expect(store.getState().profileImageUpload.fetching).toBe(true);
  await vi.advanceTimersByTimeAsync(100);
  expect(store.getState().profileImageUpload).toMatchObject({ fetching: false, ...expectedState });
});
