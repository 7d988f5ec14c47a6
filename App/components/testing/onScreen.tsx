import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore, type Middleware, Tuple } from '@reduxjs/toolkit';
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { lastTap } from '@/components/headers/takesTap';
import type { RouteName } from '@/config/RouteConstants';
import { RootReducers } from '@/store/RootReducers';
import { ZelTheme } from '@/theme/ZelTheme';
import { inKit } from './inKit';

const Stack = createStackNavigator();
const Blank = () => null;

/** Draws a component on the home screen, with a store and with the routes that it leads to. */
export function onScreen(ui: ReactElement, ...leadsTo: RouteName[]) {
  // Each test has a user of its own.
  lastTap.at = Number.NEGATIVE_INFINITY;
  const dispatched: unknown[] = [];
  const note: Middleware = () => (next) => (action) => {
    dispatched.push(action);
    return next(action);
  };
  const store = configureStore({ reducer: RootReducers, middleware: () => new Tuple(note) });
  const navigation = createNavigationContainerRef<ReactNavigation.RootParamList>();
  render(
    inKit(
      <Provider store={store}>
        <NavigationContainer ref={navigation} theme={ZelTheme.Light}>
          <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
            <Stack.Screen name="HomeScreen">{() => ui}</Stack.Screen>
            {leadsTo.map((name) => (
              <Stack.Screen key={name} name={name} component={Blank} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>,
    ),
  );
  return { store, dispatched, navigation, routes: () => navigation.getRootState()?.routes ?? [] };
}
