import { afterEach, expect, test, vi } from 'vitest';

const phone = vi.hoisted(() => ({ __iOS__: false }));
vi.mock('./flags', () => phone);
vi.mock('./applicationId', () => ({ applicationId: () => 'app.zellora' }));
vi.mock('./device', () => ({ device: { appVersion: () => '1.9.3' } }));

// Imported with its extension, because the path alone would resolve to `storeVersion.web.ts` in unit tests.
const { checkStoreVersion } = await vi.importActual<typeof import('./storeVersion')>('./storeVersion.ts');

afterEach(() => vi.unstubAllGlobals());

const playPage = (version: string) => `<script>AF_init({data:[[["${version}"]],[[[36]]]]})</script>`;
const appStore = (...versions: string[]) =>
  JSON.stringify({ results: versions.map((version) => ({ version, trackViewUrl: 'https://apps.example/zellora' })) });

test.each([
  [false, playPage('1.10.0'), true],
  [false, playPage('1.9.3'), false],
  [false, playPage('1.9'), false],
  [false, '<p>Varies with device</p>', false],
  [true, appStore('1.9.3.1'), true],
  [true, appStore(), false],
])('iOS: %s, store response: %s, update needed: %s', async (iOS, response, isNeeded) => {
  phone.__iOS__ = iOS;
  vi.stubGlobal('fetch', async () => new Response(response));
  expect(await checkStoreVersion()).toMatchObject({ isNeeded });
});
