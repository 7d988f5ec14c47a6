import { expect, it } from 'vitest';
import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { makeBackend } from '../dev/backend/backend';
import { demoAccount } from '../dev/backend/data/people';
import * as ads from './completeAds';
import { control } from './control';
import type { Phone } from './phone';
import { Services } from './services';
import { startSignedIn } from './signedIn';

/** Leaves what the app suggests after an ad was published. Afterwards, My Ads is open. */
type LeaveSuggestion = (phone: Phone) => Promise<unknown>;

/** After a car was posted, the app suggests nothing. */
const nothingSuggested: LeaveSuggestion = async () => {};
/** Agencies can refresh the new ad. */
const skipRefresh: LeaveSuggestion = (phone) => phone.press('Skip');
/** Other users can promote it. */
const openPackages: LeaveSuggestion = async (phone) => {
  await phone.press('Yes');
  await phone.sees('Select a Package');
};
const goBackFromPackages: LeaveSuggestion = async (phone) => {
  await openPackages(phone);
  await phone.back();
};
const closePackages: LeaveSuggestion = async (phone) => {
  await openPackages(phone);
  await phone.press('Close');
};

/** Returns what the open page or preview of an ad says about it. */
async function readAd(phone: Phone, title: string) {
  await phone.scrollTo('Posted By');
  const texts = phone.spoken();
  const end = texts.findIndex((text) => text.startsWith('Posted By'));
  return [...texts.filter((text) => text.startsWith('Picture')), ...texts.slice(texts.indexOf(title), end)];
}

const filterFields = (fields: object, isIncluded: (name: string, value: unknown) => boolean) =>
  Object.fromEntries(Object.entries(fields).filter(([name, value]) => isIncluded(name, value)));

/** An update only contains the lists and the CV if they have changed, and old pictures without their size. */
const withoutLists = (fields: object) =>
  filterFields(fields, (name, value) => !Array.isArray(value) && !/^cv|\[(width|height)\]$/.test(name));

/**
 * Publishes an ad from its preview, and saves it again in its form. Checks that the back end gets all fields of the new
 * ad, and that its preview, its page and the list show them. Returns what the requests and events contained.
 */
async function publishAndSaveAgain({
  ad,
  leaveSuggestion,
  username = 'demo',
}: {
  ad: ads.CompleteAd;
  leaveSuggestion: LeaveSuggestion;
  username?: string;
}) {
  const { title, subtitle, write, payload, pageWording = {} } = ad;
  const backend = makeBackend();
  const services = Services.withFirebase();
  const phone = await startSignedIn({ backend, services, username });
  // Collect the addresses of all pictures that the app shows.
  const pictures = new Set<string>();
  services.isBroken = (address) => {
    if (address.includes('/media/')) pictures.add(address);
    return false;
  };

  await write(phone);
  await phone.press('Preview Ad');
  await phone.sees(title);
  expect(phone.pictures()).toContainEqual(expect.stringMatching(/picture\.jpg$/));
  const previewed = (await readAd(phone, title)).map((text) => pageWording[text] ?? text);
  expect(previewed).toEqual(expect.arrayContaining([subtitle, payload.description ?? payload.body]));
  // The button is over the pictures.
  await phone.scroll(0);
  await phone.press('Publish');

  await leaveSuggestion(phone);
  await phone.sees('See all Properties');
  await phone.scrollTo(title);
  expect(phone.texts().join()).toContain(`${title},${subtitle}`);
  await phone.press(title);
  expect(await readAd(phone, title)).toEqual(expect.arrayContaining(previewed));
  for (const address of pictures) expect((await backend.request(address)).status, address).toBe(200);

  await phone.press('Edit Ad');
  await phone.press(/^Step (3 of 3|4 of 4)$/);
  await phone.press('Update Ad');
  await phone.sees(/Your ad has been updated/);
  // The copies of the uploaded pictures are deleted from the phone.
  expect([...services.files.keys()].filter((path) => /jpe?g$/.test(path))).toEqual([]);

  const { sent } = control(backend);
  const [posted, updated] = await sent(/\/(create|update)-(ad|job|jobseeker)$|-api\/(properties|vehicles)(\/\d+)?$/);
  expect(filterFields(posted, (name) => !/^(images|imageOrders|reports)$/.test(name))).toEqual(payload);
  return {
    backend,
    posted: withoutLists(posted),
    updated: withoutLists(updated),
    packageRequests: await sent(/packages-list$/),
    events: services.events.filter(({ name }) => /^(prompted_to_promote|ad_created)$/.test(name)),
  };
}

