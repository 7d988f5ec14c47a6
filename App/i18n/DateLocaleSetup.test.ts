import dayjs from 'dayjs';
import { expect, test, vi } from 'vitest';
import { layoutDirection } from '@/platform/layoutDirection';

const now = '2026-03-15T12:00:00Z';
const expectedTexts = [
  ['2026-03-15T13:00:00Z', 'Just now', 'نُشر الآن'],
  ['2027-03-15T12:00:00Z', 'Just now', 'نُشر الآن'],
  ['2026-03-15T11:59:50Z', 'a few seconds ago', 'قبل بضع ثوان'],
  ['2026-03-15T11:59:00Z', '1 minute ago', '١ دقيقة مضت'],
  ['2026-03-15T11:50:00Z', '10 minutes ago', '10 دقائق مضت '],
  ['2026-03-15T11:00:00Z', '1 hour ago', '١ ساعة مضت'],
  ['2026-02-14T12:00:00Z', '1 month ago', '١ شهرمضت'],
  ['2023-03-15T12:00:00Z', '3 years ago', '3 سنوات مضت'],
] as const;

test.each([
  { rtl: false, language: 'en', column: 1, month: 'Mar 2026' },
  { rtl: true, language: 'ar', column: 2, month: 'مارس 2026' },
])(
  'the app and its dates are in the language $language if right-to-left is $rtl',
  async ({ rtl, language, column, month }) => {
    layoutDirection.force(rtl);
    vi.resetModules();
    await import('./DateLocaleSetup');
    const { currentLanguage } = await import('./translate');

    expect(currentLanguage()).toBe(language);
    expect(dayjs(now).format('MMM YYYY')).toBe(month);
    expect(expectedTexts.map(([time]) => dayjs(time).from(now))).toEqual(expectedTexts.map((row) => row[column]));
  },
);
