import type { CDPSession, Page } from 'playwright-core';

/** How far the longest list of a page scrolls. */
export const scrollLength = (page: Page) =>
  page.evaluate(() =>
    Math.max(...[...document.querySelectorAll('*')].map((box) => box.scrollHeight - box.clientHeight)),
  );

/** Moves a page as a quick finger does; up the page is less than 0. */
export const scroll = (tools: CDPSession, yDistance: number) =>
  tools.send('Input.synthesizeScrollGesture', { x: 200, y: 500, yDistance, speed: 2000, gestureSourceType: 'mouse' });
