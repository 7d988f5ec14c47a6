import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isArabic, LocalizedText, type RelativeUrl } from '../localization';
import { type DetailRow, getDetailRows, type ImpliedDetails } from './detailRows';
import { createDeviceDrafts } from './devices';
import { type District, findDistrict, toLocationText } from './districts';
import { makeJobSeekers, makeJobs } from './jobs';
import { type ColouredLabel, toLabels } from './labels';
import type { AdListName } from './ownerActions';
import type { Person } from './people';
import { PicturePicker, toSitePictureUrl } from './pictureNames';
import type { DemoRandom } from './seededRandom';
import { classifieds, items, otherVehicles, type SiteAdRow, services } from './siteAdRows';

/** An ad of the main site: a classified, a job or a job seeker. */
export interface StoredSiteAd {
  id: number;
  category_id: number;
  subcategory_id: number;
  user_id: number;
  type: 'classified' | 'job' | 'jobseeker';
  title: string;
  price: number | '';
  price_measure: string | LocalizedText;
  price_visibility: string | LocalizedText;
  cover_picture: RelativeUrl | '';
  pictures: RelativeUrl[];
  image_count: number;
  location: LocalizedText;
  poster: string;
  publishDate: string;
  labels: ColouredLabel[];
  /** Data that the app doesn't receive, or only in another form. */
  internal: {
    listName: AdListName;
    featured: boolean;
    promoted: boolean;
    sold: boolean;
    brandNew: boolean;
    facts: DetailRow[];
    body: string;
    district: District;
    choices: Record<string, number | string>;
    /** The form fields of an ad that was posted through the app; missing for demo ads. */
    form?: Readonly<Record<string, readonly string[]>>;
  };
  [more: string]: unknown;
}

export const isActive = ({ internal }: StoredSiteAd) => internal.listName === 'active';

export const priceOnRequest = new LocalizedText('Price on request', 'السعر عند الطلب');

/** The parts of an ad that the demo data defines. `createSiteAdWriter` adds owner, location and date. */
export interface Draft {
  type?: StoredSiteAd['type'];
  category: number;
  sub: number;
  title: string;
  body: string;
  price?: number;
  picture?: string;
  pictures?: number;
  implied?: ImpliedDetails;
  choices?: Record<string, number | string>;
}

const MARKABLE_AS_SOLD: readonly number[] = [
  CATEGORIES_IDS.Classifieds,
  CATEGORIES_IDS.Items,
  CATEGORIES_IDS.MobileDevices,
];

/** Companies with a showroom for motorcycles, boats or trucks, by sub-category id. */
export const SHOWROOM_NAMES: Record<number, string> = {
  103001: 'Two Wheels Doha',
  103116: 'Blue Marina Boats',
  106646: 'Heavy Yard Trading',
};

/** Service companies, with the ids of the sub-categories that they work in. */
const SERVICE_COMPANIES: readonly [name: string, subs: readonly number[]][] = [
  ['Oryx Facility Services', [103011, 103016, 103021, 103026, 103031, 103036, 103051, 115211, 118341]],
  ['Desert Rose Interiors', [103046]],
  ['Souq Street Electronics', [103076]],
  ['North Gate Trading', [103081, 103091, 114921, 114946]],
];

/** Returns a function that creates ads from drafts. */
function createSiteAdWriter(people: readonly Person[], dice: DemoRandom) {
  const gallery = new PicturePicker(dice);
  let nextId = 900101;
  const findPerson = (name: string | undefined) => people.find((person) => person.name === name);

  /** Picks the showroom for half of the ads in its sub-category, otherwise a service company or a private person. */
  function pickSeller(sub: number, title: string): Person {
    const showroom = findPerson(SHOWROOM_NAMES[sub]);
    if (showroom && dice.chance(0.5)) return showroom;
    const randomSeller = dice.pick(
      people.filter(({ company, name }) => !company && isArabic(name) === isArabic(title)),
    );
    const [serviceCompany] = SERVICE_COMPANIES.find(([_name, subs]) => subs.includes(sub)) ?? [];
    return findPerson(serviceCompany) ?? randomSeller;
  }

  return ({ type = 'classified', category, sub, title, body, price, implied, ...draft }: Draft): StoredSiteAd => {
    const id = nextId;
    nextId += 13;
    // Picked even if it isn't used: see `SeededRandom`.
    const randomSeller = pickSeller(sub, title);
    const seller = findPerson(implied?.seller) ?? randomSeller;
    const district = implied?.districtName ? findDistrict(implied.districtName) : seller.district;
    dice.skip();
    const promoted = dice.chance(0.25);
    const featured = !promoted && dice.chance(0.25);
    const canBeSold = MARKABLE_AS_SOLD.includes(category);
    const sold = canBeSold && dice.chance(0.06);
    const brandNew = implied?.condition === 'new';
    const publishDate = dice.pickPublishDate(40, 1.6);
    const pictures = gallery.thing(draft.picture ?? '', draft.pictures ?? 0).map(toSitePictureUrl);
    return {
      id,
      category_id: category,
      subcategory_id: sub,
      user_id: seller.uid,
      type,
      title,
      price: price || '',
      price_measure: 'QAR',
      price_visibility: price === 0 ? priceOnRequest : '',
      cover_picture: pictures[0] ?? '',
      pictures,
      image_count: pictures.length,
      location: toLocationText(district),
      poster: seller.name,
      publishDate,
      labels: toLabels({ promoted, featured, isNew: brandNew, reduced: canBeSold && !sold && dice.chance(0.1) }),
      internal: {
        listName: 'active',
        featured,
        promoted,
        sold,
        brandNew,
        facts: implied ? getDetailRows(category, sub, implied, id) : [],
        body,
        district,
        choices: draft.choices ?? {},
      },
    };
  };
}
export type SiteAdWriter = ReturnType<typeof createSiteAdWriter>;

/** The ads get one, two or three pictures in turn, unless `pictureCount` is given. */
const toDrafts = (category: number, rows: readonly SiteAdRow[], pictureCount?: number): Draft[] =>
  rows.map(([title, body, [sub, price, picture, implied = {}]], index) => ({
    category,
    sub,
    title,
    body,
    price,
    picture,
    pictures: pictureCount ?? 1 + (index % 3),
    implied,
  }));

export function makeSiteAds(people: readonly Person[], dice: DemoRandom): StoredSiteAd[] {
  const writeAd = createSiteAdWriter(people, dice);
  // The posting forms of items and most vehicles ask for three pictures.
  const requiredPictures = 3;
  const drafts = [
    ...toDrafts(CATEGORIES_IDS.Vehicles, otherVehicles, requiredPictures),
    ...createDeviceDrafts(dice),
    ...toDrafts(CATEGORIES_IDS.Classifieds, classifieds),
    ...toDrafts(CATEGORIES_IDS.Items, items, requiredPictures),
    ...toDrafts(CATEGORIES_IDS.Services, services),
  ];
  return [...drafts.map(writeAd), ...makeJobs(writeAd, people, dice), ...makeJobSeekers(writeAd, people, dice)];
}
