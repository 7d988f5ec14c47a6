import { expect, it } from 'vitest';
import { canCollapseHeader, getSnapOffset, ignoreSmallHeightChange } from './headerCollapse';

it('never leaves a header half closed', () => {
  expect([0, 10, 25, 40, 300].map((offset) => getSnapOffset(offset))).toEqual([undefined, 0, 40, undefined, undefined]);
  expect([25, 35].map((offset) => getSnapOffset(offset, 30))).toEqual([0, 40]);
});

it('collapses the header only if the content is much taller than its view', () => {
  expect([750, 751].map((content) => canCollapseHeader({ view: 600, content }))).toEqual([false, true]);
  expect(canCollapseHeader({ view: 0, content: 2000 })).toBe(false);
});

it('ignores small height changes, which the collapsing header causes itself', () => {
  expect([449.9, 450, 649.9, 650].map((height) => ignoreSmallHeightChange(600, height, 50))).toEqual([
    449, 600, 600, 650,
  ]);
});
