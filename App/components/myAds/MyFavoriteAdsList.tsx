import type { ComponentProps } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SwipeAbleAdTableCard } from '@/components/adCards/SwipeAbleAdTableCard';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { LoadingLogo } from '@/components/loaders/LoadingLogo';
import { ResultsList } from '@/components/searchResults/ResultsList';
import type { AdSectionKey } from '@/config/CommonEnums';
import { ICONS_NAME, ListType } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { themedStyles } from '@/theme/themedStyles';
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
  const styles = useStyle();
  return (
    <GestureHandlerRootView style={styles.screen}>
      <SimpleHeader
        leftIcon={ICONS_NAME.BACK}
        headerTitle={t('favoriteScreen:headerTitle', { section: sectionTitle(sectionName) })}
      />
      <ResultsList {...pages} listType={ListType.list} wideCard={SwipeAbleAdTableCard} />
      <LoadingLogo show={isRemoving} />
    </GestureHandlerRootView>
  );
}

const useStyle = themedStyles(({ colors }) => ({ screen: { flex: 1, backgroundColor: colors.background } }));
