import { join } from 'node:path';
import type { AxeResults, RunOptions } from 'axe-core';
import { expect, it } from 'vitest';
import type { RouteWithParams } from '../App/testBench.web';
import { restartSignedIn } from './account';
import { type App, openApp } from './app';

/** The route to a screen, and a text to wait for if part of the screen loads late. */
type Screen = [way: RouteWithParams, sees?: string | RegExp];

const getCategoryPath = (
  tab: 'HomeStack' | 'Browse',
  categoryId: number,
  ...subCategoryId: number[]
): RouteWithParams => [
  'Home',
  { screen: tab, params: { screen: 'SubCategoryScreen', params: { categoryId, subCategoryId } } },
];
const seller = { name: 'Sophie Turner', phone: '+97405550112', email: 'sophie@example.com', createdDate: '' };

const westBay = { id: 102, name: 'West Bay', field: 'location', value: 'West Bay' };
const locationParams = { key: 'location', options: [westBay], selectedValues: [westBay] };

/** Add a line for each new screen: to the first list if visitors can open it. */
const forVisitors: Screen[] = [
  [['Home'], 'Vehicles'],
  [['Home', { screen: 'HomeStack', params: { screen: 'HomeSections' } }]],
  [['Home', { screen: 'Browse' }], 'Classifieds'],
  [getCategoryPath('Browse', 100566), 'Bedroom'],
  [getCategoryPath('HomeStack', 100556, 100000031), 'Dunes Motors'],
  [['SearchStack', { screen: 'CategoryScreen' }], 'Choose Type'],
  [['Home', { screen: 'More' }]],
  [['Home', { screen: 'More', params: { screen: 'SettingScreen' } }]],
  [
    [
      'Home',
      { screen: 'Browse', params: { screen: 'SearchScreen', params: { searchValues: { im_cl_category: 7213 } } } },
    ],
    /QAR|ر\.ق/,
  ],
  [
    [
      'FilterScreen',
      { searchValues: { im_cl_category: 100556, cl_category: [11234] }, opener: { source: '', target: '' } },
    ],
    'Make',
  ],
  [['FilterOptionListScreen', { key: 'vehicleMakes', options: [{ id: 1, name: 'Toyota' }], headerTitle: 'Make' }]],
  [['FormSubCategoryListScreen', { categoryId: 100556, isFilter: true, index: 0 }], 'Cars'],
  [['DetailedScreen', { id: '901336', categoryId: 100566 }], 'Description'],
  [['LocationMap', { locationDetails: [westBay] }], 'West Bay'],
  [['SellStack', { screen: 'LocationPickerScreen', params: { key: 'location', options: [westBay] } }], 'West Bay'],
  [['SellStack', { screen: 'LocationSelection', params: { ...locationParams, skipPrev: true } }], 'Edit Location'],
  [['RewardReviewListScreen', { offerId: 70001 }], 'Khalid Al Kaabi'],
  [['DetailedScreen', { id: 70001, categoryId: 102977 }], 'Claim Now'],
  [['SignIn']],
  [['DetailedScreen', { id: '528001', categoryId: 100561, propertyCategoryId: 3 }], 'Mortgage Calculator'],
  [['SignUpScreen']],
  [['CountryPicker'], 'Albanian'],
  [['WebScreen', { externalUrl: '/web/help', title: 'Help' }]],
  [['Gallery'], 'Skeletons'],
];
const car = { categoryId: 100556, subcategoryId: [11234], subcategoryName: ['Cars'] };
const pictures = ['1-1', '1-2'].map((name, index) => ({
  id: String(index + 1),
  url: `/media/site/phone/${name}.webp`,
}));
const forMembers: Screen[] = [
  [['SellStack'], 'Choose Type'],
  [['SellStack', { screen: 'SellSubCategoryScreen', params: { categoryId: 100561 } }], 'Apartment'],
  [['SellStack', { screen: 'CreateAdScreen', params: car }], 'About Vehicle'],
  [['SellStack', { screen: 'ImagePreviewScreen', params: { imageArray: pictures } }], '2 Selected'],
  [['FormOptionListScreen', { key: 'makeId', options: [{ id: 1, name: 'Toyota' }] }], 'Toyota'],
  [['Home', { screen: 'MyAds' }], 'See all Cars'],
  [['MyAdsListScreen', { sectionName: 'Cars', listingName: 'active' }], 'My Cars'],
  [['PackageListScreen', { adDetail: { adId: '1' } }], 'Make Payment'],
  [['Home', { screen: 'More', params: { screen: 'AccountManageScreen' } }]],
  [['Home', { screen: 'More', params: { screen: 'FavoriteScreen' } }], 'See all Cars'],
  [['MyAdsListScreen', { sectionName: 'Cars', listingName: 'favourite' }], /BMW X5/],
  [
    ['SellerDetailScreen', { sellerDetails: { ...seller, uid: '5013', drupalUid: '1013' }, itemId: '1' }],
    'See all Cars',
  ],
  [['ContactSellerScreen', { phone: seller.phone, email: seller.email }], 'Call Now'],
  [['ProfileScreen'], 'Noor Demo'],
  [['EditProfile']],
  [['VerificationScreen', { userData: { phone: '+97455501234' } }]],
  [['GiftOfferForm', { offerId: 70001 }], 'Send a video'],
  [['RewardReviewFormScreen', { offerId: 70001 }], 'Rate your overall experience'],
  [['RewardsHistoryScreen'], 'Redeemed Offer'],
  [['SubscriptionScreen', { subscriptionTypeIdArray: [4, 7] }], 'Monthly'],
];

