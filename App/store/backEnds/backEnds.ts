import { all, type SagaGenerator } from 'typed-redux-saga';
import type { BackEndId } from '@/config/BackEnds';
import { type AdListSection, type AdsBySection, getAdListSection } from '../adLists';
import { PAGE_SIZE } from '../myAds/slice';
import type { AdBackEnd, AdListBackEnd, AdListPage } from './adBackEnd';
import { mainSiteBackEnd } from './mainSite';
import { propertiesBackEnd } from './properties';
import { rewardsBackEnd } from './rewards';
import { vehiclesBackEnd } from './vehicles';

const backEnds: Readonly<Record<BackEndId, AdBackEnd>> = {
  '': mainSiteBackEnd,
  vehicles: vehiclesBackEnd,
  properties: propertiesBackEnd,
  rewards: rewardsBackEnd,
};

/** Without an id, returns the main site, whose id is an empty string. */
export const getBackEndById = (id?: BackEndId) => backEnds[id || ''];

export const backEndsBySection: Readonly<Record<AdListSection, AdListBackEnd>> = {
  Properties: propertiesBackEnd,
  Cars: vehiclesBackEnd,
  Other: mainSiteBackEnd,
};

/**
 * Returns the back end with its list methods. Rewards offers have separate lists, so the fallback `'Other'` is never
 * used and only satisfies the type checker.
 */
export const getAdListBackEndById = (backEnd: BackEndId) => backEndsBySection[getAdListSection(backEnd) ?? 'Other'];

export function hasNextPage({ items, receivedCount = 0, count: totalCount = 0 }: AdListPage, page: number) {
  // If all ads of the page were invalid, the list stays as short as before. Its screen would request page after page.
  if (!items.length) return false;
  return receivedCount >= PAGE_SIZE || page * PAGE_SIZE < totalCount;
}

/** Loads a list of ads from each back end at the same time. Throws an error if one of the requests fails. */
export function* loadAdsBySection(
  loadList: (backEnd: AdListBackEnd) => SagaGenerator<AdListPage>,
): SagaGenerator<Required<AdsBySection>> {
  const { Properties, Cars, Other } = yield* all({
    Properties: loadList(propertiesBackEnd),
    Cars: loadList(vehiclesBackEnd),
    Other: loadList(mainSiteBackEnd),
  });
  return { Properties: [...Properties.items], Cars: [...Cars.items], Other: [...Other.items] };
}
