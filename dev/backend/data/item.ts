import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { type Address, Words } from '../words';
import type { Calendar } from './cars';
import type { Dice } from './dice';
import { address, Gallery } from './gallery';
import { locationOf } from './givenTo';
import { type Fact, factsOf, type Told } from './itemFacts';
import { type Label, labels } from './labels';
import type { Shelf } from './ownerActions';
import type { Person } from './people';
import { type Place, placeNamed } from './places';

/** An ad of the main site. What a list leaves out (`body` and the like) stands in `more`. */
export interface Item {
  id: number;
  category_id: number;
  subcategory_id: number;
  user_id: number;
  type: 'classified' | 'job' | 'jobseeker';
  title: string;
  price: number | '';
  price_measure: string;
  price_visibility: string | Words;
  cover_picture: Address | '';
  pictures: Address[];
  image_count: number;
  location: Words;
  poster: string;
  publishDate: string;
  labels: Label[];
  /** What lists do not send, or tell in other ways. */
  hidden: {
    shelf: Shelf;
    featured: boolean;
    promoted: boolean;
    sold: boolean;
    brandNew: boolean;
    facts: Fact[];
    body: string;
    place: Place;
    choices: Record<string, number | string>;
    /** Of an ad that came in while the back end ran: what its form sent, by the name of each field. */
    form?: Readonly<Record<string, readonly string[]>>;
  };
  [more: string]: unknown;
}

export const isActive = ({ hidden }: Item) => hidden.shelf === 'active';

export const onRequest = new Words('Price on request', 'السعر عند الطلب');

/** Arabic letters tell the language that a seller wrote in. The app's `checkArabic` imports what only phones can run. */
export const isArabic = (text: string) => /[\u0600-\u06FF]/.test(text);

/** An ad as it is written down; the writer adds who posted it, where and when. */
export interface Draft {
  type?: Item['type'];
  category: number;
  sub: number;
  title: string;
  body: string;
  price?: number;
  picture?: string;
  pictures?: number;
  /** Left out for jobs. */
  told?: Told;
  choices?: Record<string, number | string>;
}

const soldHere: readonly number[] = [CATEGORIES_IDS.Classifieds, CATEGORIES_IDS.Items, CATEGORIES_IDS.MobileDevices];

/** The showrooms for what has wheels or a keel but is no car, by sub-category. */
export const showroomOf: Record<number, string> = {
  103001: 'Two Wheels Doha',
  103116: 'Blue Marina Boats',
  106646: 'Heavy Yard Trading',
};

/** Companies that serve all who call, by sub-category. */
const firms: readonly (readonly [name: string, subs: readonly number[]])[] = [
  ['Oryx Facility Services', [103011, 103016, 103021, 103026, 103031, 103036, 103051, 115211, 118341]],
  ['Desert Rose Interiors', [103046]],
  ['Souq Street Electronics', [103076]],
  ['North Gate Trading', [103081, 103091, 114921, 114946]],
];

export class ItemWriter {
  private nextId = 900101;
  private readonly gallery: Gallery;

  constructor(
    private readonly people: readonly Person[],
    private readonly calendar: Calendar,
    private readonly dice: Dice,
  ) {
    this.gallery = new Gallery(dice);
  }

  /** Half of what a showroom could sell is its own. */
  private sellerOf(sub: number, arabic: boolean): Person {
    const showroom = this.people.find((person) => person.name === showroomOf[sub]);
    if (showroom && this.dice.chance(0.5)) return showroom;
    const drawn = this.dice.pick(this.people.filter((person) => !person.company && person.arabic === arabic));
    const firm = firms.find(([, subs]) => subs.includes(sub))?.[0];
    return this.people.find(({ name }) => name === firm) ?? drawn;
  }

  write({ type = 'classified', category, sub, title, body, price, told, ...draft }: Draft): Item {
    const { dice } = this;
    const id = this.nextId;
    this.nextId += 13;
    const drawn = this.sellerOf(sub, isArabic(title));
    const seller = told?.seller ? this.people.find(({ name }) => name === told.seller)! : drawn;
    const place = told?.place ? placeNamed(told.place) : seller.place;
    // An unused random number: without it, all later ads would change.
    dice.next();
    const promoted = dice.chance(0.25);
    const featured = !promoted && dice.chance(0.25);
    const sells = soldHere.includes(category);
    const sold = sells && dice.chance(0.06);
    const brandNew = told?.condition === 'new';
    const publishDate = this.calendar.ago(Math.floor(dice.next() ** 1.6 * 40), dice);
    const marks = { promoted, featured, isNew: brandNew, reduced: sells && !sold && dice.chance(0.1) };
    const pictures = this.gallery.thing(draft.picture ?? '', draft.pictures ?? 0).map(address);
    return {
      id,
      category_id: category,
      subcategory_id: sub,
      user_id: seller.uid,
      type,
      title,
      price: price || '',
      price_measure: 'QAR',
      price_visibility: price === 0 ? onRequest : '',
      cover_picture: pictures[0] ?? '',
      pictures,
      image_count: pictures.length,
      location: locationOf(place),
      poster: seller.name,
      publishDate,
      labels: (['promoted', 'featured', 'isNew', 'reduced'] as const)
        .filter((name) => marks[name])
        .map((name) => labels[name]),
      hidden: {
        shelf: 'active',
        featured,
        promoted,
        sold,
        brandNew,
        facts: told ? factsOf(category, sub, told, id % 2 ? 'delivered' : 'pickUp') : [],
        body,
        place,
        choices: draft.choices ?? {},
      },
    };
  }
}
