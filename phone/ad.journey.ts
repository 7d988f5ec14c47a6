import { expect, it } from 'vitest';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { makeBackend } from '../dev/backend/backend';
import { oddAds } from '../dev/backend/data/oddAds';
import { isIPhone } from './bundle';
import { control } from './control';
import { type Phone, startPhone } from './phone';
import { Services } from './services';
import { startSignedIn } from './signedIn';
import { createTranslator } from './translator';

const cars = { categoryId: CATEGORIES_IDS.Vehicles, zelNextCategory: 'vehicles' };
const items = { categoryId: CATEGORIES_IDS.Items };
const homes = { categoryId: CATEGORIES_IDS.Properties, zelNextCategory: 'properties', propertyCategoryId: 3 };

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

/** Expands all sections of an ad's page, and returns its texts above the related ads. */
async function readAdPage(phone: Phone) {
  // All of the page is visible at once.
  await phone.resize(5000);
  await phone.sees('Related Ads');
  for (const label of ['View More', 'Read More']) while (phone.texts().includes(label)) await phone.press(label);
  const texts = phone.texts();
  return texts.slice(0, texts.indexOf('Related Ads'));
}

/** The first list has all texts of the ad's page, the second one some in Arabic. Both go from top to bottom. */
it.each<[string, number, AdParams, en: string, ar: string[]]>([
  [
    'a car',
    oddAds.carWithTwoNumbers,
    cars,
    `Vehicles | Cars | 2 months ago
    BMW X5 xDrive40i 2026 | 298,500 QAR | Ain Khaled, Al Rayyan | View on Map
    Cars Details | Make | BMW | Model | X5 | Trim | xDrive40i | Year | 2026 | Mileage | 12,500 | Engine Size | 3
    Color | Red | Inside Color | Black | Cylinder | 6 | Seat | 5 | Number of Doors | 5 | Seat Type | Leather
    Wheel drive | Four-wheel drive | Gear Type | Automatic | Fuel Type | Petrol | Service History | Partial
    Imported | GCC specification | Insurance Type | Comprehensive
    Under Warranty | Expires on November 2030 | Computer Check | Download Report | View Less
    Description
    Very well kept and garaged, with two keys. You can bring your own mechanic. Price is slightly negotiable.
    Features | Cooled seats | Sunroof | 360° camera | Keyless entry
    Posted By | dunes.motors`,
    ['ر.ق', 'تفاصيل سيارات', 'فتحة سقف', 'dunes.motors', 'إعلانات مشابهة'],
  ],
  [
    'a motorcycle',
    900101,
    { categoryId: CATEGORIES_IDS.Vehicles },
    `Vehicles | Motorcycles | 12 days ago
    Yamaha R6 2019, 11,000 km | 24,500 QAR | Madinat Khalifa, Doha | View on Map
    Motorcycles Details | Make | Yamaha | Model | R6 | Year | 2019 | Kilometres | 11000 | Condition | Good
    Delivery | Can be delivered | View Less
    Description | Registered until June, new chain and rear tyre. | Helmet size M goes with it.
    Ad Type | Offered | Posted By | Noor Demo`,
    ['دراجات نارية', 'Helmet size M goes with it.', 'معروض', 'Noor Demo'],
  ],
  [
    'a phone',
    900322,
    { categoryId: CATEGORIES_IDS.MobileDevices },
    `Mobile Phones & Tablets | Mobile Phones | 13 hours ago
    iPhone 16 Pro Max 256 GB, one owner | 4,070 QAR | Madinat Khalifa, Doha | View on Map
    Mobile Phones Details | Make | Apple | Model | iPhone 16 Pro Max | Storage | 256 GB | Condition | Good
    Delivery | Pick up only | View Less
    Description | Always in a case with a screen protector. | You can test it before you pay.
    Ad Type | Offered | Posted By | Noor Demo`,
    ['السعة', '256 GB', 'معروض'],
  ],
  [
    'a service',
    902038,
    { categoryId: CATEGORIES_IDS.Services },
    `Services | Cleaning | 3 days ago
    Deep cleaning for flats and villas | 350 QAR | Madinat Khalifa, Doha | View on Map
    Cleaning Details | Service Area | All of Qatar
    Description | Team of four with our own machines. | Move-in and move-out cleaning, same week.
    Ad Type | Offered | Posted By | Noor Demo`,
    ['ر.ق', 'كل قطر'],
  ],
  [
    'a service without a price',
    902090,
    { categoryId: CATEGORIES_IDS.Services },
    `Services | Renovation & Contracting | 2 days ago
    Villa renovation and extensions | Price on request | Old Airport, Doha | View on Map
    Renovation & Contracting Details | Service Area | All of Qatar
    Description | Drawings, permit and work from one hand. | Ask to see our finished projects.
    Ad Type | Offered | Posted By | Oryx Facility Services`,
    ['السعر عند الطلب', 'كل قطر'],
  ],
  [
    'a job',
    902636,
    { categoryId: CATEGORIES_IDS.Jobs },
    `Job | Design & Creative | 6 days ago
    Featured | Graphic Designer - join now | Part time | Al Waab, Al Rayyan | View on Map
    Description | You will design posts, brochures and short videos.
    We offer fixed hours, a transferable visa and a bonus after the first year.
    The position is open from next month. | Read Less
    Job Details | Job Role | Design & Creative | Position | Graphic Designer | Employment Type | Part time
    Job Level | Entry level | Language | Arabic, English | Years of Experience | Less than 1 year
    Salary Range | Up to QAR 3,000 | Gender | Any | Applicant Location | In Qatar | View Less
    Desired Skills & Experience | Good English and Arabic | Friendly with customers and colleagues
    Residence permit that can be transferred
    Employer Details | Employer Type | Company | Employer Name | Seven Palms Properties | Employer Size | 11 to 50
    Employer Industry | Real Estate | View Less
    Posted By | Seven Palms Properties`,
    ['دوام جزئي', 'تفاصيل وظيفة', 'المهارات والخبرات المطلوبة', 'تفاصيل جهة العمل', 'Seven Palms Properties'],
  ],
  [
    'a job seeker',
    903143,
    { categoryId: CATEGORIES_IDS.JobSeeker },
    `Jobseeker | Construction | 1 month ago | مشرفة موقع – أبحث عن عمل | Full time
    Professional Profile | أجيد متابعة السلامة والجودة في موقع البناء.
    أقيم في قطر وأعرف السوق المحلي، وأتحدث العربية والإنجليزية وألتزم بالمواعيد وأعمل بهدوء تحت الضغط.
    أبحث عن شركة أستقر فيها وأتطور معها، ويمكنني البدء خلال أسبوعين من الآن. | Read Less
    Jobseeker Details | Job Category | Construction | Employment Type | Full time | Job Level | Manager
    Position | Site Supervisor | Years of Experience | 4 to 7 years | Gender | Female | Nationality | Jordanian
    Language | Arabic, English | Location | Al Erkyah, Lusail | View Less
    Posted By | أم سارة`,
    ['دوام كامل', 'الملف المهني', 'تفاصيل باحث عن عمل', 'مدير', 'أم سارة'],
  ],
  [
    'a home for sale',
    528001,
    homes,
    `Properties | Apartment | 17 days ago | Featured
    Own your 3 bedroom home in Old Airport | 2,850,000 QAR | Old Airport, Doha | View on Map
    Apartment Details | Property Bedroom | 3 | Property Bathroom | 3 | Property Furnishing | Unfurnished
    AC Type | Central | Kitchen | Closed | Parking | 1 | Square Meters | 189 | Commission | None
    Reference Number | ZP-528001 | Real Estate Type | Freehold | Down payment | 20 % | View Less
    Description
    Bought for the family, now we need more space. All papers are ready, bank finance is possible.
    Features | Pets allowed | Balcony
    Nearby Amenities | Metro | - Metro, Green Line | - Metro, Red Line
    Medical Facilities | - North General Hospital | Schools | - Sidra Street Academy
    Mortgage Calculator | Property Price | 2,850,000 | QAR | Down Payment | 570,000 QAR | 20%
    Interest Rate | 7.53 | % | Loan Type | 10 Years
    Monthly repayments: | 27,099.72 QAR | Loan amount: | 2,280,000 QAR
    Posted By | Fatima Hassan`,
    ['المطار القديم, الدوحة', 'غير مفروش', 'شرفة', '- Metro, Red Line', 'Loan amount:', 'Fatima Hassan'],
  ],
  [
    'a home to rent',
    520001,
    { ...homes, propertyCategoryId: 1 },
    `Properties | Apartment | 9 hours ago
    Fully furnished 2 bedroom in West Bay, ready now | 11,250 QAR/Month | West Bay, Doha | View on Map
    Apartment Details | Property Bedroom | 2 | Property Bathroom | 2 | Property Furnishing | Furnished
    AC Type | Split | Kitchen | Open | Parking | 2 | Square Meters | 136 | Rental Period | One year | Deposit | None
    Commission | None | Free Months | None | Reference Number | ZP-520001 | Real Estate Type | Usufruct
    Kahramaa | Excluded | Internet | Excluded | View Less
    Description
    Well maintained, AC in every room, repairs within the day. Viewing at weekends, too.
    Features | Built-in wardrobes | Sea view | Shared pool | Gym
    Nearby Amenities | Medical Facilities | - Corniche Family Clinic | - North General Hospital
    Metro | - Metro, Green Line | Schools | - Doha Grove Primary School
    Posted By | Maria Santos`,
    ['خزائن حائط', 'مسبح مشترك'],
  ],
  [
    'a home abroad',
    oddAds.homeAbroad,
    { ...homes, categoryId: CATEGORIES_IDS.InternationalProperties, propertyCategoryId: 5 },
    `International Properties | Apartment | 13 days ago
    2 bedroom apartment for sale in Trabzon, instalments over 5 years | 960,000 QAR | Trabzon, Turkey | View on Map
    Apartment Details | Property Bedroom | 2 | Property Bathroom | 2 | Property Furnishing | Furnished
    AC Type | Central | Kitchen | Open | Parking | 2 | Square Meters | 137 | Commission | None
    Reference Number | ZP-536001 | Real Estate Type | Usufruct | Down payment | 10 % | View Less
    Description
    Good light from two sides, quality finishing and a practical layout. Bank finance is possible.
    Features | Balcony | Gym | Pets allowed | Shared pool
    Mortgage Calculator | Property Price | 960,000 | QAR | Down Payment | 192,000 QAR | 20%
    Interest Rate | 7.53 | % | Loan Type | 10 Years
    Monthly repayments: | 9,128.33 QAR | Loan amount: | 768,000 QAR
    Posted By | Blue Dhow Properties`,
    ['طرابزون, تركيا', 'مسبح مشترك', 'Loan amount:', 'Blue Dhow Properties'],
  ],
])('the page of %s shows its details in both languages', async (_, id, adParams, en, ar) => {
  const phone = await openAd(id, adParams);
  expect(await readAdPage(phone)).toEqual(en.split(/ \| |\n\s+/));
  const arabicPhone = await openAd(id, adParams, startPhone({ language: 'ar' }));
  for (const text of ar) await arabicPhone.scrollTo(new RegExp(text));
});

