import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore, type Middleware, Tuple } from '@reduxjs/toolkit';
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { lastHeaderTap } from '@/components/headers/debounceHeaderTap';
import type { RouteName } from '@/config/RouteConstants';
import { RootReducers } from '@/store/RootReducers';
import { ZelTheme } from '@/theme/ZelTheme';
import { withAppProviders } from './withAppProviders';

const Stack = createStackNavigator();
const EmptyScreen = () => null;

/** Renders a component as the home screen, with a store, and with an empty screen for each of `otherRoutes`. */
export function renderOnHomeScreen(ui: ReactElement, ...otherRoutes: RouteName[]) {
  // Header buttons ignore a second tap shortly after the first. This reset keeps them from ignoring a tap because of
  // one in the previous test.
  lastHeaderTap.time = Number.NEGATIVE_INFINITY;
  const dispatched: unknown[] = [];
  const recordActions: Middleware = () => (next) => (action) => {
    dispatched.push(action);
    return next(action);
  };
  const store = configureStore({ reducer: RootReducers, middleware: () => new Tuple(recordActions) });
  const navigation = createNavigationContainerRef<ReactNavigation.RootParamList>();
  render(
    withAppProviders(
      <Provider store={store}>
        <NavigationContainer ref={navigation} theme={ZelTheme.Light}>
          <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
            <Stack.Screen name="HomeScreen">{() => ui}</Stack.Screen>
            {otherRoutes.map((name) => (
              <Stack.Screen key={name} name={name} component={EmptyScreen} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>,
    ),
  );
  return { store, dispatched, navigation, routes: () => navigation.getRootState()?.routes ?? [] };
}
