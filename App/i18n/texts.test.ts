import { readdirSync, readFileSync } from 'node:fs';
import { SORT_FILTERS_REWARDS } from '@rewards/config/RewardsConstants';
import { expect, test } from 'vitest';
import { ENUM_USER_AD_LISTING, ENUM_USER_AD_SECTION_KEY } from '@/config/CommonEnums';
import { DEPENDENT_FILTERING, SETTINGS_ITEMS, SLIDER_INPUT, SORT_FILTERS } from '@/config/FilterConstants';
import { BOTTOM_TAB } from '@/config/RouteConstants';
import { inEnglish } from './ar/inEnglish';
import * as EnglishTexts from './en';
import { isNamespace, texts } from './texts';

type Tables = Record<string, Record<string, string>>;
const en: Tables = texts.en;
const ar: Tables = texts.ar;

const entries = (tables: Tables) =>
  Object.entries(tables).flatMap(([namespace, table]) =>
    Object.entries(table).map(([key, text]) => ({ namespace, key, text })),
  );
const exists = (name: string) => {
  const [namespace = '', key = ''] = name.split(':');
  return en[namespace]?.[key] !== undefined;
};

test('all references point to existing texts', () => {
  const references = [...entries(en), ...entries(ar)].flatMap(({ text }) =>
    [...text.matchAll(/\$t\((.*?)\)/g)].map(([, name = '']) => name),
  );
  expect(references.length).toBeGreaterThan(100);
  expect(references.filter((name) => !exists(name))).toEqual([]);
});

test('Arabic texts have the same placeholders as the English ones', () => {
  const values = (text = 'no text') => [...new Set(text.match(/{{.*?}}/g))].sort().join();
  expect(entries(ar).filter(({ namespace, key, text }) => values(text) !== values(en[namespace]?.[key]))).toEqual([]);
});

test('for Arabic users, only the texts listed in `inEnglish` are in English', () => {
  const readsInEnglish = entries(EnglishTexts).filter(({ namespace, key, text }) => {
    const words = (ar[namespace]?.[key] ?? text).replace(/\$t\(.*?\)|{{.*?}}/g, '');
    return /[a-z]/i.test(words) && !/[\u0600-\u06ff]/.test(words);
  });
  const listedTexts = Object.entries(inEnglish).flatMap(([namespace, keys]) =>
    keys.map((key) => `${namespace}:${key}`),
  );
  expect(readsInEnglish.map(({ namespace, key }) => `${namespace}:${key}`).sort()).toEqual(listedTexts.sort());
});

const filterRules = Object.values(DEPENDENT_FILTERING)
  .flatMap((rules) => Object.values(rules))
  .flatMap((rules) => Object.values(rules));
const sections = [ENUM_USER_AD_SECTION_KEY.PROPERTIES, ENUM_USER_AD_SECTION_KEY.Car, ENUM_USER_AD_SECTION_KEY.D8];
const { SELLER: _, ...listings } = ENUM_USER_AD_LISTING;

test.each([
  ['bottomTabs', Object.values(BOTTOM_TAB).map(({ label }) => label)],
  ['filters', [...SORT_FILTERS, ...SORT_FILTERS_REWARDS].map(({ Name }) => Name)],
  ['filterScreen', Object.values(SLIDER_INPUT).flatMap((inputs) => inputs.map(({ title }) => title))],
  ['formValidation', filterRules.flatMap(({ parentValues = [] }) => parentValues.map(({ message }) => message))],
  ['moreScreen', SETTINGS_ITEMS.map(({ text }) => text)],
  ['myAdScreen', [...Object.values(listings), ...sections].map((name) => name.toLowerCase())],
  ['category', ['featured', 'recently_viewed']],
])('the keys that constants use in %s have a text', (namespace, keys) => {
  expect(keys.length).toBeGreaterThan(0);
  expect(keys.filter((key) => !exists(`${namespace}:${key}`))).toEqual([]);
});

test('all keys in the source code have a text', () => {
  const files = ['App', 'Modules'].flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => `${folder}/${file}`),
  );
  const names = files
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .flatMap((file) => [...readFileSync(file, 'utf8').matchAll(/['"`](\w+):([\w&]+)['"`]/g)])
    .filter(([, namespace = '']) => isNamespace(namespace))
    .map(([quoted]) => quoted.slice(1, -1));
  expect(names.length).toBeGreaterThan(0);
  // The unit "L" is the same in both languages and needs no text.
  expect(names.filter((name) => !exists(name) && name !== 'common:L')).toEqual([]);
});
