import { expect, test } from 'vitest';
import { getPopoverPosition } from './getPopoverPosition';

const screen = { width: 390, height: 800 };
const menu = { width: 160, height: 200 };
const button = (x: number, y: number) => ({ x, y, width: 40, height: 40 });

test.each([
  ['below its button, aligned with the end', button(300, 100), 'end', false, { top: 145, start: 180 }],
  ['aligned with the start of its button', button(100, 100), 'start', false, { top: 145, start: 100 }],
  ['mirrored in right-to-left layouts', button(50, 100), 'end', true, { top: 145, start: 180 }],
  ['above a button at the bottom of the screen', button(300, 700), 'end', false, { top: 495, start: 180 }],
  ['within the edges of the screen', button(5, 100), 'end', false, { top: 145, start: 8 }],
] as const)('a menu opens %s', (_, anchor, align, rtl, position) => {
  expect(getPopoverPosition(anchor, menu, screen, { align, gap: 5, rtl })).toEqual(position);
});

test('a menu that fits neither above nor below its button stays on the screen', () => {
  const tall = { width: 160, height: 700 };
  expect(getPopoverPosition(button(300, 400), tall, screen, { align: 'end', gap: 0, rtl: false }).top).toBe(92);
});
