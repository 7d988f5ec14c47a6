import { memo } from 'react';
import { View } from 'react-native';
import { MainHeader } from '@/components/headers';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useSoftInputKeyboardDisable } from '@/components/hooks/useSoftInputAvoider';
import { HOME_SCREEN, SkeletonPlaceholder } from '@/components/skeletons';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { useGetHomeFeaturedAdsQuery } from '@/services/SharedApi';
import { LoggedInSelector } from '@/store/auth/selectors';
import { HomeAdCountSelector } from '@/store/home/selectors';
import { themedStyles } from '@/theme/themedStyles';
import { HomeContent } from './HomeContent';

/** The first screen: a search over the rows of ads that the user has chosen. */
export const HomeScreen = memo(function HomeScreen() {
  const styles = useStyle();
  const signedIn = useAppSelector(LoggedInSelector);
  const { homeAdItems } = useAppSelector(HomeAdCountSelector);
  const { isFetching, isLoading, refetch } = useGetHomeFeaturedAdsQuery({});
  useSoftInputKeyboardDisable();

  const header = {
    edit: true,
    isHomeScreen: true,
    leftIcon: signedIn ? undefined : ICONS_NAME.LOGIN,
    headerTitle: t('homeScreen:headerTitle'),
  };
  const isEmpty = !Object.values(homeAdItems).some((count) => count > 0);
  return (
    <View style={styles.screen}>
      {isEmpty && isFetching ? (
        <>
          <MainHeader {...header} />
          <SkeletonPlaceholder>{HOME_SCREEN}</SkeletonPlaceholder>
        </>
      ) : (
        <HomeContent header={header} isEmpty={isEmpty} refreshing={isFetching && !isLoading} onRefresh={refetch} />
      )}
    </View>
  );
});

const useStyle = themedStyles(({ colors }) => ({ screen: { flex: 1, backgroundColor: colors.background } }));
