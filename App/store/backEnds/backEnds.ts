import { all, type SagaGenerator } from 'typed-redux-saga';
import type { BackEnd } from '@/config/BackEnds';
import { type AdSections, sectionOf } from '../adLists';
import { PAGE } from '../myAds/slice';
import type { AdBackEnd, Found, ListedBackEnd } from './adBackEnd';
import { propertiesBackEnd } from './properties';
import { rewardsBackEnd } from './rewards';
import { siteBackEnd } from './site';
import { vehiclesBackEnd } from './vehicles';

const backEnds: Readonly<Record<BackEnd, AdBackEnd>> = {
  '': siteBackEnd,
  vehicles: vehiclesBackEnd,
  properties: propertiesBackEnd,
  rewards: rewardsBackEnd,
};

export const backEndNamed = (name?: BackEnd) => backEnds[name || ''];

export const sections: Readonly<Record<keyof AdSections, ListedBackEnd>> = {
  Properties: propertiesBackEnd,
  Cars: vehiclesBackEnd,
  Other: siteBackEnd,
};

/**
 * The back end whose lists contain the ads of a category. Rewards offers never need it, because they have separate
 * lists.
 */
export const listedBackEnd = (backEnd: BackEnd) => sections[sectionOf(backEnd) ?? 'Other'];

/**
 * An empty page is always treated as the last one. Otherwise a page of invalid ads would make the list load forever.
 */
export const hasNext = ({ items, sent = 0, count = 0 }: Found, page: number) =>
  items.length > 0 && (sent >= PAGE || page * PAGE < count);

export function* fromEachSection(
  loadList: (backEnd: ListedBackEnd) => SagaGenerator<Found>,
): SagaGenerator<AdSections> {
  const lists = yield* all(Object.values(sections).map(loadList));
  return Object.fromEntries(Object.keys(sections).map((section, index) => [section, [...(lists[index]?.items ?? [])]]));
}