it.each(['en', 'ar'] as const)('an ad opens its location on the map and in a map app: %s', async (language) => {
  const backend = makeBackend();
  const phone = await openAd(
    oddAds.richText,
    items,
    startPhone({ backend, language, services: Services.withFirebase() }),
  );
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
  expect(phone.services.events).toContainEqual(
    expect.objectContaining({
      name: 'ad_actions',
      actionType: 'Map',
      adId: String(oddAds.richText),
      userId: 'Anonymous User',
    }),
  );
  // The map's pin and the panel below it both show the location.
  expect(phone.texts().filter((text) => text === texts.place)).toHaveLength(2);
  // Coming back to the ad doesn't count as another view.
  await phone.back();
  await phone.sees(texts.map);
  expect(await control(backend).statistics(oddAds.richText)).toEqual(['view Detail_Screen classified 1023']);
});

it('the map of a property shows its address, and abroad only its country and city', async () => {
  const phone = await openAd(528001, homes);
  const readMap = async () => {
    await phone.press('View on Map');
    await phone.sees('Map');
    return phone.texts().join(' | ');
  };
  expect(await readMap()).toMatch(
    /Old Airport, Doha \| 45 \| Zone Number \| 368 \| Street Number \| 13 \| Building Number$/,
  );
  const homeAbroad = { ...homes, categoryId: CATEGORIES_IDS.InternationalProperties, propertyCategoryId: 5 };
  await openAd(oddAds.homeAbroad, homeAbroad, phone);
  expect(await readMap()).toBe('Map | Trabzon | Country | Turkey | City | Trabzon');
});

