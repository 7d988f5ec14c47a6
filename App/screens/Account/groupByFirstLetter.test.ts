import { expect, test } from 'vitest';
import { groupByFirstLetter } from './groupByFirstLetter';

test('entries are sorted below their first letter, and those without a letter come last', () => {
  const entries = ['qatari', '4 Islands', 'Omani', 'Algerian', 'Élyséen', 'Qazaq'].map((value) => ({
    key: value,
    value,
  }));
  const rows = groupByFirstLetter(entries).map((row) => ('letter' in row ? row.letter : row.value));
  expect(rows).toEqual(['A', 'Algerian', 'O', 'Omani', 'Q', 'qatari', 'Qazaq', '#', '4 Islands', 'Élyséen']);
});
