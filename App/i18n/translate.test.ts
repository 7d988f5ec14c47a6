import i18next from 'i18next';
import { afterEach, expect, test } from 'vitest';
import { t, useTranslation } from './translate';

afterEach(() => i18next.changeLanguage('en'));

const switchToArabic = () => i18next.changeLanguage('ar');

test('values are inserted unchanged, and only formatted as numbers if the text says so', () => {
  expect(t('dropDownOptions:publish')).toBe('Publish');
  expect(t('myAdScreen:sellerEmptyList', { seller: 'A & <b>B</b> $t(common:yes) {{x}}' })).toBe(
    "A & <b>B</b> $t(common:yes) {{x}} doesn't have any active ad.",
  );
  expect(t('common:ads', { noOfAds: 1234 })).toBe('1234 ADS');
  expect(t('adForm:subSection', { index: 1234 })).toBe('Type 1,234');
  switchToArabic();
  expect(t('adForm:subSection', { index: 1234 })).toBe(`النوع ${new Intl.NumberFormat('ar').format(1234)}`);
  expect(t('formValidation:rangeError', { field: 'السنة' })).toContain('السنة');
});

test('the plural form is used if there is one', () => {
  expect(t('alertZel:imagesAlert', { count: 1 })).toBe('You need to upload at least 1 image');
  expect(t('alertZel:imagesAlert', { count: 3 })).toBe('You need to upload at least 3 images');
  expect(t('alertZel:imagesMaxAlert', { count: 20 })).toBe("You can't pick more than 20 images");
});

test('namespaces are searched in order, each of them in both languages', () => {
  const { t: raffle } = useTranslation(['registration', 'alertZel', 'formValidation']);
  expect(raffle('cancel')).toBe('Cancel');
  expect(raffle('sureExit')).toBe('Are you sure you want to exit?');
  expect(raffle('common:currency')).toBe('QAR');
  expect(raffle(['nowhere' as string, 'skip'])).toBe('Skip');
  switchToArabic();
  expect(raffle('raffleAcceptTerms')).toBe('أوافق على');
  expect(raffle('updateProfile')).toBe('Update Profile');
});

test('a reference to another text uses the current language', () => {
  expect(t('bottomTabs:email')).toBe('Apply (Email)');
  switchToArabic();
  expect(t('bottomTabs:email')).toBe(`${t('iconHeader:APPLY')} (${t('adForm:email')})`);
  expect(t('RewardsHistoryScreen:userProfile')).toBe('سجل المكافآت');
});

test.each([
  ['common:L', 'L'],
  ['common:undefined', ''],
  ['Error: card declined', 'Error: card declined'],
  ['error: card declined', 'error: card declined'],
  ['https://pay.test:8080/a?b=c', 'https://pay.test:8080/a?b=c'],
  ['Pay {{count}} for $t(common:yes)', 'Pay {{count}} for $t(common:yes)'],
  ['errors', 'errors'],
  ['constructor', 'constructor'],
])('a text that is not a key stays unchanged: %s', (text, shown) => {
  expect(useTranslation('alertZel').t(text as string)).toBe(shown);
  expect(t(text as string, { count: 2 })).toBe(shown);
});

test('an unknown key is a type error', () => {
  // @ts-expect-error
  t('common:nowhere');
  // @ts-expect-error
  t('cancel');
  // @ts-expect-error
  useTranslation('common').t('sureExit');
  // @ts-expect-error
  useTranslation('comon');
});
