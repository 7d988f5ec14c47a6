import { expect, test } from 'vitest';
import { alphabetical } from './alphabet';

test('each letter comes before its entries, and other signs last', () => {
  const entries = ['qatari', '4 Islands', 'Omani', 'Algerian', 'Élyséen', 'Qazaq'].map((value) => ({
    key: value,
    value,
  }));
  const shown = alphabetical(entries).map((row) => ('letter' in row ? row.letter : row.value));
  expect(shown).toEqual(['A', 'Algerian', 'O', 'Omani', 'Q', 'qatari', 'Qazaq', '#', '4 Islands', 'Élyséen']);
});
