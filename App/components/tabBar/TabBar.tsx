import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { memo } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BOTTOM_TAB, NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { device } from '@/platform/device';
import { lastPressedButton } from '@/platform/screenReader';
import { createStyleHook } from '@/theme/createStyleHook';
import { TabButton } from './TabButton';

const TAB_BAR_HEIGHT = 60;

const hasButton = (name: string): name is keyof typeof BOTTOM_TAB => Object.hasOwn(BOTTOM_TAB, name);

/**
 * Bottom tab bar with a button for each route except `myAds`. While `myAds` is open, the button of `ads` is
 * highlighted.
 */
export const TabBar = memo(function TabBar({ state, navigation }: Pick<BottomTabBarProps, 'state' | 'navigation'>) {
  const styles = useStyle();
  const bottom = useSafeAreaInsets().bottom || device.navigationBarHeight();
  const focused = state.routes[state.index]?.name;
  const selected = focused === NAVIGATION_SCREENS.myAds ? NAVIGATION_SCREENS.ads : focused;
  return (
    <View role="tablist" style={[styles.bar, { height: TAB_BAR_HEIGHT + bottom, paddingBottom: bottom }]}>
      {state.routes.map(({ key, name }) => {
        if (!hasButton(name)) return null;
        const handlePress = () => {
          const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
          if (name === selected || event.defaultPrevented) return;
          // When the user returns to a screen, the screen reader moves to the button that was pressed last. It should
          // not move to a button of the tab bar, because that button opens another tab.
          lastPressedButton.current = undefined;
          navigation.navigate(name);
        };
        return <TabButton key={key} tab={BOTTOM_TAB[name]} isActive={name === selected} onPress={handlePress} />;
      })}
    </View>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  bar: {
    flexDirection: 'row',
    backgroundColor: colors.cardContainer,
    shadowColor: colors.shadowColor,
    shadowOffset: { width: 0, height: -1 },
    shadowOpacity: 0.2,
    shadowRadius: 4,
    elevation: 11,
  },
}));
