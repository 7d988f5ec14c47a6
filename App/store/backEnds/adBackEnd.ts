import type { SagaGenerator } from 'typed-redux-saga';
import type { AdListItemRecord, ListedAd } from '@/services/records/adCards';
import type { AdDetailRecord } from '@/services/records/adDetails';
import type { AdOwner } from '@/services/records/ads';
import type { PackageRecord, PurchaseResponse } from '@/services/records/packages';
import type { StatusResponse } from '@/services/records/responses';
import type { Id } from '@/services/records/schema';
import type { ApiClients } from '../apiClients';
import type { SubCategoryFeaturedActions } from '../categories/slice';
import type { PackagesActions } from '../packages/slice';
import type { AdPayload } from '../posting/payload';
import type { PostedAdResult } from '../posting/slice';
import type { SearchRequestParams } from '../search/searchValues';

export interface OwnedAdIds {
  nid: Id;
  /** The agent who owns the ad, if the user acts for a company. */
  adUserId?: Id;
  userSubscriptionId?: Id;
  subscriptionTypeId?: Id;
}

export interface AdLoadParams {
  /** Set for jobs and job seekers, which the main site loads from separate endpoints. */
  type?: string;
  category_id?: number;
  propertyCategoryId?: number;
  user?: AdOwner;
  isDraft?: boolean;
  unpublished?: boolean;
  /** Whether to load the owner's view of the ad, which is available even before the ad is published. */
  asOwner?: boolean;
}

export interface LoadedAd {
  ad: AdDetailRecord;
  /** Loads the related ads. Only set if they need a separate request. */
  loadRelated?: () => SagaGenerator<readonly AdListItemRecord[] | undefined>;
}

/** The interface of a back end that serves ads. All methods throw an error if the back end rejects the request. */
export interface AdBackEnd {
  /** Loads one ad for its detail screen; undefined if it no longer exists. */
  load(clients: ApiClients, nid: Id, params: AdLoadParams): SagaGenerator<LoadedAd | undefined>;
  report(clients: ApiClients, nid: Id): SagaGenerator<StatusResponse>;
  setFavourite(clients: ApiClients, nid: Id, favorite: boolean): SagaGenerator<StatusResponse>;

  // Methods for the owner of an ad
  remove(clients: ApiClients, ad: OwnedAdIds): SagaGenerator<StatusResponse>;
  refresh(clients: ApiClients, ad: OwnedAdIds & { user_id: Id }): SagaGenerator<StatusResponse>;
  publish(clients: ApiClients, ad: OwnedAdIds & { publish: boolean }): SagaGenerator<StatusResponse>;
  promote(clients: ApiClients, ad: OwnedAdIds & { promote: boolean }): SagaGenerator<StatusResponse>;
  /** Runs one of the actions that the back end lists for the ad, such as "Mark as sold". */
  runOwnerAction(
    clients: ApiClients,
    ad: OwnedAdIds & { action: string; actionId: number | null },
  ): SagaGenerator<StatusResponse>;

  /** `packages` loads the packages that can be bought for an ad. `pay` returns the URL of the payment page. */
  packages(clients: ApiClients, request: RequestAction<'packagesRequest'>): SagaGenerator<readonly PackageRecord[]>;
  pay(clients: ApiClients, purchase: RequestAction<'packagesBuyRequest'>): SagaGenerator<PurchaseResponse>;

  /**
   * Checks whether the user may post in a category, and stores the permission and the options that the form needs.
   * `path` holds the ids of the selected sub-categories.
   */
  checkPostingPermission(clients: ApiClients, category: Id, path: readonly Id[]): SagaGenerator<void>;
  post(clients: ApiClients, ad: AdPayload, category: Id): SagaGenerator<PostedAdResult>;
}

type RequestAction<Name extends keyof typeof PackagesActions> = ReturnType<(typeof PackagesActions)[Name]>;

export interface ListPageRequest {
  page?: number;
  /** Number of ads per page. */
  size?: number;
  keyword?: string;
  /** Whether errors are hidden from the user. */
  hidesErrors?: boolean;
}

export type MyAdsListName = 'active' | 'draft' | 'archive';

/** All ids that back ends use for a seller. A back end returns no ads if the id that it needs is missing. */
export interface SellerIds {
  user_id: Id;
  userDrupalId: Id;
  username: string;
  companyUserId: Id;
}

/** A back end that also provides lists of ads. Rewards offers have separate lists, which the `Rewards` module loads. */
export interface AdListBackEnd extends AdBackEnd {
  myAds(clients: ApiClients, listing: MyAdsListName, pageRequest: ListPageRequest): SagaGenerator<AdListPage>;
  sellerAds(clients: ApiClients, seller: SellerIds, pageRequest: ListPageRequest): SagaGenerator<AdListPage>;
  favourites(clients: ApiClients, pageRequest: ListPageRequest): SagaGenerator<AdListPage>;
  favouriteCount(clients: ApiClients): SagaGenerator<number>;
  /**
   * Returns the ids of the user's favourites among these ads. Returns an empty list if the back end already includes
   * the favourite status in its ad lists.
   */
  findFavouritesAmong(clients: ApiClients, adIds: readonly number[]): SagaGenerator<readonly number[]>;
  search(clients: ApiClients, request: SearchRequestParams, page: number): SagaGenerator<AdListPage>;
  featured(clients: ApiClients, request: FeaturedRequest): SagaGenerator<readonly ListedAd[]>;
}

export interface AdListPage {
  items: readonly ListedAd[];
  /** Number of ads in the response, including invalid ones that were dropped. */
  receivedCount?: number;
  /** Total number of ads on all pages. */
  count?: number;
}

type FeaturedRequest = Pick<
  ReturnType<typeof SubCategoryFeaturedActions.getSubCategoryFeatured>,
  'category' | 'top_category' | 'promoted' | 'number_of_ads'
>;