it.each<[language: 'en' | 'ar', what: string, id: number, adParams: AdParams, pictures: RegExp[]]>([
  [
    'en',
    'a home',
    528001,
    homes,
    [/tower%2F7-1/, /emptyhall%2F1-1/, /emptyhall%2F2-1/, /kitchen%2F4-1/, /bathroom%2F5-1/],
  ],
  ['ar', 'an item', oddAds.richText, items, [/armchair-blue\/2-1/, /armchair-blue\/2-2/, /armchair-blue\/2-3/]],
])(
  'the user swipes through the pictures in full screen and back (%s, %s)',
  async (language, _, id, adParams, pictures) => {
    const translate = createTranslator(language);
    const phone = await openAd(id, adParams, startPhone({ language }));
    // Arabic pages run from right to left.
    const forward = { x: language === 'ar' ? 200 : -200 };
    const back = { x: -forward.x };
    const getName = (index: number) => `${{ en: 'Picture', ar: 'صورة' }[language]} ${index + 1}`;
    const getPicture = () => phone.pictures().at(-1);
    for (const [index, picture] of pictures.entries()) {
      expect(getPicture()).toMatch(picture);
      await phone.drag(getName(index), forward);
    }
    // After the last one, there is nothing to swipe to.
    const [nextToLast, last] = pictures.slice(-2);
    expect(getPicture()).toMatch(last!);
    const name = getName(pictures.length - 1);
    await phone.press(name);
    expect(phone.texts()).toEqual([]);
    expect(getPicture()).toMatch(last!);
    // A picture that is zoomed in is moved instead.
    await phone.pinch(name, 2);
    await phone.drag(name, back);
    expect(getPicture()).toMatch(last!);
    await phone.pinch(name, 0.3);
    await phone.drag(name, back);
    expect(getPicture()).toMatch(nextToLast!);
    await phone.press(translate('Close'));
    await phone.sees(translate('Description'));
  },
);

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
});

