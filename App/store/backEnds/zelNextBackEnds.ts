import { all, type SagaGenerator } from 'typed-redux-saga';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import { sendRequest } from '@/services/callServer';
import type { AdListItemRecord } from '@/services/records/adCards';
import type { MediaUploadPlan } from '@/services/records/posting';
import { uploadedFiles } from '@/services/submitOnce';
import type { ApiClients } from '../apiClients';
import { PAGE_SIZE } from '../myAds/slice';
import type { AdPayload } from '../posting/payload';
import type { AdListPage, ListPageRequest, MyAdsListName } from './adBackEnd';
import { throwRequestRejected } from './requestFailures';

// Shared code for the vehicles and properties back ends, which use the same list queries and file uploads.

const { APPROVED, PUBLISHED, UNPUBLISHED, NEED_CHANGES, PAYMENT_PENDING, PENDING_APPROVAL, SOLD, REJECTED } =
  NEXT_AD_STATUS;

const LIST_FILTERS = {
  active: { hide_sold_ads: true, status: [APPROVED, PUBLISHED] },
  draft: { hide_sold_ads: true, status: [UNPUBLISHED, NEED_CHANGES, PAYMENT_PENDING, PENDING_APPROVAL] },
  archive: { hide_sold_ads: false, status: [SOLD, REJECTED] },
};

/** Argument for the functions that create list items: the cards of search results and featured ads show no more. */
export const FIRST_THREE_PICTURES = true;

export const createPageQuery = ({ page, size = PAGE_SIZE }: ListPageRequest) => ({ cur_page: page, per_page: size });

export const createMyAdsQuery = (listing: MyAdsListName, pageRequest: ListPageRequest, newestFirst: string) => ({
  ...createPageQuery(pageRequest),
  keyword: pageRequest.keyword,
  // A `size` means the short lists of the "My ads" screen, whose archived ads keep the default order of the back end.
  sort_by: listing === 'archive' && pageRequest.size ? undefined : newestFirst,
  ...LIST_FILTERS[listing],
});

export const createSellerAdsQuery = (pageRequest: ListPageRequest, newestFirst: string) => ({
  ...createPageQuery(pageRequest),
  sort_by: newestFirst,
  hide_sold_ads: true,
  status: PUBLISHED,
});

/** `response` is the back end's response from which the items were created. */
export const toAdListPage = (
  items: AdListItemRecord[],
  response: { meta?: { totalResults?: number }; receivedCount?: number },
): AdListPage => ({
  items,
  receivedCount: response.receivedCount,
  count: response.meta?.totalResults ?? items.length,
});

const FILE_TYPES = { picture: 1, document: 2 } as const;

/**
 * Uploads the new files of an ad to signed URLs. The request that posts the ad then refers to their storage paths.
 * `fileTypes` contains the media type of each file, with its storage path as `uri`.
 */
export function* uploadToSignedUrls(
  client: ApiClients['vehicles'] | ApiClients['properties'],
  fileKind: keyof typeof FILE_TYPES,
  { generatedPathArray: path, storedPathArray: files }: MediaUploadPlan,
  fileTypes: readonly { uri: string; type?: string }[] = [],
): SagaGenerator<void> {
  if (!path.length) return;
  const signedUrls = yield* sendRequest(client.getSignedURL, { fileType: FILE_TYPES[fileKind], path });
  const urls = path.map((_, index) => signedUrls[index]?.signedUrl);
  if (!urls.every(Boolean)) throwRequestRejected();
  const uploadFile = function* (uri: string, index: number) {
    const type = fileTypes.find((file) => file.uri === path[index])?.type;
    yield* sendRequest(client.zelNextUploadImage, { endpoint: urls[index], uri, type });
    uploadedFiles.set(uri, { path: path[index] });
  };
  yield* all(files.map(uploadFile));
}

/** Creates the request field for uploaded files. A new ad and an update have different field names. */
export const createUploadedFilesField = (
  ad: AdPayload,
  [newAdField, updateField]: [string, string],
  files: readonly object[],
) => (files.length ? { [ad.nid ? updateField : newAdField]: files } : {});
