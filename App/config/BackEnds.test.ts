import { expect, it } from 'vitest';
import { getBackEndOfCategory } from './BackEnds';

it.each([
  ['a car', 100556, [11234], 'vehicles'],
  ['a showroom of cars', '100556', ['100000031'], 'vehicles'],
  ['another vehicle', 100556, [103116], ''],
  ['all vehicles', 100556, [], ''],
  ['a property abroad', '7669', undefined, 'properties'],
  ['an offer', 102977, 4, 'rewards'],
  ['a job', 900000001, [11234], ''],
  ['no category', undefined, undefined, ''],
] as const)('%s belongs to the right back end', (_, category, path, backEnd) => {
  expect(getBackEndOfCategory(category, path)).toBe(backEnd);
});
