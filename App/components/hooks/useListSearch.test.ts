import { expect, test } from 'vitest';
import { filterOptionsByText } from './useListSearch';

const options = [
  { name: 'Pearl (Qatar)' },
  { name: 'loc-2', translation: { en: 'Al Wakra', ar: 'الوكرة' } },
  { name: 'Fox Hills [North]*', translation: { en: '' } },
  { name: 'أبو هامور، المرحلة 2' },
  { name: 'اللؤلؤة' },
  {},
];

test.each([
  ['Pearl (Qatar)', ['Pearl (Qatar)']],
  ['(qatar', ['Pearl (Qatar)']],
  ['wak', ['loc-2']],
  ['loc-2', []],
  ['[north]*', ['Fox Hills [North]*']],
  ['.*', []],
  ['ابو هامور، المرحله ٢', ['أبو هامور، المرحلة 2']],
  ['اللولوه', ['اللؤلؤة']],
  [' ( ) ', options.map(({ name }) => name)],
  [undefined, options.map(({ name }) => name)],
])('%j finds %j', (text, names) => {
  expect(filterOptionsByText(options, text).map(({ name }) => name)).toEqual(names);
});
