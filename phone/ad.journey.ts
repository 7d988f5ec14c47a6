import { expect, it } from 'vitest';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { makeBackend } from '../dev/backend/backend';
import { oddAds } from '../dev/backend/data/oddAds';
import { isIPhone } from './bundle';
import { control } from './control';
import { startPhone } from './phone';
import { startSignedIn } from './signedIn';
import { createTranslator } from './translator';

const cars = { categoryId: CATEGORIES_IDS.Vehicles, zelNextCategory: 'vehicles' };
const items = { categoryId: CATEGORIES_IDS.Items };
const homes = { categoryId: CATEGORIES_IDS.Properties, zelNextCategory: 'properties', propertyCategoryId: 3 };

type Phone = Awaited<ReturnType<typeof startPhone>>;
type AdParams = { categoryId: number; [name: string]: unknown };

/** Opens the page of an ad as soon as the phone has started. */
async function openAd(id: number, adParams: AdParams, start: Phone | Promise<Phone> = startPhone()) {
  const phone = await start;
  // Wait until the splash screen has closed.
  await phone.advance(2000);
  await phone.onBench((bench, params) => bench.navigate('DetailedScreen', params), { id, ...adParams });
  await phone.advance(600);
  return phone;
}

/** Each list has texts of the ad's page, from top to bottom. */
it.each<[string, number, AdParams, en: string[], ar: string[]]>([
  [
    'a car',
    oddAds.carWithTwoNumbers,
    cars,
    ['90,000 QAR', 'Cars Details', 'Rear camera', 'أم سارة', 'Related Ads'],
    ['ر.ق', 'تفاصيل سيارات', 'كاميرا خلفية', 'أم سارة', 'إعلانات مشابهة'],
  ],
  [
    'a motorcycle',
    900101,
    { categoryId: CATEGORIES_IDS.Vehicles },
    ['Motorcycles', 'Helmet size M goes with it.', 'Offered', 'Noor Demo'],
    ['دراجات نارية', 'Helmet size M goes with it.', 'معروض', 'Noor Demo'],
  ],
  [
    'a phone',
    900322,
    { categoryId: CATEGORIES_IDS.MobileDevices },
    ['Storage', '256 GB', 'Offered'],
    ['السعة', '256 GB', 'معروض'],
  ],
  ['a service', 902038, { categoryId: CATEGORIES_IDS.Services }, ['350 QAR', 'All of Qatar'], ['ر.ق', 'كل قطر']],
  [
    'a job',
    902636,
    { categoryId: CATEGORIES_IDS.Jobs },
    [
      'Part time',
      'Job Details',
      'Residence permit that can be transferred',
      'Employer Details',
      'Seven Palms Properties',
    ],
    ['دوام جزئي', 'تفاصيل وظيفة', 'المهارات والخبرات المطلوبة', 'تفاصيل جهة العمل', 'Seven Palms Properties'],
  ],
  [
    'a job seeker',
    903143,
    { categoryId: CATEGORIES_IDS.JobSeeker },
    ['Full time', 'Professional Profile', 'Jobseeker Details', 'Manager', 'أم سارة'],
    ['دوام كامل', 'الملف المهني', 'تفاصيل باحث عن عمل', 'مدير', 'أم سارة'],
  ],
  [
    'a home',
    528001,
    homes,
    ['Old Airport, Doha', 'Unfurnished', 'Balcony', '- Metro, Red Line', '27,099.72 QAR', 'Fatima Hassan'],
    ['المطار القديم, الدوحة', 'غير مفروش', 'شرفة', '- Metro, Red Line', 'Loan amount:', 'Fatima Hassan'],
  ],
  [
    'a home abroad',
    oddAds.homeAbroad,
    { ...homes, categoryId: CATEGORIES_IDS.InternationalProperties, propertyCategoryId: 5 },
    ['Trabzon, Turkey', 'Shared pool', 'Loan amount:', 'Blue Dhow Properties'],
    ['طرابزون, تركيا', 'مسبح مشترك', 'Loan amount:', 'Blue Dhow Properties'],
  ],
])('the page of %s shows its details in both languages', async (_, id, adParams, en, ar) => {
  for (const [language, words] of Object.entries({ en, ar })) {
    const phone = await openAd(id, adParams, startPhone({ language: language === 'ar' ? 'ar' : 'en' }));
    for (const text of words) await phone.scrollTo(new RegExp(text));
    expect(phone.errors).toEqual([]);
  }
});

