import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { act, render, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { navigationRef } from '@/services/navigation';
import { answers } from '@/store/answers';
import { RootReducers } from '@/store/RootReducers';
import { ResendSmsVerificationActions, SmsVerificationActions, SmsVerificationType } from '@/store/signUp/slice';
import { hostFlashMessages } from '@/utils/flash';
import { useAdNavigation } from './useAdNavigation';
import { useDebounce } from './useDebounce';
import { useRequest } from './useRequest';
import { useThrottle } from './useThrottle';

beforeEach(() => void jest.useFakeTimers());
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('the first tap acts at once, and repeats are dropped though rows draw new handlers', () => {
  const opened: string[] = [];
  const { result, rerender } = renderHook(
    ({ by }: { by: string }) => useThrottle((ad: string) => opened.push(ad + by), 500),
    {
      initialProps: { by: '' },
    },
  );
  result.current('car')();
  rerender({ by: ' again' });
  result.current('car')();
  result.current('sofa')();
  wait(499);
  result.current('car')();
  wait(1);
  result.current('sofa')();
  expect(opened).toEqual(['car', 'sofa again']);
});

test('a submit handler gets its press event and the newest callback', () => {
  const sent: unknown[] = [];
  const { result, rerender } = renderHook(
    ({ to }: { to: string }) => useDebounce((event: string) => sent.push([to, event])),
    {
      initialProps: { to: 'draft' },
    },
  );
  const first = result.current;
  rerender({ to: 'publish' });
  first('press');
  first('press');
  wait(300);
  first('press');
  expect(sent).toEqual([
    ['publish', 'press'],
    ['publish', 'press'],
  ]);
});

const Root = createStackNavigator();
const Tabs = createBottomTabNavigator();
const MyAds = createBottomTabNavigator();
const { home, homeStack, myAds, activeAdScreen, draftAdScreen, packageListScreen, detailedScreen } = NAVIGATION_SCREENS;
const Blank = () => null;
let adNavigation: ReturnType<typeof useAdNavigation>;
const Packages = () => {
  adNavigation = useAdNavigation();
  return null;
};
const MyAdsTabs = () => (
  <MyAds.Navigator>
    <MyAds.Screen name={activeAdScreen} component={Blank} />
    <MyAds.Screen name={draftAdScreen} component={Blank} />
  </MyAds.Navigator>
);
const HomeTabs = () => (
  <Tabs.Navigator>
    <Tabs.Screen name={homeStack} component={Blank} />
    <Tabs.Screen name={myAds} component={MyAdsTabs} />
  </Tabs.Navigator>
);

test('it leads to the own drafts, with nothing left behind them, and to one more ad', () => {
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
          <Root.Screen name={detailedScreen} component={Blank} />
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
  wait(100);
  expect(store.getState().userDraftAds.fetching).toBe(true);
  expect(routes()).toEqual([home]);
  expect(navigationRef.current?.getCurrentRoute()?.name).toBe(draftAdScreen);
});

test('a request hears its own answer, and is not sent twice', () => {
  const store = configureStore({
    reducer: RootReducers,
    middleware: (standard) => standard({ immutableCheck: false }).concat(answers),
  });
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { SMS_VERIFICATION_SUCCESS: success, SMS_VERIFICATION_FAILURE: failure } = SmsVerificationType;
  const { result } = renderHook(() => useRequest({ success, failure }), { wrapper });
  const flashes: string[] = [];
  hostFlashMessages(({ message }) => flashes.push(message));
  const ended = jest.fn();
  const answer = (action: UnknownAction) => act(() => void store.dispatch(action));

  answer(SmsVerificationActions.smsVerificationFailure('Of another'));
  for (const _ of ['tap', 'second tap']) act(() => result.current.send({ type: 'ASKED' }, { onSuccess: ended }));
  answer(ResendSmsVerificationActions.resendSmsVerificationFailure('Of another'));
  expect(result.current.busy).toBe(true);
  answer(SmsVerificationActions.smsVerificationFailure('No such code'));
  expect([result.current.busy, flashes]).toEqual([false, ['No such code']]);

  act(() => result.current.send({ type: 'ASKED' }, { onSuccess: ended }));
  for (const _ of ['own', "another's"]) answer(SmsVerificationActions.smsVerificationSuccess());
  expect(ended).toHaveBeenCalledTimes(1);
});
