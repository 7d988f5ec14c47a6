import { createStackNavigator } from '@react-navigation/stack';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import PlaceholderScreen from '@/screens/Placeholder/PlaceholderScreen';
import SplashScreen from '@/screens/Splash/SplashScreen';
import { BottomTabs } from './BottomTabs';
import type { RootStackParams } from './params';

const Stack = createStackNavigator<RootStackParams>();

export function PrimaryNavigator() {
  return (
    <Stack.Navigator initialRouteName={NAVIGATION_SCREENS.splash} screenOptions={{ headerShown: false }}>
      <Stack.Screen name={NAVIGATION_SCREENS.splash} component={SplashScreen} />
      <Stack.Screen name={NAVIGATION_SCREENS.home} component={BottomTabs} />
      <Stack.Screen name={NAVIGATION_SCREENS.detailedScreen} component={PlaceholderScreen} />
    </Stack.Navigator>
  );
}
