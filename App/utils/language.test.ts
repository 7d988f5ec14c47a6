import { expect, test, vi } from 'vitest';

const restartApp = vi.hoisted(() => vi.fn());
vi.mock('@/platform/restartApp', () => ({ restartApp }));

/** Loads the modules again, like a restart of the app. */
async function start() {
  vi.resetModules();
  const { i18nReady } = await import('@/i18n/I18nSetup');
  await i18nReady;
  const { default: i18next } = await import('i18next');
  const { isRTL } = await import('@/platform/flags');
  const { changeLanguage } = await import('./language');
  return { i18next, isRTL, changeLanguage };
}

test('the app restarts in the other language', async () => {
  for (const [language, rtl] of [
    ['en', false],
    ['ar', true],
    ['en', false],
  ] as const) {
    const { i18next, isRTL, changeLanguage } = await start();
    expect([i18next.language, isRTL]).toEqual([language, rtl]);
    restartApp.mockClear();
    await changeLanguage();
    expect(restartApp).toHaveBeenCalled();
  }
});

test('if changing the language fails, the app stays as it is', async () => {
  const { i18next, isRTL, changeLanguage } = await start();
  restartApp.mockClear();
  const failing = vi.spyOn(i18next, 'changeLanguage').mockRejectedValue(new Error('No texts'));
  await changeLanguage();
  failing.mockRestore();
  expect((await start()).isRTL).toBe(isRTL);
  expect(restartApp).not.toHaveBeenCalled();
});
