import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { memo } from 'react';
import { View } from 'react-native';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { TabBadge } from './TabBadge';
import { TopTabBar } from './TopTabBar';

type Props = MaterialTopTabBarProps & {
  /** Badge texts, keyed by route name. Tabs without a text have no badge. */
  counts?: Readonly<Record<string, number | string>>;
  onSearch?: () => void;
};

/** Header with top tabs and their badges. Usage: `tabBar={(bar) => <TopBar {...bar} counts={unread} />}`. */
export const TopBar = memo(function TopBar({ counts = {}, onSearch, ...bar }: Props) {
  const styles = useStyle();
  const { routes, index } = bar.state;
  const labelStyle = bar.descriptors[routes[index]?.key ?? '']?.options.tabBarLabelStyle;

  // Add a badge to the label of each tab, unless the tab draws its label itself.
  const descriptors = { ...bar.descriptors };
  for (const { key, name } of routes) {
    const descriptor = descriptors[key];
    if (!descriptor) continue;
    const { tabBarLabel, title = name } = descriptor.options;
    const renderLabel = ({ color }: { color: string }) => (
      <View>
        <TextDefault allowFontScaling={false} style={[{ color }, labelStyle]}>
          {typeof tabBarLabel === 'string' ? tabBarLabel : title}
        </TextDefault>
        <View style={styles.badge}>{counts[name] !== undefined && <TabBadge count={counts[name]} />}</View>
      </View>
    );
    const options = {
      ...descriptor.options,
      tabBarScrollEnabled: true,
      tabBarBounces: true,
      tabBarItemStyle: styles.tab,
      tabBarLabel: typeof tabBarLabel === 'function' ? tabBarLabel : renderLabel,
    };
    descriptors[key] = { ...descriptor, options };
  }
  return (
    <>
      <SimpleHeader
        headerTitle={t('chatScreen:headerTitle')}
        rightButtonText={ICONS_NAME.SEARCH}
        rightButtonStyle={styles.search}
        nextScreen={onSearch}
      />
      <TopTabBar {...bar} descriptors={descriptors} />
    </>
  );
});

const useStyle = createStyleHook(() => ({
  tab: { width: Metrics.screenWidth / 3 },
  badge: { position: 'absolute', top: -10, right: -23 },
  search: { width: 30, minWidth: 30, marginRight: 5 },
}));
