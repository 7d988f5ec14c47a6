import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { LocalizedText, type RelativeUrl } from '../localization';
import { toLocationText } from './assignToOwner';
import type { DateGenerator } from './cars';
import { type DetailRow, getDetailRows, type ImpliedDetails } from './detailRows';
import { type District, findDistrict } from './districts';
import { type ColouredLabel, labels } from './labels';
import type { AdListName } from './ownerActions';
import type { Person } from './people';
import { PicturePicker, toSitePictureUrl } from './pictureNames';
import type { SeededRandom } from './seededRandom';

/** An ad of the main site: a classified, a job or a job seeker. */
export interface StoredSiteAd {
  id: number;
  category_id: number;
  subcategory_id: number;
  user_id: number;
  type: 'classified' | 'job' | 'jobseeker';
  title: string;
  price: number | '';
  price_measure: string;
  price_visibility: string | LocalizedText;
  cover_picture: RelativeUrl | '';
  pictures: RelativeUrl[];
  image_count: number;
  location: LocalizedText;
  poster: string;
  publishDate: string;
  labels: ColouredLabel[];
  /** Data that the app doesn't receive, or only in another form. */
  hidden: {
    shelf: AdListName;
    featured: boolean;
    promoted: boolean;
    sold: boolean;
    brandNew: boolean;
    facts: DetailRow[];
    body: string;
    place: District;
    choices: Record<string, number | string>;
    /** The form fields of an ad that was posted through the app; missing for demo ads. */
    form?: Readonly<Record<string, readonly string[]>>;
  };
  [more: string]: unknown;
}

export const isActive = ({ hidden }: StoredSiteAd) => hidden.shelf === 'active';

export const priceOnRequest = new LocalizedText('Price on request', 'السعر عند الطلب');

/** The app's own `checkArabic` can't be used here: it imports modules that only run on phones. */
export const isArabic = (text: string) => /[\u0600-\u06FF]/.test(text);

/** The parts of an ad that the demo data defines. `SiteAdWriter` adds owner, location and date. */
export interface Draft {
  type?: StoredSiteAd['type'];
  category: number;
  sub: number;
  title: string;
  body: string;
  price?: number;
  picture?: string;
  pictures?: number;
  told?: ImpliedDetails;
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
const SERVICE_COMPANIES: readonly (readonly [name: string, subs: readonly number[]])[] = [
  ['Oryx Facility Services', [103011, 103016, 103021, 103026, 103031, 103036, 103051, 115211, 118341]],
  ['Desert Rose Interiors', [103046]],
  ['Souq Street Electronics', [103076]],
  ['North Gate Trading', [103081, 103091, 114921, 114946]],
];

export class SiteAdWriter {
  private nextId = 900101;
  private readonly gallery: PicturePicker;

  constructor(
    private readonly people: readonly Person[],
    private readonly calendar: DateGenerator,
    private readonly dice: SeededRandom,
  ) {
    this.gallery = new PicturePicker(dice);
  }

  /** Picks the showroom for half of the ads in its sub-category, otherwise a service company or a private person. */
  private sellerOf(sub: number, arabic: boolean): Person {
    const showroom = this.people.find((person) => person.name === SHOWROOM_NAMES[sub]);
    if (showroom && this.dice.chance(0.5)) return showroom;
    const randomSeller = this.dice.pick(this.people.filter((person) => !person.company && person.arabic === arabic));
    const companyName = SERVICE_COMPANIES.find(([, subs]) => subs.includes(sub))?.[0];
    return this.people.find(({ name }) => name === companyName) ?? randomSeller;
  }

  write({ type = 'classified', category, sub, title, body, price, told: implied, ...draft }: Draft): StoredSiteAd {
    const { dice } = this;
    const id = this.nextId;
    this.nextId += 13;
    const randomSeller = this.sellerOf(sub, isArabic(title));
    const seller = implied?.seller ? this.people.find(({ name }) => name === implied.seller)! : randomSeller;
    const place = implied?.place ? findDistrict(implied.place) : seller.place;
    // The result isn't needed, but without this call all random numbers after it would change.
    dice.next();
    const promoted = dice.chance(0.25);
    const featured = !promoted && dice.chance(0.25);
    const canBeSold = MARKABLE_AS_SOLD.includes(category);
    const sold = canBeSold && dice.chance(0.06);
    const brandNew = implied?.condition === 'new';
    const publishDate = this.calendar.ago(Math.floor(dice.next() ** 1.6 * 40), dice);
    const flags = { promoted, featured, isNew: brandNew, reduced: canBeSold && !sold && dice.chance(0.1) };
    const pictures = this.gallery.thing(draft.picture ?? '', draft.pictures ?? 0).map(toSitePictureUrl);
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
      location: toLocationText(place),
      poster: seller.name,
      publishDate,
      labels: (['promoted', 'featured', 'isNew', 'reduced'] as const)
        .filter((name) => flags[name])
        .map((name) => labels[name]),
      hidden: {
        shelf: 'active',
        featured,
        promoted,
        sold,
        brandNew,
        facts: implied ? getDetailRows(category, sub, implied, id % 2 ? 'delivered' : 'pickUp') : [],
        body,
        place,
        choices: draft.choices ?? {},
      },
    };
  }
}
