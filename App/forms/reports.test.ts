import { expect, test } from 'vitest';
import { addPickedReportFiles } from './reports';

const MEBIBYTE = 1024 * 1024;
const pick = (name: string, size = 100) => ({ name, size, uri: `file:///${name}`, type: 'application/pdf' });
const namesOf = ({ reports }: ReturnType<typeof addPickedReportFiles>) => reports.map(({ label }) => label);

test('up to five reports of up to 10 MB are added, each of them once', () => {
  const first = addPickedReportFiles([], [pick('a'), pick('b', 10 * MEBIBYTE)]);
  expect(first).toEqual({
    reports: [
      { label: 'a', size: 100, uri: 'file:///a', type: 'application/pdf' },
      { label: 'b', size: 10 * MEBIBYTE, uri: 'file:///b', type: 'application/pdf' },
    ],
    hasOversizedFile: false,
  });
  const second = addPickedReportFiles(first.reports, [pick('a'), pick('c', 10 * MEBIBYTE + 1), pick('d')]);
  expect([namesOf(second), second.hasOversizedFile]).toEqual([['a', 'b', 'd'], true]);
  const third = addPickedReportFiles(second.reports, [pick('e'), pick('f'), pick('g')]);
  expect(namesOf(third)).toEqual(['a', 'b', 'd', 'e', 'f']);
});