/** Opens an ad for which the server sends this record. */
async function openAdFromServer(item: object) {
  const backend = makeBackend();
  const { fault } = control(backend);
  await fault({ match: 'POST /site/api/v4/detail-ads', body: { item: { id: 7, ...item } } });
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
  // Some old ads only have the name of their seller.
  const item = { title: 'Bare', location: 'Doha', map_location: 'POINT (0 0)', poster: 'Sami' };
  const phone = await openAdFromServer(item);
  const page = phone.texts();
  expect(page).toEqual(['Bare', 'Doha', 'Posted By', 'Sami', 'SMS', 'Call', 'WhatsApp']);
  await expect(phone.press('Picture 1')).rejects.toThrow();
  await phone.press('Sami');
  expect(phone.texts()).toEqual(page);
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
  await phone.press('+97405550193');
  await phone.press(translate('Close'));
  expect(phone.services.opened.at(-1)).toMatch(/^whatsapp:\/\/send\?phone=\+97405550193&text=.*300001/);

  await openAd(oddAds.carWithoutNumber, cars, phone);
  await phone.press(translate('SMS'));
  await phone.sees(translate('Phone number not available'));
  expect(phone.services.opened).toHaveLength(3);

  // The number in the seller's account.
  await openAd(oddAds.carWithoutContacts, cars, phone);
  await phone.press(translate('Call'));
  expect(phone.services.opened[3]).toBe('tel:+97405550100');
});

const message = (path: string) =>
  encodeURIComponent(
    `Hello,\nI would like to get more information about this ad you posted on phone.test\n http://phone.test/web/${path}`,
  );

