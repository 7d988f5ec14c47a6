import { expect, test } from 'vitest';
import { beside } from './beside';

const room = { width: 390, height: 800 };
const menu = { width: 160, height: 200 };
const button = (x: number, y: number) => ({ x, y, width: 40, height: 40 });

test.each([
  ['under its button, at its end', button(300, 100), 'end', false, { top: 145, start: 180 }],
  ['at its start', button(100, 100), 'start', false, { top: 145, start: 100 }],
  ['mirrored', button(50, 100), 'end', true, { top: 145, start: 180 }],
  ['over a button at the bottom', button(300, 700), 'end', false, { top: 495, start: 180 }],
  ['never off the screen', button(5, 100), 'end', false, { top: 145, start: 8 }],
] as const)('a menu opens %s', (_, anchor, align, rtl, place) => {
  expect(beside(anchor, menu, room, { align, gap: 5, rtl })).toEqual(place);
});

test('a menu taller than the room on either side stays whole', () => {
  const tall = { width: 160, height: 700 };
  expect(beside(button(300, 400), tall, room, { align: 'end', gap: 0, rtl: false }).top).toBe(92);
});