const newOffer = { categoryId: 102977, subcategoryId: [201], subcategoryName: ['Food & Drink'] };
const forMerchants: Screen[] = [
  [['SellStack', { screen: 'CreateAdScreen', params: newOffer }], 'General Details'],
  [['MyAdsListScreen', { sectionName: 'Zellora Rewards', listingName: 'active' }], 'My Zellora Rewards'],
];

// The contrast isn't checked, as the colours belong to the brand.
const axeRules: RunOptions['rules'] = { 'color-contrast': { enabled: false }, 'target-size': { enabled: true } };

async function findFocusProblems({ page }: App) {
  const isFocusSet = () => document.activeElement !== document.body;
  try {
    await page.waitForFunction(isFocusSet, undefined, { timeout: 5000 });
    return [];
  } catch {
    return ['The focus is nowhere.'];
  }
}

async function findProblems(app: App) {
  const { page } = app;
  const focusProblems = await findFocusProblems(app);
  const { violations } = await page.evaluate(
    (options) => (window as unknown as { axe: typeof import('axe-core') }).axe.run(document, options),
    { rules: axeRules, resultTypes: ['violations'] } satisfies RunOptions,
  );
  const serious = (violations as AxeResults['violations']).filter(({ impact }) =>
    /serious|critical/.test(impact ?? ''),
  );
  return [
    ...focusProblems,
    ...serious.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html.slice(0, 200)}`)),
  ];
}

it.each([
  ['visitors', forVisitors],
  ['members', forMembers],
  ['merchants', forMerchants],
])(
  'all screens for %s are accessible and set the focus',
  async (userType, screens) => {
    const app = await openApp();
    await app.home();
    if (userType !== 'visitors') await restartSignedIn(app, userType === 'merchants' ? 'merchant' : undefined);
    await app.page.addScriptTag({ path: join(import.meta.dirname, '../node_modules/axe-core/axe.min.js') });
    const problemsByScreen: Record<string, string[]> = {};
    for (const [path, expectedText] of screens) {
      await app.onBench((bench, route) => bench.open(...route), path);
      await app.still();
      if (expectedText) await app.sees(expectedText);
      const problems = await findProblems(app);
      if (problems.length) problemsByScreen[JSON.stringify(path)] = problems;
    }
    expect(problemsByScreen).toEqual({});
  },
  300_000,
);