const { Vehicles, Properties, InternationalProperties, Services: ServicesCategory, Jobs, JobSeeker } = CATEGORIES_IDS;

it.each([
  {
    ad: ads.rentedVilla,
    leaveSuggestion: goBackFromPackages,
    username: 'demo',
    addedByUpdate: {},
    search: { im_cl_category: Properties },
  },
  {
    ad: ads.houseAbroadOfAgency,
    leaveSuggestion: skipRefresh,
    username: 'agency',
    addedByUpdate: {},
    search: { im_cl_category: InternationalProperties },
  },
  {
    ad: ads.car,
    leaveSuggestion: nothingSuggested,
    username: 'demo',
    addedByUpdate: { author_id: demoAccount.uid, name: demoAccount.username, isBrandNew: false },
    search: { im_cl_category: Vehicles, cl_category: [SUB_CATEGORIES_IDS.Cars] },
  },
])(
  'all fields of the new ad $ad.title are sent, saving it again changes nothing, and a search finds it',
  async ({ addedByUpdate, search, ...post }) => {
    const { backend, posted, updated, packageRequests, events } = await publishAndSaveAgain(post);
    expect(updated).toEqual({ ...posted, ...addedByUpdate });
    // These are only sent for ads of the main site.
    expect([...packageRequests, ...events]).toEqual([]);

    const phone = await startSignedIn({ backend, language: 'ar' });
    await phone.sees('مركبات');
    await phone.openLink(
      `zel://SearchScreen/${encodeURIComponent(JSON.stringify({ ...search, keyword: post.ad.title }))}`,
    );
    const [price = ''] = post.ad.subtitle.split(' ');
    await phone.sees(new RegExp(`^${price}`));
  },
);

it.each([
  {
    ad: ads.classicCar,
    leaveSuggestion: goBackFromPackages,
    packagesFor: { type: 'classified', category_id: String(Vehicles), subcategory_id: '103006' },
    category: [Vehicles, 'Vehicles', '103006', 'Classic Cars'],
  },
  {
    ad: ads.service,
    leaveSuggestion: goBackFromPackages,
    packagesFor: { type: 'classified', category_id: String(ServicesCategory), subcategory_id: '103021' },
    category: [ServicesCategory, 'Services', '103021', 'Renovation & Contracting'],
  },
  {
    ad: ads.job,
    leaveSuggestion: closePackages,
    packagesFor: { type: 'job', category_id: '', subcategory_id: '' },
    category: [Jobs, 'Jobs', '115636', 'Accounting & Finance'],
  },
  {
    ad: ads.jobSeeker,
    leaveSuggestion: goBackFromPackages,
    packagesFor: { type: 'jobseeker', category_id: '', subcategory_id: '' },
    category: [JobSeeker, 'Job Seekers', '115636', 'Accounting & Finance'],
  },
])(
  'all fields of the new ad $ad.title are sent to the main site, and saving it again changes nothing',
  async ({ packagesFor, category, ...post }) => {
    const { posted, updated, packageRequests, events } = await publishAndSaveAgain(post);
    const userId = String(demoAccount.uid);
    expect(updated).toEqual({ ...posted, nid: expect.stringMatching(/^\d+$/), author_id: userId });
    expect(packageRequests).toEqual([{ transaction_type: 'pin', ...packagesFor }]);

    const [categoryId, categoryName, subCategoryId, subCategoryName] = category;
    const parameters = { userId, categoryId: String(categoryId), categoryName, subCategoryId, subCategoryName };
    expect(events).toMatchObject([
      { name: 'prompted_to_promote', postedType: 'Create', actionSource: 'Preview', ...parameters },
      { name: 'ad_created', postedType: 'Update', fromDraft: 'false', actionSource: 'Form', ...parameters },
    ]);
  },
);
