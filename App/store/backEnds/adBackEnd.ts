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

export interface OwnAd {
  nid: Id;
  /** The agent who owns the ad, if the user acts for a company. */
  adUserId?: Id;
  userSubscriptionId?: Id;
  subscriptionTypeId?: Id;
}

export interface KnownAd {
  /** Set for jobs and job seekers, which the main site loads from separate endpoints. */
  type?: string;
  category_id?: number;
  propertyCategoryId?: number;
  user?: AdUser;
  isDraft?: boolean;
  unpublished?: boolean;
  /** Load the owner's view, which is available even before the ad is published. */
  isOwn?: boolean;
}

/** A loaded ad. `related` loads similar ads if the response didn't include them. */
export interface Opened {
  ad: AdDetailRecord;
  related?: () => SagaGenerator<readonly AdListItemRecord[] | undefined>;
}

/**
 * The interface of a back end that serves ads. Each file in this folder implements it for one back end. All methods
 * throw an error if the back end rejects the request.
 */
export interface AdBackEnd {
  /** Loads one ad for its detail screen; undefined if it no longer exists. */
  load(clients: Clients, nid: Id, hints: KnownAd): SagaGenerator<Opened | undefined>;
  report(clients: Clients, nid: Id): SagaGenerator<Outcome>;
  mark(clients: Clients, nid: Id, favorite: boolean): SagaGenerator<Outcome>;

  // Owner actions
  remove(clients: Clients, ad: OwnAd): SagaGenerator<Outcome>;
  refresh(clients: Clients, ad: OwnAd & { user_id: Id }): SagaGenerator<Outcome>;
  publish(clients: Clients, ad: OwnAd & { publish: boolean }): SagaGenerator<Outcome>;
  promote(clients: Clients, ad: OwnAd & { promote: boolean }): SagaGenerator<Outcome>;
  /** Runs an action that the back end itself lists for the ad, such as "Mark as sold". */
  act(clients: Clients, ad: OwnAd & { action: string; actionId: number | null }): SagaGenerator<Outcome>;

  /** `packages` loads what can be bought for an ad, `pay` returns the payment page. */
  packages(clients: Clients, request: RequestAction<'packagesRequest'>): SagaGenerator<readonly PackageRecord[]>;
  pay(clients: Clients, purchase: RequestAction<'packagesBuyRequest'>): SagaGenerator<Payment>;

  /**
   * Checks whether the user may post in a category, and loads what the form needs. `path` holds the ids of the selected
   * sub-categories.
   */
  mayPost(clients: Clients, category: Id, path: readonly Id[]): SagaGenerator<void>;
  post(clients: Clients, ad: AdPayload, category: Id): SagaGenerator<PostedAdResult>;
}

type RequestAction<Name extends keyof typeof PackagesActions> = ReturnType<(typeof PackagesActions)[Name]>;

/** Selects one page of a list. `size` is the page size; rows show fewer ads than full lists. */
export interface Part {
  page?: number;
  size?: number;
  keyword?: string;
  /** Don't show errors to the user. */
  isQuiet?: boolean;
}

export type OwnListing = 'active' | 'draft' | 'archive';

/** All ids that back ends use for a seller. A back end returns no ads if the id that it needs is missing. */
export interface Seller {
  user_id: Id;
  userDrupalId: Id;
  username: string;
  companyUserId: Id;
}

/** A back end whose ads appear in the lists of the app. Rewards offers have separate lists. */
export interface ListedBackEnd extends AdBackEnd {
  mine(clients: Clients, listing: OwnListing, pageRequest: Part): SagaGenerator<Found>;
  sellers(clients: Clients, seller: Seller, pageRequest: Part): SagaGenerator<Found>;
  favourites(clients: Clients, pageRequest: Part): SagaGenerator<Found>;
  favouriteCount(clients: Clients): SagaGenerator<number>;
  /** Returns the ids of the user's favourites among these ads, if the ads are loaded without favourite marks. */
  savedAmong(clients: Clients, adIds: readonly number[]): SagaGenerator<readonly number[]>;
  search(clients: Clients, request: SearchRequest, page: number): SagaGenerator<Found>;
  featured(clients: Clients, level: FeaturedRequest): SagaGenerator<readonly ListedAd[]>;
}

export interface Found {
  items: readonly ListedAd[];
  /** Number of ads in the response, including invalid ones that were dropped. */
  sent?: number;
  /** Total number of ads on all pages. */
  count?: number;
}

type FeaturedRequest = Pick<
  ReturnType<typeof SubCategoryFeaturedActions.getSubCategoryFeatured>,
  'category' | 'top_category' | 'promoted' | 'number_of_ads'
>;