it.each(['en', 'ar'] as const)('an ad opens its location on the map and in a map app: %s', async (language) => {
  const phone = await openAd(oddAds.richText, items, startPhone({ language }));
  const texts = {
    en: { map: 'View on Map', place: 'West Bay, Doha', street: 'Street Number', open: 'Open in Maps' },
    ar: { map: 'عرض على الخريطة', place: 'الخليج الغربي، الدوحة', street: 'رقم الشارع', open: 'فتح في الخرائط' },
  }[language];
  await phone.press(texts.map);
  await phone.sees(texts.street);
  await phone.press(texts.open);
  const place = encodeURIComponent(texts.place);
  const link = isIPhone ? `maps:0,0?q=${place}@25.3215,51.5291` : `geo:25.3215,51.5291?q=25.3215,51.5291(${place})`;
  expect(phone.services.opened).toEqual([link]);
  // The map's pin and the panel below it both show the location.
  expect(phone.texts().filter((text) => text === texts.place)).toHaveLength(2);
  expect(phone.errors).toEqual([]);
});

it('a picture opens in full screen, and a long swipe down closes it', async () => {
  const phone = await openAd(oddAds.thirtyPictures, items);
  const page = phone.texts();
  await phone.drag('Picture 1', { x: -200 });
  await phone.press('Picture 2');
  const isFullScreen = () => phone.texts().length === 0;
  expect(isFullScreen()).toBe(true);
  await phone.drag('Picture 2', { y: 100 });
  expect(isFullScreen()).toBe(true);
  await phone.drag('Picture 2', { y: 250 });
  expect(phone.texts()).toEqual(page);
  expect(phone.errors).toEqual([]);
});

/** Opens an ad for which the server sends this record. */
async function openAdFromServer(item: object) {
  const backend = makeBackend();
  await control(backend).fault({ match: 'POST /site/api/v4/detail-ads', body: { item: { id: 7, ...item } } });
  return openAd(7, items, startPhone({ backend }));
}

it.each<[what: string, body: string, ...words: string[]]>([
  ['nested deeply', `${'<b>'.repeat(400)}5550 1234${'</b>'.repeat(400)} Sofa`, 'Show Contact Sofa'],
  ['never closed', `${'<div>'.repeat(20_000)}Sofa`, 'Sofa'],
  ['full of blank lines', `Sofa${'\n'.repeat(1000)}`, 'Sofa'],
  ['full of blanks', `${' '.repeat(100_000)}Sofa`, 'Sofa'],
  ['styled endlessly', `<b style="${'a:b;'.repeat(25_000)}">Sofa</b>`, 'Sofa'],
  ['in old markup', '<font size="7">Sofa</font>', 'Sofa'],
  ['in tags of its own', 'Sofa <new> for <constructor>5,000', 'Sofa for 5,000'],
  [
    'from an office',
    '<xml><w:View>Normal</w:View></xml><label>Km:</label> 5<table><caption>Sofa</caption></table>',
    'Km: 5',
    'Sofa',
  ],
  ['hidden in part', 'Sofa<span style="display: none">, broken</span><p style="display:none">Old</p>', 'Sofa'],
  ['endless', `${'<b></b>'.repeat(2000)}Sofa <i>5550 1234</i>`, 'Sofa 5550 1234'],
  ['a list of lists', '<ul><li>Sofa'.repeat(3), 'Sofa', 'Sofa', 'Sofa'],
  ['a list without end', `${'<ul><li>'.repeat(25)}Sofa`, 'Sofa'],
])('a description that is %s is displayed without breaking the page', async (_, body, ...words) => {
  const phone = await openAdFromServer({ title: 'Bare', body });
  expect(phone.texts()).toEqual(['Bare', 'Description', ...words, 'Posted By', '-', 'SMS', 'Call', 'WhatsApp']);
  expect(phone.errors).toEqual([]);
});

it.each([
  [3, ''],
  [3, '+03:00'],
  [0, 'Z'],
])('the age of an ad is correct if the server time is %i hours ahead with the time zone "%s"', async (ahead, zone) => {
  const time = new Date(Date.now() + (ahead - 2) * 3_600_000).toISOString().slice(0, 19);
  const phone = await openAdFromServer({ title: 'Bare', updated_time: time + zone });
  await phone.sees('2 hours ago');
});

it('missing pictures, coordinates and sellers cannot be opened', async () => {
  const phone = await openAdFromServer({ title: 'Bare', location: 'Doha', map_location: 'POINT (0 0)' });
  const page = phone.texts();
  expect(page).toEqual(['Bare', 'Doha', 'Posted By', '-', 'SMS', 'Call', 'WhatsApp']);
  await expect(phone.press('Picture 1')).rejects.toThrow();
  // A missing seller has a dash instead of a name.
  await phone.press('-');
  expect(phone.texts()).toEqual(page);
  expect(phone.errors).toEqual([]);
});

