import type { AdCardRecord, ListedAd } from '@/services/records/adCards';
import type { Id } from '@/services/records/readers';
import type { AdSections } from '../adLists';
import type { RootState } from '../RootReducers';
import { createAppSelector, keepWhileReloading } from './factories';

type ToCards = (ads: readonly ListedAd[]) => readonly AdCardRecord[];

const ORDER = ['Properties', 'Cars', 'Other'] as const;

/** Ads by back end as a list with headings; a section without ads keeps its heading. */
export const toSections = (sections: AdSections = {}, toCards: ToCards) =>
  ORDER.flatMap((title) => {
    const ads = sections[title];
    return ads ? { title, data: toCards(ads) } : [];
  });

type Busy = Record<'fetching' | 'refreshing', boolean> & { error: string };

/** The first ads that an owner has on each back end; without an owner there are none, and none on their way. */
export const createSectionListSelector = (
  stateOf: (state: RootState) => Busy,
  adsOf: (state: RootState) => AdSections | undefined,
  ownerOf: (state: RootState) => Id | undefined,
  toCards: ToCards,
) =>
  createAppSelector(
    [stateOf, adsOf, ownerOf],
    ({ error, fetching, refreshing }, ads, owner) => ({
      of: owner,
      error,
      fetching: Boolean(owner) && fetching,
      refreshing,
      adItems: toSections(owner ? ads : undefined, toCards),
    }),
    keepWhileReloading('adItems'),
  );
