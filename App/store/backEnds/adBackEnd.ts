import type { SagaGenerator } from 'typed-redux-saga';
import type { AdListItemRecord, ListedAd } from '@/services/records/adCards';
import type { AdDetailRecord } from '@/services/records/adDetails';
import type { AdUser } from '@/services/records/ads';
import type { Outcome } from '@/services/records/outcomes';
import type { PackageRecord, Payment } from '@/services/records/packages';
import type { Id } from '@/services/records/readers';
import type { SubCategoryFeaturedActions } from '../categories/slice';
import type { Clients } from '../clients';
import type { PackagesActions } from '../packages/slice';
import type { AdPayload } from '../posting/payload';
import type { PostedAdResult } from '../posting/slice';
import type { SearchRequest } from '../search/searchValues';

/** An ad as its owner acts on it. */
export interface OwnAd {
  nid: Id;
  /** Whose ad it is, where one works for a company. */
  adUserId?: Id;
  userSubscriptionId?: Id;
  subscriptionTypeId?: Id;
}

/** What is known of an ad before it comes. */
export interface KnownAd {
  /** A job or a job seeker, which the main site keeps apart. */
  type?: string;
  category_id?: number;
  propertyCategoryId?: number;
  user?: AdUser;
  isDraft?: boolean;
  unpublished?: boolean;
  /** Its owner sees it before others do. */
  isOwn?: boolean;
}

/** An ad with a way to find others like it, where they do not come with it. */
export interface Opened {
  ad: AdDetailRecord;
  related?: () => SagaGenerator<readonly AdListItemRecord[] | undefined>;
}

/**
 * What the app wants of a back end that serves ads. Each file beside this one speaks the protocol of one of them; the
 * tasks say what happens before and after. A step that was not done throws the reason.
 */
export interface AdBackEnd {
  /** One ad for its page; nothing of one that is gone. */
  load(clients: Clients, nid: Id, known: KnownAd): SagaGenerator<Opened | undefined>;
  report(clients: Clients, nid: Id): SagaGenerator<Outcome>;
  /** Sets or takes away the mark of a favourite. */
  mark(clients: Clients, nid: Id, favorite: boolean): SagaGenerator<Outcome>;

  // What owners do with their ads
  remove(clients: Clients, ad: OwnAd): SagaGenerator<Outcome>;
  refresh(clients: Clients, ad: OwnAd & { user_id: Id }): SagaGenerator<Outcome>;
  publish(clients: Clients, ad: OwnAd & { publish: boolean }): SagaGenerator<Outcome>;
  promote(clients: Clients, ad: OwnAd & { promote: boolean }): SagaGenerator<Outcome>;
  /** Anything else that the back end itself has offered, such as "Mark as sold". */
  act(clients: Clients, ad: OwnAd & { action: string; actionId: number | null }): SagaGenerator<Outcome>;

  /** What can be bought for an ad, and the page to pay at. */
  packages(clients: Clients, request: Asked<'packagesRequest'>): SagaGenerator<readonly PackageRecord[]>;
  pay(clients: Clients, purchase: Asked<'packagesBuyRequest'>): SagaGenerator<Payment>;

  /** Finds out whether the user may post there, with all that the form needs; `path` leads on from the category. */
  mayPost(clients: Clients, category: Id, path: readonly Id[]): SagaGenerator<void>;
  /** Posts a new ad or a changed one, its files first. */
  post(clients: Clients, ad: AdPayload, category: Id): SagaGenerator<PostedAdResult>;
}

type Asked<Name extends keyof typeof PackagesActions> = ReturnType<(typeof PackagesActions)[Name]>;

/** A part of a list: by its `size` the first few for a row, otherwise a whole page. */
export interface Part {
  page?: number;
  size?: number;
  keyword?: string;
  /** The user need not know when it fails. */
  isQuiet?: boolean;
}

export type OwnListing = 'active' | 'draft' | 'archive';

/** A seller, by all that back ends go by. Where one misses what it needs, it has no ads of that seller. */
export interface Seller {
  user_id: Id;
  userDrupalId: Id;
  username: string;
  companyUserId: Id;
}

/** A back end whose ads stand in the app's lists. Offers have lists of their own. */
export interface ListedBackEnd extends AdBackEnd {
  mine(clients: Clients, listing: OwnListing, part: Part): SagaGenerator<Found>;
  sellers(clients: Clients, seller: Seller, part: Part): SagaGenerator<Found>;
  favourites(clients: Clients, part: Part): SagaGenerator<Found>;
  favouriteCount(clients: Clients): SagaGenerator<number>;
  /** Which of these ads the user has saved, where they come without their marks. */
  savedAmong(clients: Clients, adIds: readonly number[]): SagaGenerator<readonly number[]>;
  search(clients: Clients, request: SearchRequest, page: number): SagaGenerator<Found>;
  /** The promoted ads of a level of a top category. */
  featured(clients: Clients, level: Level): SagaGenerator<readonly ListedAd[]>;
}

/** One page of ads. */
export interface Found {
  items: readonly ListedAd[];
  /** How many came, with those that could not be read. */
  sent?: number;
  /** How many there are on all pages. */
  count?: number;
}

type Level = Pick<
  ReturnType<typeof SubCategoryFeaturedActions.getSubCategoryFeatured>,
  'category' | 'top_category' | 'promoted' | 'number_of_ads'
>;