/** `buttons` maps the labels of the contact buttons to their names in Firebase's events. */
it.each<{
  what: string;
  id: number;
  adParams: AdParams;
  category: Record<string, string>;
  buttons: Record<string, string>;
  links: string[];
  statistics: string[];
  /** The number of the back end in events for the shared service, which doesn't count ads of the main site. */
  vertical?: string;
}>([
  {
    what: 'a car whose seller has two numbers',
    id: oddAds.carWithTwoNumbers,
    adParams: cars,
    category: { categoryId: '100556', categoryName: 'Vehicles', subCategoryId: '11234', subCategoryName: 'Cars' },
    buttons: { SMS: 'Sms', Call: 'Call', WhatsApp: 'Whatsapp' },
    links: [
      'http://phone.test/web/vehicles/300001',
      `sms:+97405550191${isIPhone ? '&' : '?'}body=${message('vehicles/300001 ')}`,
      'tel:+97405550191',
      `whatsapp://send?phone=+97405550193&text=${message('vehicles/300001')}`,
    ],
    statistics: [
      'view DetailedScreen',
      'shared_click DetailedScreen',
      'favorite_click DetailedScreen 5001',
      'sms_reveal DetailedScreen +97405550190',
      'sms_reveal DetailedScreen +97405550191',
      'sms_click DetailedScreen +97405550191',
      'call_reveal DetailedScreen +97405550190',
      'call_reveal DetailedScreen +97405550191',
      'call_click DetailedScreen +97405550191',
      'whatsapp_reveal DetailedScreen +97405550192',
      'whatsapp_reveal DetailedScreen +97405550193',
      'whatsapp_click DetailedScreen +97405550193',
    ],
    vertical: '1',
  },
  {
    what: 'a home',
    id: 528001,
    adParams: homes,
    category: {
      categoryId: '100561',
      categoryName: 'Residential Properties',
      subCategoryId: '-',
      subCategoryName: 'Apartment',
    },
    buttons: { WhatsApp: 'Whatsapp' },
    links: [
      'http://phone.test/web/properties/528001',
      `whatsapp://send?phone=+97405550102&text=${message('properties/528001')}`,
    ],
    statistics: [
      'view DetailedScreen',
      'shared_click DetailedScreen',
      'favorite_click DetailedScreen 5001',
      'whatsapp_click DetailedScreen +97405550102',
    ],
    vertical: '2',
  },
  {
    what: 'an item',
    id: oddAds.richText,
    adParams: items,
    category: { categoryId: '100566', categoryName: 'Items', subCategoryId: '103161', subCategoryName: 'Living Room' },
    buttons: { WhatsApp: 'Whatsapp', Call: 'Call' },
    links: [
      'http://phone.test/web/ads/900001',
      `whatsapp://send?phone=+97405550122&text=${message('ads/900001')}`,
      'tel:+97405550122',
    ],
    statistics: [
      'view Detail_Screen classified 1023 1001',
      'whatsapp Detail_Screen classified 1023 1001',
      'call Detail_Screen classified 1023 1001',
    ],
  },
  {
    what: 'a job',
    id: 902649,
    adParams: { categoryId: CATEGORIES_IDS.Jobs },
    category: {
      categoryId: '900000001',
      categoryName: 'Job',
      subCategoryId: '116396',
      subCategoryName: 'Design & Creative',
    },
    buttons: { 'Apply (Email)': 'Email', 'Apply (Website)': 'Apply website' },
    links: [
      'http://phone.test/web/ads/902649',
      'mailto:north.gate.trading@example.com',
      'http://phone.test/web/ads/902649',
    ],
    statistics: [
      'view Detail_Screen job 1034 1001',
      'email Detail_Screen job 1034 1001',
      'apply Detail_Screen job 1034 1001',
    ],
  },
  {
    what: 'a job seeker',
    id: 903143,
    adParams: { categoryId: CATEGORIES_IDS.JobSeeker },
    category: {
      categoryId: '900000002',
      categoryName: 'Jobseeker',
      subCategoryId: '116131',
      subCategoryName: 'Construction',
    },
    buttons: { SMS: 'Sms', Email: 'Email' },
    links: [
      'http://phone.test/web/ads/903143',
      `sms:+97405550106${isIPhone ? '&' : '?'}body=${message('ads/903143 ')}`,
      'mailto:user1007@example.com',
    ],
    statistics: [
      'view Detail_Screen jobseeker 1007 1001',
      'sms Detail_Screen jobseeker 1007 1001',
      'email Detail_Screen jobseeker 1007 1001',
    ],
  },
])(
  'the buttons on the page of $what work and are counted',
  async ({ id, adParams, category, buttons, ...expected }) => {
    const backend = makeBackend();
    const services = Services.withFirebase();
    services.schemes.push('whatsapp');
    const phone = await openAd(id, adParams, startSignedIn({ backend, services }));
    const names = phone.spoken();
    const buttonsOnPictures = names.slice(names.indexOf('Back'), names.indexOf('Favorite') + 1);
    expect(buttonsOnPictures).toEqual(['Back', 'Share', 'More options', 'Favorite']);
    for (const name of ['Share', 'Favorite', 'More options', 'Report Ad', 'More options', 'View on website'])
      await phone.press(name);
    for (const name of Object.keys(buttons)) {
      await phone.press(name);
      const [, secondNumber] = phone.texts().filter((text) => text.startsWith('+974'));
      if (!secondNumber) continue;
      await phone.press(secondNumber);
      await phone.press('Close');
    }
    expect(services.opened).toEqual(expected.links);
    const { asked, sent, statistics } = control(backend);
    // Only cars have a back end of their own for reports.
    expect(await asked('/vehicles-api/vehicles/report')).toEqual(adParams === cars ? [{ ad_id: String(id) }] : []);
    expect(await sent(/v4\/report$/)).toEqual(adParams === cars ? [] : [{ entity_id: String(id) }]);
    expect(await statistics(id)).toEqual(expected.statistics);
    const verticals = (await asked('/shared/analytics')).map(({ vertical }) => vertical);
    expect([...new Set(verticals)]).toEqual(expected.vertical ? [expected.vertical] : []);
    const common = {
      version: '1.0.0',
      date: '2026-12-27',
      actionSource: 'Detail',
      userId: '1001',
      adId: String(id),
      ...category,
    };
    expect(services.events.filter((event) => 'adId' in event)).toEqual([
      ...['Share', 'Report', 'Website'].map((actionType) => ({ name: 'ad_actions', actionType, ...common })),
      ...Object.values(buttons).map((contactMedium) => ({ name: 'ad_contact_medium', contactMedium, ...common })),
    ]);
  },
);

