import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import PlaceholderScreen from '@/screens/Placeholder/PlaceholderScreen';
import type { RootStackParams } from './params';

const Tabs = createBottomTabNavigator<RootStackParams>();

export function BottomTabs() {
  return (
    <Tabs.Navigator screenOptions={{ headerShown: false }}>
      <Tabs.Screen name={NAVIGATION_SCREENS.homeStack} component={PlaceholderScreen} />
      <Tabs.Screen name={NAVIGATION_SCREENS.browse} component={PlaceholderScreen} />
      <Tabs.Screen name={NAVIGATION_SCREENS.more} component={PlaceholderScreen} />
    </Tabs.Navigator>
  );
}
