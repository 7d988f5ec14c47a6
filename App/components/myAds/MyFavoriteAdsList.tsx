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

const noSeller = {};

export function MyFavoriteAdsList({ sectionName }: { sectionName: AdSectionKey }) {
  const { pages } = useAdListingHook(noSeller, 'favourite', sectionName);
  const isRemoving = useAppSelector((state) => state.favouriteItems.removeFetching);
  return <FavouriteList sectionName={sectionName} pages={pages} isRemoving={isRemoving} />;
}

type Props = {
  sectionName: AdSectionKey;
  pages: Omit<ComponentProps<typeof ResultsList>, 'listType' | 'wideCard'>;
  isRemoving: boolean;
};

/**
 * The presentational part of `MyFavoriteAdsList`, also used for saved offers. Swiping an ad or tapping its heart
 * removes it.
 */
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
