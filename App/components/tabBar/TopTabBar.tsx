import { MaterialTopTabBar, type MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { useMemo } from 'react';
import { Animated } from 'react-native';
import { __iOS__, isRTL } from '@/platform/flags';

export function TopTabBar(bar: MaterialTopTabBarProps) {
  const { index } = bar.state;
  // Adding 0 only changes the type: the tab bar doesn't accept a plain `Animated.Value`.
  const selected = useMemo(() => Animated.add(new Animated.Value(index), 0), [index]);
  // In Arabic, the pager on iOS reports a mirrored scroll position, which would highlight the wrong tab. The index of
  // the selected tab is used instead.
  return <MaterialTopTabBar {...bar} position={__iOS__ && isRTL ? selected : bar.position} />;
}
