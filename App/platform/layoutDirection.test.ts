import { expect, test, vi } from 'vitest';

test.each([
  ['ar-QA', '', true],
  ['en-GB', '', false],
  ['ar-QA', 'ltr', false],
])('a browser in %s, with "%s" as the saved direction, runs from right to left: %s', async (language, saved, isRTL) => {
  vi.stubGlobal('navigator', { language });
  localStorage.setItem('zellora:direction', saved);
  vi.resetModules();
  expect((await import('./layoutDirection')).layoutDirection.isRTL).toBe(isRTL);
});
