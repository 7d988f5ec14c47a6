import { expect, test } from 'vitest';
import { addPickedPictures, moveToFront } from './pictures';

const createFile = (name: string, type = 'image/jpeg') => ({ name, type, uri: `file:///${name}` });
const [a, b, c] = [createFile('a.jpg'), createFile('b.jpg'), createFile('c.jpg')] as const;

test.each([
  ['are added up to the maximum', [a], [b, c], 2, { pictures: [a, b], hasOnlyPictures: true }],
  ['replace the only picture of a job', [a], [b], 1, { pictures: [b], hasOnlyPictures: true }],
  [
    'leave out other files',
    [a],
    [createFile('b.pdf', 'application/pdf')],
    1,
    { pictures: [a], hasOnlyPictures: false },
  ],
])('picked pictures %s', (_, current, picked, maxPictures, expected) => {
  expect(addPickedPictures(current, picked, maxPictures)).toEqual(expected);
});

test('the cover is the first picture, the others keep their order', () => {
  expect(moveToFront(['a', 'b', 'c', 'd'], 2)).toEqual(['c', 'a', 'b', 'd']);
});
