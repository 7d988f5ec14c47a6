import { expect, it } from 'vitest';
import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { makeBackend } from '../dev/backend/backend';
import { demoAccount } from '../dev/backend/data/people';
import * as ads from './completeAds';
import { control } from './control';
import { Services } from './services';
import { startSignedIn } from './signedIn';

type Phone = Awaited<ReturnType<typeof startSignedIn>>;

/** Returns what the open page or preview of an ad says about it. */
async function readAd(phone: Phone, title: string) {
  await phone.scrollTo('Posted By');
  const texts = phone.spoken();
  const end = texts.findIndex((text) => text.startsWith('Posted By'));
  return [...texts.filter((text) => text.startsWith('Picture')), ...texts.slice(texts.indexOf(title), end)];
}

/** Publishes the previewed ad, and leaves what the app suggests afterwards. Then, the list of active ads is open. */
async function publish(phone: Phone, ad: ads.CompleteAd) {
  // The button is over the pictures.
  await phone.scroll(0);
  await phone.press('Publish');
  // Agencies can refresh the new ad. All others can promote it, but not right after posting a car.
  if (ad === ads.houseAbroadOfAgency) await phone.press('Skip');
  else if (ad !== ads.car) {
    await phone.press('Yes');
    await phone.sees('Select a Package');
    // Both ways lead to the list of active ads.
    if (ad === ads.job) await phone.press('Close');
    else await phone.back();
  }
  await phone.sees('See all Properties');
}

/** Checks the analytics events of an ad that was published from its preview, and then saved again in its form. */
function checkPostingEvents({ events }: Services, category: object | undefined) {
  const postingEvents = events.filter(({ name }) => /^(prompted_to_promote|ad_created)$/.test(name));
  if (!category) return expect(postingEvents).toEqual([]);
  const parameters = { userId: String(demoAccount.uid), ...category };
  expect(postingEvents).toMatchObject([
    { name: 'prompted_to_promote', postedType: 'Create', actionSource: 'Preview', ...parameters },
    { name: 'ad_created', postedType: 'Update', fromDraft: 'false', actionSource: 'Form', ...parameters },
  ]);
}

const filterFields = (fields: object, isIncluded: (name: string, value: unknown) => boolean) =>
  Object.fromEntries(Object.entries(fields).filter(([name, value]) => isIncluded(name, value)));

/** An update only contains the lists and the CV if they have changed, and old pictures without their size. */
const withoutLists = (fields: object) =>
  filterFields(fields, (name, value) => !Array.isArray(value) && !/^cv|\[(width|height)\]$/.test(name));

interface Expectations {
  /** Fields that are sent when the ad is saved again, but not for a new ad. */
  addedByUpdate?: object;
  /** The ad's category in the analytics events, which are only sent for ads of the main site. */
  category?: object;
  /** The request for the packages with which the new ad can be promoted. */
  packages?: object;
  /** A search that finds the ad. */
  search?: object;
}

/** Expectations that all ads of the main site share. */
const onMainSite = (categoryId: number, categoryName: string, subCategoryId: string, subCategoryName: string) => ({
  addedByUpdate: { nid: expect.stringMatching(/^\d+$/), author_id: String(demoAccount.uid) },
  category: { categoryId: String(categoryId), categoryName, subCategoryId, subCategoryName },
});

const { Vehicles, Services: ServicesCategory, Jobs, JobSeeker } = CATEGORIES_IDS;
const ACCOUNTING = ['115636', 'Accounting & Finance'] as const;

it.each<[ad: ads.CompleteAd, expected: Expectations]>([
  [ads.rentedVilla, { search: { im_cl_category: CATEGORIES_IDS.Properties } }],
  [ads.houseAbroadOfAgency, {}],
  [
    ads.car,
    {
      addedByUpdate: { author_id: demoAccount.uid, name: demoAccount.username, isBrandNew: false },
      search: { im_cl_category: Vehicles, cl_category: [SUB_CATEGORIES_IDS.Cars] },
    },
  ],
  [
    ads.classicCar,
    {
      ...onMainSite(Vehicles, 'Vehicles', '103006', 'Classic Cars'),
      packages: { type: 'classified', category_id: String(Vehicles), subcategory_id: '103006' },
    },
  ],
  [
    ads.service,
    {
      ...onMainSite(ServicesCategory, 'Services', '103021', 'Renovation & Contracting'),
      packages: { type: 'classified', category_id: String(ServicesCategory), subcategory_id: '103021' },
    },
  ],
  [ads.job, { ...onMainSite(Jobs, 'Jobs', ...ACCOUNTING), packages: { type: 'job' } }],
  [ads.jobSeeker, { ...onMainSite(JobSeeker, 'Job Seekers', ...ACCOUNTING), packages: { type: 'jobseeker' } }],
])(
  'all fields of the new ad $title are sent, and saving it again changes nothing',
  async (ad, { addedByUpdate, category, packages, search }) => {
    const { title, subtitle, write, payload, pageWording = {} } = ad;
    const backend = makeBackend();
    const services = Services.withFirebase();
    const username = ad === ads.houseAbroadOfAgency ? 'agency' : 'demo';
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
    await publish(phone, ad);
    await phone.scrollTo(title);
    expect(phone.texts().join()).toContain(`${title},${subtitle}`);
    await phone.press(title);
    expect(await readAd(phone, title)).toEqual(expect.arrayContaining(previewed));

    await phone.press('Edit Ad');
    await phone.press(/^Step (3 of 3|4 of 4)$/);
    await phone.press('Update Ad');
    await phone.sees(/Your ad has been updated/);

    const { sent } = control(backend);
    const [posted, updated] = await sent(/\/(create|update)-(ad|job|jobseeker)$|-api\/(properties|vehicles)(\/\d+)?$/);
    expect(filterFields(posted, (name) => !/^(images|imageOrders|reports)$/.test(name))).toEqual(payload);
    expect(withoutLists(updated)).toEqual({ ...withoutLists(posted), ...addedByUpdate });
    expect(await sent(/packages-list$/)).toMatchObject(packages ? [{ transaction_type: 'pin', ...packages }] : []);

    checkPostingEvents(services, category);
    // The copies of the uploaded pictures are deleted from the phone.
    expect([...services.files.keys()].filter((path) => /jpe?g$/.test(path))).toEqual([]);
    for (const address of pictures) expect((await backend.request(address)).status, address).toBe(200);

    if (!search) return;
    const arabicPhone = await startSignedIn({ backend, language: 'ar' });
    await arabicPhone.sees('مركبات');
    const searchValues = encodeURIComponent(JSON.stringify({ ...search, keyword: title }));
    await arabicPhone.openLink(`zel://SearchScreen/${searchValues}`);
    const [price = ''] = subtitle.split(' ');
    await arabicPhone.sees(new RegExp(`^${price}`));
  },
);
