import { ENUM_USER_AD_SECTION_KEY } from '@/config/CommonEnums';
import type { AdCardRecord, ListedAd } from '@/services/records/adCards';
import type { Id } from '@/services/records/schema';
import type { AdsBySection } from '../adLists';
import type { RootState } from '../RootReducers';
import { createAppSelector, reusePreviousResultWhileReloading } from './factories';

type ToCards = (ads: readonly ListedAd[]) => readonly AdCardRecord[];

/** The sections of ads. Offers are loaded separately, and have a section of their own. */
const SECTIONS = Object.values(ENUM_USER_AD_SECTION_KEY).filter(
  (section) => section !== ENUM_USER_AD_SECTION_KEY.ZELLORA_REWARDS,
);

export function toCardSections(adsBySection: AdsBySection = {}, toCards: ToCards) {
  return SECTIONS.flatMap((title) => {
    const ads = adsBySection[title];
    return ads ? { title, data: toCards(ads) } : [];
  });
}

type ListLoadingState = Record<'fetching' | 'refreshing', boolean> & { error: string };

interface SectionListSources {
  selectState: (state: RootState) => ListLoadingState;
  selectAds: (state: RootState) => AdsBySection | undefined;
  /** Identifies the user whose ads are in the list. */
  selectOwnerId: (state: RootState) => Id | undefined;
  toCards: ToCards;
}

/**
 * Creates a selector for the ads of one user, with a section for each back end. Without an owner id, the list is empty.
 */
export function createSectionListSelector({ selectState, selectAds, selectOwnerId, toCards }: SectionListSources) {
  return createAppSelector(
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
}
