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

/** How a back end is spoken to: `backEndNamed(ad.zelNextCategory).remove(clients, ad)`. Ads of the main site name none. */
export const backEndNamed = (name?: BackEnd) => backEnds[name || ''];

/** Those whose ads stand in the app's lists, by their section there. Screens show the sections in this order. */
export const sections: Readonly<Record<keyof AdSections, ListedBackEnd>> = {
  Properties: propertiesBackEnd,
  Cars: vehiclesBackEnd,
  Other: siteBackEnd,
};

/** The one whose lists hold the ads of a category; offers are found by their own market. */
export const listedBackEnd = (backEnd: BackEnd) => sections[sectionOf(backEnd) ?? 'Other'];

/** A full page may be followed by another one; where none of its ads can be read, a list would ask on without end. */
export const hasNext = ({ items, sent = 0, count = 0 }: Found, page: number) =>
  items.length > 0 && (sent >= PAGE || page * PAGE < count);

/** Asks all of them at once for a part of a list. */
export function* fromEachSection(ask: (backEnd: ListedBackEnd) => SagaGenerator<Found>): SagaGenerator<AdSections> {
  const lists = yield* all(Object.values(sections).map(ask));
  return Object.fromEntries(Object.keys(sections).map((section, index) => [section, [...(lists[index]?.items ?? [])]]));
}
