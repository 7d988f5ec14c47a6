import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SwipeAbleAdTableCard } from '@/components/adCards/SwipeAbleAdTableCard';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { ScreenLayout } from '@/components/ScreenLayout';
import { type AdPages, PagedAdList } from '@/components/searchResults/PagedAdList';
import type { AdSectionKey } from '@/config/CommonEnums';
import { ListType } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import type { AdListSection } from '@/store/adLists';
import { translateSectionName } from './translateSectionName';
import { useAdListingHook } from './useAdListingHook';

const noSeller = {};

export function MyFavoriteAdsList({ sectionName }: { sectionName: AdListSection }) {
  const { pages } = useAdListingHook(noSeller, 'favourite', sectionName);
  const isRemoving = useAppSelector((state) => state.favouriteItems.removeFetching);
  return <FavoriteAdsListView sectionName={sectionName} pages={pages} isRemoving={isRemoving} />;
}

type Props = {
  sectionName: AdSectionKey;
  pages: AdPages;
  isRemoving: boolean;
};

/**
 * The presentational part of `MyFavoriteAdsList`, also used for saved offers. Swiping an ad or tapping its heart
 * removes it.
 */
export function FavoriteAdsListView({ sectionName, pages, isRemoving }: Props) {
  return (
    <ScreenLayout
      header={{ headerTitle: t('favoriteScreen:headerTitle', { section: translateSectionName(sectionName) }) }}
      busy={isRemoving}
    >
      <GestureHandlerRootView style={styles.list}>
        <PagedAdList {...pages} listType={ListType.list} listCard={SwipeAbleAdTableCard} />
      </GestureHandlerRootView>
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