it.each(['en', 'ar'] as const)(
  'a visitor has to sign in before reporting an ad, and then tap again: %s',
  async (language) => {
    const translate = createTranslator(language);
    const phone = await openAd(oddAds.richText, items, startPhone({ language }));
    await phone.press(translate('More options'));
    await phone.press(translate('Report Ad'));
    await phone.type(translate('Username or Email'), 'demo');
    await phone.type(translate('Password'), 'demo1234\n');
    await phone.sees('Reading corner for two');
    await phone.advance(3000);
    expect(phone.texts()).not.toContain('Thank you. We will look at this ad.');
    await phone.press(translate('More options'));
    await phone.press(translate('Report Ad'));
    await phone.sees('Thank you. We will look at this ad.');
  },
);

it('a visitor who signs in as the seller of the ad gets to the own profile', async () => {
  const phone = await openAd(900322, { categoryId: CATEGORIES_IDS.MobileDevices });
  await phone.scrollTo('Posted By');
  await phone.press('Posted By');
  await phone.type('Username or Email', 'demo');
  await phone.type('Password', 'demo1234\n');
  await phone.sees('User Profile');
});

it.each<[what: string, id: number, adParams: AdParams, language: 'en' | 'ar', message: string]>([
  ['a deleted ad', 1, items, 'en', 'This ad is no longer here.'],
  // Its back end can't load it without the sub-category.
  ['a home without a sub-category', 528001, { categoryId: CATEGORIES_IDS.Properties }, 'ar', 'لا توجد تفاصيل.'],
])('opening %s shows a message and goes back', async (_, id, adParams, language, message) => {
  const phone = await openAd(id, adParams, startPhone({ language }));
  await phone.sees(message);
  await phone.sees(/^(Vehicles|مركبات)$/);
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
});

