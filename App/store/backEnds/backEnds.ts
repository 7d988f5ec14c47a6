import { all, type SagaGenerator } from 'typed-redux-saga';
import type { BackEnd } from '@/config/BackEnds';
import { type AdsBySection, getSectionOfBackEnd } from '../adLists';
import { PAGE_SIZE } from '../myAds/slice';
import type { AdBackEnd, AdListPage, ListingBackEnd } from './adBackEnd';
import { mainSiteBackEnd } from './mainSite';
import { propertiesBackEnd } from './properties';
import { rewardsBackEnd } from './rewards';
import { vehiclesBackEnd } from './vehicles';

const backEnds: Readonly<Record<BackEnd, AdBackEnd>> = {
  '': mainSiteBackEnd,
  vehicles: vehiclesBackEnd,
  properties: propertiesBackEnd,
  rewards: rewardsBackEnd,
};

export const getBackEndByName = (name?: BackEnd) => backEnds[name || ''];

export const backEndsBySection: Readonly<Record<keyof AdsBySection, ListingBackEnd>> = {
  Properties: propertiesBackEnd,
  Cars: vehiclesBackEnd,
  Other: mainSiteBackEnd,
};

/**
 * Like `getBackEndByName`, for callers that need the list methods. Rewards offers have separate lists, so their back
 * end is never requested, and the fallback only satisfies the type.
 */
export const getListingBackEndByName = (backEnd: BackEnd) => backEndsBySection[getSectionOfBackEnd(backEnd) ?? 'Other'];

/**
 * An empty page is always treated as the last one. Otherwise a page of invalid ads would make the list load forever.
 */
export const hasNextPage = ({ items, sent = 0, count = 0 }: AdListPage, page: number) =>
  items.length > 0 && (sent >= PAGE_SIZE || page * PAGE_SIZE < count);

export function* loadAdsBySection(
  loadList: (backEnd: ListingBackEnd) => SagaGenerator<AdListPage>,
): SagaGenerator<AdsBySection> {
  const lists = yield* all(Object.values(backEndsBySection).map(loadList));
  return Object.fromEntries(
    Object.keys(backEndsBySection).map((section, index) => [section, [...(lists[index]?.items ?? [])]]),
  );
}