it.each(['en', 'ar'] as const)('the user selects one of the phone numbers of the seller: %s', async (language) => {
  const translate = createTranslator(language);
  const phone = await openAd(oddAds.carWithTwoNumbers, cars, startPhone({ language }));
  await phone.press(translate('Call'));
  await phone.sees(translate('Continue with'));
  await phone.press('+97405550191');
  await phone.press('+97405550190');
  await phone.press(translate('Close'));
  expect(phone.services.opened).toEqual(['tel:+97405550191', 'tel:+97405550190']);

  phone.services.schemes.push('whatsapp');
  await phone.press(translate('WhatsApp'));
  expect(phone.services.opened.at(-1)).toMatch(/^whatsapp:\/\/send\?phone=\+97405550192&text=.*310036/);

  await openAd(oddAds.carWithoutNumber, cars, phone);
  await phone.press(translate('SMS'));
  await phone.sees(translate('Phone number not available'));
  expect(phone.services.opened).toHaveLength(3);
});

it.each(['en', 'ar'] as const)(
  'a visitor has to sign in before reporting an ad, and then tap again: %s',
  async (language) => {
    const translate = createTranslator(language);
    const phone = await openAd(oddAds.richText, items, startPhone({ language }));
    await phone.press(translate('More options'));
    await phone.press(translate('Report Ad'));
    await phone.type(translate('Username or Email'), 'demo');
    await phone.type(translate('Password'), 'demo1234\n');
    await phone.sees('Two armchairs with side table');
    await phone.advance(3000);
    expect(phone.texts()).not.toContain('Thank you. We will look at this ad.');
    await phone.press(translate('More options'));
    await phone.press(translate('Report Ad'));
    await phone.sees('Thank you. We will look at this ad.');
    expect(phone.errors).toEqual([]);
  },
);

it('a visitor who signs in as the seller of the ad gets to the own profile', async () => {
  const phone = await openAd(900322, { categoryId: CATEGORIES_IDS.MobileDevices });
  await phone.scrollTo('Posted By');
  await phone.press('Posted By');
  await phone.type('Username or Email', 'demo');
  await phone.type('Password', 'demo1234\n');
  await phone.sees('User Profile');
  expect(phone.errors).toEqual([]);
});

it.each(['en', 'ar'] as const)('opening a deleted ad shows a message and goes back: %s', async (language) => {
  const phone = await openAd(1, items, startPhone({ language }));
  await phone.sees('This ad is no longer here.');
  await phone.sees(/^(Vehicles|مركبات)$/);
  expect(phone.errors).toEqual([]);
});

it.each(['en', 'ar'] as const)('an ad that was opened before can be read offline: %s', async (language) => {
  const phone = await openAd(528001, homes, startPhone({ language }));
  await phone.back();
  await phone.back();
  phone.services.isOnline = false;
  const next = await startPhone({ language, services: phone.services });
  await next.press(/^Own your 3 bedroom home in Old Airport/);
  await next.advance(3000);
  await next.scrollTo('Fatima Hassan');
  expect(next.errors).toEqual([]);
});

it('the mortgage is recalculated while typing, with Latin and Arabic digits', async () => {
  const phone = await openAd(528001, homes);
  await phone.scrollTo('Loan amount:');
  for (const [rate, monthly] of [
    ['4.', '23,083.89 QAR'],
    ['4.5', '23,629.56 QAR'],
    ['٧٫٥٣', '27,099.72 QAR'],
  ] as const) {
    await phone.type('Interest Rate', rate);
    expect(phone.texts()).toContain(monthly);
  }
  await phone.press('Loan Type');
  await phone.press('5 Years');
  await phone.press('Done');
  await phone.sees('5 Years');
  expect(phone.texts()).toContain('45,719.03 QAR');
  expect(phone.errors).toEqual([]);
});

it('owners can delete their ad from its page, which then closes', async () => {
  const phone = await startSignedIn();
  await phone.sees('Vehicles');
  await phone.press('My Ads');
  await phone.press(/^Chevrolet Camaro/);
  await phone.sees('Edit Ad');
  expect(phone.texts()).not.toContain('Call');
  await phone.press('More options');
  await phone.press('Delete');
  await phone.press('Cancel');
  await phone.press('More options');
  await phone.press('Delete');
  await phone.sees('Do you really want to remove this ad?');
  await phone.press('Remove');
  await phone.sees('See all Properties');
  await phone.advance(1000);
  expect(phone.texts()).not.toContain('Chevrolet Camaro SS 2026');
  expect(phone.errors).toEqual([]);
});