it('the mortgage is recalculated while typing, with Latin and Arabic digits', async () => {
  const backend = makeBackend();
  const phone = await openAd(528001, homes, startPhone({ backend }));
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
  await phone.press('Down Payment');
  await phone.press('50%');
  await phone.press('Done');
  await phone.type('Property Price', '2000000');
  for (const amount of ['1,000,000 QAR', '20,052.21 QAR']) expect(phone.texts()).toContain(amount);

  // If the seller has changed the price, it replaces the one that was shown before.
  await phone.back();
  const ad = await (await backend.request('/properties-api/properties/id?id=528001&categoryId=3')).json();
  await control(backend).fault({ match: 'GET /properties-api/properties/id', body: { ...ad, price: 3_000_000 } });
  await openAd(528001, homes, phone);
  await phone.scrollTo('Loan amount:');
  expect(phone.texts()).toContain('2,400,000 QAR');
});

it('a recruiter can read the CV of a job seeker, and contact him', async () => {
  const jobSeekers = { categoryId: CATEGORIES_IDS.JobSeeker };
  const backend = makeBackend();
  const phone = await openAd(903143, jobSeekers, startSignedIn({ backend, username: 'recruiter' }));
  await readAdPage(phone);
  // The portrait is at the top and beside the name of the job seeker.
  const [portrait, ownerPicture] = phone.pictures();
  expect([portrait, ownerPicture]).toEqual([expect.stringMatching(/face-woman-with-headscarf-medium/), portrait]);
  await phone.press('CV');
  expect(phone.services.opened).toEqual(['http://phone.test/web/cv/903143/curriculum-vitae.pdf']);
  await phone.press('Posted By');
  await phone.sees('Contact');
  expect(phone.pictures()).toContain(portrait);
  await phone.press('Contact');
  await phone.press('Email');
  const { asked, statistics } = control(backend);
  expect((await statistics(903143)).at(-1)).toBe('email SellerContact_Screen jobseeker 1007 1103');

  // A seller without a subscription can't be contacted on his page.
  await openAd(oddAds.richText, items, phone);
  await phone.press('Posted By');
  await phone.sees('Layla Farouk');
  await phone.sees('See all Others');
  expect(phone.texts()).not.toContain('Contact');
  // On the properties back end, the seller's id of the main site would belong to another user.
  const homeRequests = await asked('/properties-api/properties');
  expect(homeRequests.filter(({ userId }) => userId)).toEqual([]);
});

it('the inspection report of a car and the links of a description open, but no scripts', async () => {
  const phone = await openAd(oddAds.carWithTwoNumbers, cars);
  await phone.scrollTo('View More');
  await phone.press('View More');
  await phone.scrollTo('Download Report');
  await phone.press('Download Report');
  await openAd(oddAds.richText, items, phone);
  await phone.scrollTo('Read More');
  await phone.press('Read More');
  await phone.press('Show Contact');
  await phone.sees(/Call \+974 0555 0122 after work/);
  for (const link of ['write to us', "the maker's page", 'on ours']) await phone.press(link);
  expect(phone.services.opened).toEqual([
    'http://phone.test/vehicles-api/vehicles/300001/reports',
    'mailto:layla.farouk@example.com',
    'https://example.com/armchairs/05550197',
  ]);
});

it('an owner can edit and refresh an ad even if the server sends these actions without a name', async () => {
  const actions = [{ id: STATUS_ACTIONS_IDS.EDIT }, { id: STATUS_ACTIONS_IDS.REFRESH }];
  const phone = await openAdFromServer({ title: 'Bare', actions });
  await phone.sees('Edit Ad');
  // The page has a button for each of them. In a menu, they would be entries without a text.
  await expect(phone.press('More options')).rejects.toThrow();
  await phone.press('Refresh');
});

it('owners can delete their ad from its page, which then closes', async () => {
  const phone = await startSignedIn({ services: Services.withFirebase() });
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
  expect(phone.services.events.filter(({ name }) => name === 'ad_actions')).toMatchObject([
    { actionType: 'Delete', actionSource: 'Detail', adId: '310302', userId: '1001' },
  ]);
});
