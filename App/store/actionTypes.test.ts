import { readdirSync } from 'node:fs';
import { expect, test } from 'vitest';
import { resetPackagesAction, signOutAction } from '@/services/storeHolder';

const files = readdirSync(import.meta.dirname, { recursive: true, encoding: 'utf8' });
const folders = files.filter((file) => file.endsWith('/slice.ts')).map((file) => file.replace('/slice.ts', ''));
const features = await Promise.all(folders.map((folder) => import(`./${folder}/slice.ts`)));
const types: string[] = features
  .flatMap((feature) => Object.entries<object>(feature))
  .flatMap(([name, table]) => (/Types?$/.test(name) ? Object.values(table) : []));

test('action types are unique, apart from intentionally shared ones', () => {
  const shared = types.filter((type, index) => types.indexOf(type) !== index);
  // `INITIAL_LISTING_LOADING` loads all tabs of the user's own ads, `RESET_ERROR` clears the errors of the account and
  // the packages.
  expect(new Set(shared)).toEqual(new Set(['INITIAL_LISTING_LOADING', 'RESET_ERROR']));
});

test('the action types that services dispatch exist', () => {
  expect(types).toEqual(expect.arrayContaining([resetPackagesAction.type, signOutAction.type]));
});
