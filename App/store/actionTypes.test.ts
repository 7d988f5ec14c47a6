import { readdirSync } from 'node:fs';
import { expect, test } from 'vitest';
import { packagesReset, signOutRequest } from '@/services/storeHolder';

const files = readdirSync(import.meta.dirname, { recursive: true, encoding: 'utf8' });
const folders = files.filter((file) => file.endsWith('/slice.ts')).map((file) => file.replace('/slice.ts', ''));
const features = await Promise.all(folders.map((folder) => import(`./${folder}/slice.ts`)));
const types: string[] = features
  .flatMap((feature) => Object.entries<object>(feature))
  .flatMap(([name, table]) => (/Types?$/.test(name) ? Object.values(table) : []));

test('an action reaches the feature that it is meant for', () => {
  const shared = types.filter((type, index) => types.indexOf(type) !== index);
  // The three tabs of the own ads start together, and an error once shown is gone for the account and the packages.
  expect(new Set(shared)).toEqual(new Set(['INITIAL_LISTING_LOADING', 'RESET_ERROR']));
});

test('services ask for actions that exist', () => {
  expect(types).toEqual(expect.arrayContaining([packagesReset.type, signOutRequest.type]));
});
