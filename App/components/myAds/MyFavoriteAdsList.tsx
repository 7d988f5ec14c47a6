import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SwipeAbleAdTableCard } from '@/components/adCards/SwipeAbleAdTableCard';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { Screen } from '@/components/Screen';
import { ResultsList } from '@/components/searchResults/ResultsList';
import type { AdSectionKey } from '@/config/CommonEnums';
import { ListType } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { sectionTitle } from './sectionTitle';
import { useAdListingHook } from './useAdListingHook';

const own = {};

/** All ads of one back end that the user has saved. */
export function MyFavoriteAdsList({ sectionName }: { sectionName: AdSectionKey }) {
  const { pages } = useAdListingHook(own, 'favourite', sectionName);
  const isRemoving = useAppSelector((state) => state.favouriteItems.removeFetching);
  return <FavouriteList sectionName={sectionName} pages={pages} isRemoving={isRemoving} />;
}

type Props = {
  sectionName: AdSectionKey;
  pages: Omit<ComponentProps<typeof ResultsList>, 'listType' | 'wideCard'>;
  isRemoving: boolean;
};

/** The same, wherever they come from. A swipe removes one, as does its heart. */
export function FavouriteList({ sectionName, pages, isRemoving }: Props) {
  return (
    <Screen
      header={{ headerTitle: t('favoriteScreen:headerTitle', { section: sectionTitle(sectionName) }) }}
      busy={isRemoving}
    >
      <GestureHandlerRootView style={styles.list}>
        <ResultsList {...pages} listType={ListType.list} wideCard={SwipeAbleAdTableCard} />
      </GestureHandlerRootView>
    </Screen>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
