import type { AdCardRecord, ListedAd } from '@/services/records/adCards';
import type { Id } from '@/services/records/schema';
import type { AdsBySection } from '../adLists';
import type { RootState } from '../RootReducers';
import { createAppSelector, reusePreviousResultWhileReloading } from './factories';

type ToCards = (ads: readonly ListedAd[]) => readonly AdCardRecord[];

const SECTION_ORDER = ['Properties', 'Cars', 'Other'] as const;

export const toCardSections = (sections: AdsBySection = {}, toCards: ToCards) =>
  SECTION_ORDER.flatMap((title) => {
    const ads = sections[title];
    return ads ? { title, data: toCards(ads) } : [];
  });

type ListLoadingState = Record<'fetching' | 'refreshing', boolean> & { error: string };

/**
 * Creates a selector for the ads of one user, with a section for each back end. Without a user id, the list is empty.
 */
export const createSectionListSelector = (
  selectState: (state: RootState) => ListLoadingState,
  selectAds: (state: RootState) => AdsBySection | undefined,
  selectOwnerId: (state: RootState) => Id | undefined,
  toCards: ToCards,
) =>
  createAppSelector(
    [selectState, selectAds, selectOwnerId],
    ({ error, fetching, refreshing }, ads, ownerId) => ({
      listKey: ownerId,
      error,
      fetching: Boolean(ownerId) && fetching,
      refreshing,
      adItems: toCardSections(ownerId ? ads : undefined, toCards),
    }),
    reusePreviousResultWhileReloading('adItems'),
  );
