import { all, type SagaGenerator } from 'typed-redux-saga';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { AdListItemRecord } from '@/services/records/adCards';
import type { MediaUploadPlan } from '@/services/records/posting';
import { arrivedFiles } from '@/services/sendOnce';
import type { Clients } from '../clients';
import { PAGE } from '../myAds/slice';
import type { AdPayload } from '../posting/payload';
import type { Found, OwnListing, Part } from './adBackEnd';
import { ask, refuse } from './ask';

// Shared code for the vehicles and properties back ends, which use the same list queries and file uploads.

const { APPROVED, PUBLISHED, UNPUBLISHED, NEED_CHANGES, PAYMENT_PENDING, PENDING_APPROVAL, SOLD, REJECTED } =
  NEXT_AD_STATUS;

const LIST_FILTERS = {
  active: { hide_sold_ads: true, status: [APPROVED, PUBLISHED] },
  draft: { hide_sold_ads: true, status: [UNPUBLISHED, NEED_CHANGES, PAYMENT_PENDING, PENDING_APPROVAL] },
  archive: { hide_sold_ads: false, status: [SOLD, REJECTED] },
};

export const partQuery = ({ page, size = PAGE }: Part) => ({ cur_page: page, per_page: size });

export const ownQuery = (listing: OwnListing, pageRequest: Part, newestFirst: string) => ({
  ...partQuery(pageRequest),
  keyword: pageRequest.keyword,
  // The short row of archived ads uses the default order.
  sort_by: listing === 'archive' && pageRequest.size ? undefined : newestFirst,
  ...LIST_FILTERS[listing],
});

export const sellerQuery = (pageRequest: Part, newestFirst: string) => ({
  ...partQuery(pageRequest),
  sort_by: newestFirst,
  hide_sold_ads: true,
  status: PUBLISHED,
});

export const counted = (
  items: AdListItemRecord[],
  { meta, sent }: { meta?: { totalResults?: number }; sent?: number },
): Found => ({
  items,
  sent,
  count: meta?.totalResults ?? items.length,
});

const FILE_TYPES = { picture: 1, document: 2 } as const;

/** Uploads the new files of an ad to signed URLs. The request that posts the ad then refers to their paths. */
export function* storeFiles(
  client: Clients['vehicles'] | Clients['properties'],
  fileKind: keyof typeof FILE_TYPES,
  { generatedPathArray: path, storedPathArray: files }: MediaUploadPlan,
  fileTypes: readonly { uri: string; type?: string }[] = [],
): SagaGenerator<void> {
  if (!path.length) return;
  const signedUrls = yield* ask(client.getSignedURL, { fileType: FILE_TYPES[fileKind], path });
  const urls = path.map((_, index) => signedUrls[index]?.signedUrl);
  if (!urls.every(Boolean)) refuse();
  const uploadFile = function* (uri: string, index: number) {
    const type = fileTypes.find((file) => file.uri === path[index])?.type;
    yield* ask(client.zelNextUploadImage, { endpoint: urls[index], uri, type });
    arrivedFiles.set(uri, { path: path[index] });
  };
  yield* all(files.map(uploadFile));
}

/** Adds the uploaded files to a request: as `newAdField` for a new ad, as `updateField` for an existing one. */
export const named = (ad: AdPayload, [newAdField, updateField]: [string, string], files: readonly object[] = []) =>
  files.length ? { [ad.nid ? updateField : newAdField]: files } : {};
