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

// The vehicles and the properties back end are asked for lists alike, and take files alike.

const { APPROVED, PUBLISHED, UNPUBLISHED, NEED_CHANGES, PAYMENT_PENDING, PENDING_APPROVAL, SOLD, REJECTED } =
  NEXT_AD_STATUS;

const OWN_LISTS = {
  active: { hide_sold_ads: true, status: [APPROVED, PUBLISHED] },
  draft: { hide_sold_ads: true, status: [UNPUBLISHED, NEED_CHANGES, PAYMENT_PENDING, PENDING_APPROVAL] },
  archive: { hide_sold_ads: false, status: [SOLD, REJECTED] },
};

export const partQuery = ({ page, size = PAGE }: Part) => ({ cur_page: page, per_page: size });

export const ownQuery = (listing: OwnListing, part: Part, newest: string) => ({
  ...partQuery(part),
  keyword: part.keyword,
  // The few in the archive's row come as they are.
  sort_by: listing === 'archive' && part.size ? undefined : newest,
  ...OWN_LISTS[listing],
});

export const sellerQuery = (part: Part, newest: string) => ({
  ...partQuery(part),
  sort_by: newest,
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

/** Puts the new files of an ad at addresses that its back end has signed for them; its request then names them. */
export function* storeFiles(
  client: Clients['vehicles'] | Clients['properties'],
  kind: keyof typeof FILE_TYPES,
  { generatedPathArray: path, storedPathArray: files }: MediaUploadPlan,
  kinds: readonly { uri: string; type?: string }[] = [],
): SagaGenerator<void> {
  if (!path.length) return;
  const signed = yield* ask(client.getSignedURL, { fileType: FILE_TYPES[kind], path });
  const addresses = path.map((_, index) => signed[index]?.signedUrl);
  if (!addresses.every(Boolean)) refuse();
  const store = function* (uri: string, index: number) {
    const type = kinds.find((file) => file.uri === path[index])?.type;
    yield* ask(client.zelNextUploadImage, { endpoint: addresses[index], uri, type });
    arrivedFiles.set(uri, { path: path[index] });
  };
  yield* all(files.map(store));
}

/** New files stand in a new ad under their own name, and are added to one that is changed. */
export const named = (ad: AdPayload, [name, added]: [string, string], files: readonly object[] = []) =>
  files.length ? { [ad.nid ? added : name]: files } : {};
