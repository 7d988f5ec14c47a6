import type { SagaGenerator } from 'typed-redux-saga';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import { sendRequest } from '@/services/callServer';
import { reportMissingDataAndGetMessage } from '@/services/failures';
import type { AdListItemRecord } from '@/services/records/adCards';
import type { MediaUploadPlan } from '@/services/records/posting';
import { uploadedFiles } from '@/services/submitOnce';
import { uploadInParallel } from '@/services/uploadInParallel';
import type { ApiClients } from '../apiClients';
import { PAGE_SIZE } from '../myAds/slice';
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

export function createMyAdsQuery(listing: MyAdsListName, pageRequest: ListPageRequest, sortOrder: string) {
  // Only the short lists of the "My ads" screen set a size. There, archived ads keep the back end's default order.
  const isShortList = Boolean(pageRequest.size);
  return {
    ...createPageQuery(pageRequest),
    keyword: pageRequest.keyword,
    sort_by: isShortList && listing === 'archive' ? undefined : sortOrder,
    ...LIST_FILTERS[listing],
  };
}

export const createSellerAdsQuery = (pageRequest: ListPageRequest, sortOrder: string) => ({
  ...createPageQuery(pageRequest),
  sort_by: sortOrder,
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
 * Uploads the new files of an ad to signed URLs. In the upload plan, `storedPathArray` contains the files on the phone,
 * and `generatedPathArray` their new storage paths. `mediaTypes` contains the media type of each storage path (`uri`).
 */
export function* uploadToSignedUrls(
  client: ApiClients['vehicles'] | ApiClients['properties'],
  fileKind: keyof typeof FILE_TYPES,
  { generatedPathArray: storagePaths, storedPathArray: localFiles }: MediaUploadPlan,
  mediaTypes: readonly { uri: string; type?: string }[] = [],
): SagaGenerator<void> {
  if (!storagePaths.length) return;
  const signedUrls = yield* sendRequest(client.getSignedURL, { fileType: FILE_TYPES[fileKind], path: storagePaths });
  const uploads = localFiles.map((localFile, index) => ({
    localFile,
    storagePath: storagePaths[index],
    signedUrl: signedUrls[index]?.signedUrl,
  }));
  if (uploads.some(({ signedUrl }) => !signedUrl))
    throwRequestRejected(reportMissingDataAndGetMessage('URL for an upload'));
  const uploadFile = function* ({ localFile, storagePath, signedUrl }: (typeof uploads)[number]) {
    const type = mediaTypes.find(({ uri }) => uri === storagePath)?.type;
    yield* sendRequest(client.zelNextUploadImage, { endpoint: signedUrl, uri: localFile, type });
    uploadedFiles.set(localFile, { path: storagePath });
  };
  yield* uploadInParallel(uploads, uploadFile);
}

export const createFilesField = (name: string, files: readonly object[]) => (files.length ? { [name]: files } : {});
