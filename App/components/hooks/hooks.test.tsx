import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { act, render, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { navigationRef } from '@/services/navigation';
import { actionListenerMiddleware } from '@/store/actionListeners';
import { RootReducers } from '@/store/RootReducers';
import { ResendSmsVerificationActions, SmsVerificationActions, SmsVerificationType } from '@/store/signUp/slice';
import { registerFlashMessageHost } from '@/utils/flash';
import { useAdNavigation } from './useAdNavigation';
import { useReduxRequest } from './useReduxRequest';
import { useThrottle } from './useThrottle';
import { useThrottledCallback } from './useThrottledCallback';

beforeEach(() => void jest.useFakeTimers());
const advanceTime = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('a throttled handler runs at once and ignores further taps, even after a re-render', () => {
  const openedAds: string[] = [];
  const { result, rerender } = renderHook(
    ({ suffix }: { suffix: string }) => useThrottle((ad: string) => openedAds.push(ad + suffix), 500),
    {
      initialProps: { suffix: '' },
    },
  );
  result.current('car')();
  rerender({ suffix: ' again' });
  result.current('car')();
  result.current('sofa')();
  advanceTime(499);
  result.current('car')();
  advanceTime(1);
  result.current('sofa')();
  expect(openedAds).toEqual(['car', 'sofa again']);
});

test('a throttled callback gets its arguments, and is always the latest one', () => {
  const submissions: unknown[] = [];
  const { result, rerender } = renderHook(
    ({ action }: { action: string }) => useThrottledCallback((event: string) => submissions.push([action, event])),
    {
      initialProps: { action: 'draft' },
    },
  );
  const firstHandler = result.current;
  rerender({ action: 'publish' });
  firstHandler('press');
  firstHandler('press');
  advanceTime(300);
  firstHandler('press');
  expect(submissions).toEqual([
    ['publish', 'press'],
    ['publish', 'press'],
  ]);
});

const Root = createStackNavigator();
const Tabs = createBottomTabNavigator();
const MyAds = createBottomTabNavigator();
const { home, homeStack, myAds, activeAdScreen, draftAdScreen, packageListScreen, detailedScreen } = NAVIGATION_SCREENS;
const EmptyScreen = () => null;
let adNavigation: ReturnType<typeof useAdNavigation>;
const Packages = () => {
  adNavigation = useAdNavigation();
  return null;
};
const MyAdsTabs = () => (
  <MyAds.Navigator>
    <MyAds.Screen name={activeAdScreen} component={EmptyScreen} />
    <MyAds.Screen name={draftAdScreen} component={EmptyScreen} />
  </MyAds.Navigator>
);
const HomeTabs = () => (
  <Tabs.Navigator>
    <Tabs.Screen name={homeStack} component={EmptyScreen} />
    <Tabs.Screen name={myAds} component={MyAdsTabs} />
  </Tabs.Navigator>
);

test('navigateToDetail opens another ad on top, and navigateToDraft closes all other screens', () => {
  const routes = () => navigationRef.current?.getRootState()?.routes.map(({ name }) => name);
  const store = configureStore({ reducer: RootReducers });
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Root.Navigator
          initialRouteName={packageListScreen}
          screenOptions={{ animation: 'none', gestureEnabled: false }}
        >
          <Root.Screen name={home} component={HomeTabs} />
          <Root.Screen name={packageListScreen} component={Packages} />
          <Root.Screen name={detailedScreen} component={EmptyScreen} />
        </Root.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  act(() => {
    adNavigation.navigateToDetail({ id: '1' });
    adNavigation.navigateToDetail({ id: '2' });
  });
  expect(routes()).toEqual([packageListScreen, detailedScreen, detailedScreen]);

  act(() => adNavigation.navigateToDraft());
  expect(store.getState().userDraftAds.fetching).toBe(false);
  advanceTime(100);
  expect(store.getState().userDraftAds.fetching).toBe(true);
  expect(routes()).toEqual([home]);
  expect(navigationRef.current?.getCurrentRoute()?.name).toBe(draftAdScreen);
});

test('useReduxRequest handles only the result of its own request, and does not send it twice', () => {
  const store = configureStore({
    reducer: RootReducers,
    middleware: (standard) => standard({ immutableCheck: false }).concat(actionListenerMiddleware),
  });
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { SMS_VERIFICATION_SUCCESS: success, SMS_VERIFICATION_FAILURE: failure } = SmsVerificationType;
  const { result } = renderHook(() => useReduxRequest({ success, failure }), { wrapper });
  const flashMessages: string[] = [];
  registerFlashMessageHost(({ message }) => flashMessages.push(message));
  const onSuccess = jest.fn();
  const dispatch = (action: UnknownAction) => act(() => void store.dispatch(action));

  dispatch(SmsVerificationActions.smsVerificationFailure('Of another'));
  for (const _ of ['tap', 'second tap']) act(() => result.current.send({ type: 'ASKED' }, { onSuccess }));
  dispatch(ResendSmsVerificationActions.resendSmsVerificationFailure('Of another'));
  expect(result.current.busy).toBe(true);
  dispatch(SmsVerificationActions.smsVerificationFailure('No such code'));
  expect([result.current.busy, flashMessages]).toEqual([false, ['No such code']]);

  act(() => result.current.send({ type: 'ASKED' }, { onSuccess }));
  for (const _ of ['own', "another's"]) dispatch(SmsVerificationActions.smsVerificationSuccess());
  expect(onSuccess).toHaveBeenCalledTimes(1);
});
