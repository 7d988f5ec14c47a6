import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useTheme } from '@react-navigation/native';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { My_ADS_SECTION } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { TopTabBar } from '@/components/tabBar/TopTabBar';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { useTranslation } from '@/i18n/translate';
import { ActiveAds, ArchiveAds, DraftAds } from '@/screens/MyAds/tabs';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { fontFamily as FontFamily, Fonts } from '@/theme/fonts';
import type { RootStackParams } from './params';

const Tabs = createMaterialTopTabNavigator<RootStackParams>();

const { activeAdScreen, draftAdScreen, archiveAdScreen } = NAVIGATION_SCREENS;

export default function MyAdsTopBar() {
  const { t } = useTranslation('myAdScreen');
  const { colors } = useTheme();
  const styles = useStyle();
  return (
    <>
      <SimpleHeader headerTitle={t('headerTitle')} />
      <Tabs.Navigator
        initialRouteName={activeAdScreen}
        tabBar={(bar) => <TopTabBar {...bar} />}
        screenOptions={{
          lazy: true,
          lazyPlaceholder: () => <SkeletonPlaceholder>{My_ADS_SECTION}</SkeletonPlaceholder>,
          swipeEnabled: false,
          tabBarActiveTintColor: colors.primary,
          tabBarInactiveTintColor: colors.placeholderFontColor,
          tabBarAllowFontScaling: false,
          tabBarLabelStyle: styles.label,
          tabBarIndicatorStyle: styles.indicator,
          tabBarStyle: styles.strip,
          tabBarItemStyle: styles.tab,
        }}
      >
        <Tabs.Screen name={activeAdScreen} component={ActiveAds} options={{ title: t('active') }} />
        <Tabs.Screen name={draftAdScreen} component={DraftAds} options={{ title: t('draft') }} />
        <Tabs.Screen name={archiveAdScreen} component={ArchiveAds} options={{ title: t('archive') }} />
      </Tabs.Navigator>
    </>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  label: { textTransform: 'capitalize', ...Fonts.style.link, ...FontFamily.Medium },
  indicator: { backgroundColor: colors.primary },
  strip: {
    height: 45,
    paddingHorizontal: 0,
    borderBottomWidth: 0,
    elevation: 0,
    shadowOpacity: 0,
    backgroundColor: colors.background,
    ...Alignment.MTsmall,
  },
  tab: { paddingHorizontal: 0 },
}));
