import { CommonActions } from '@react-navigation/native';
import { configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { NAVIGATION_SCREENS, type RouteName } from '@/config/RouteConstants';
import { crashReports } from '@/platform/crashReports';
import { leaveSplash, navigationRef, RootNavigation } from '@/services/navigation';
import { AuthActions } from '@/store/auth/slice';
import { RootReducers, type RootState } from '@/store/RootReducers';
import { ZelTheme } from '@/theme/ZelTheme';
import type { RootStackParams } from './params';
import { RootNavigator } from './RootNavigator';

jest.mock('@/config/settings', () => ({ ...jest.requireActual('@/config/settings'), GAME_BALL_API: 'key' }));
jest.mock('@/components/webPage/WebPage', () => ({
  WebPage: ({ address, allowsNavigation }: { address: string; allowsNavigation?: (address: string) => boolean }) => {
    const { Text } = jest.requireActual('react-native');
    return <Text onPress={() => allowsNavigation?.('https://m.gameball.app/LOGIN')}>{address}</Text>;
  },
}));
jest.mock('@/screens/Home', () => ({ HomeScreen: MockPage }));
jest.mock('@/screens/Splash', () => ({ SplashScreen: MockPage }));
jest.mock('@/screens/MyAds/tabs', () => ({ ActiveAds: MockPage, ArchiveAds: MockPage, DraftAds: MockPage }));
jest.mock('./lazyScreen', () => {
  const { createElement } = jest.requireActual('react');
  const { TextInput } = jest.requireActual('react-native');
  const { Screen } = jest.requireActual('@react-navigation/stack').createStackNavigator();
  const others: Partial<Record<string, ComponentType>> = {
    EditProfile: () => <TextInput aria-label="Name" />,
    Gallery: jest.requireActual('./lazyComponent').lazyComponent(() => Promise.reject(new Error('Not fetched'))),
  };
  return {
    // Jest runs this before the imports of this file, because the navigators create their routes on import.
    lazyScreen: (name: string, _load: unknown, settings?: object) =>
      createElement(Screen, { key: name, name, component: others[name] ?? MockPage, ...settings }),
  };
});
function MockPage() {
  const { Placeholder } = jest.requireActual('@/components/testing/Placeholder');
  return <Placeholder />;
}

const settle = () => act(() => jest.advanceTimersByTimeAsync(300));

async function openShell() {
  const actionTypes: string[] = [];
  const store = configureStore({
    reducer: (state: RootState | undefined, action: UnknownAction) => {
      actionTypes.push(action.type);
      return RootReducers(state, action);
    },
  });
  render(
    withAppProviders(
      <Provider store={store}>
        <RootNavigator ref={navigationRef} theme={ZelTheme.Light} />
      </Provider>,
    ),
  );
  await settle();
  return { store, actionTypes };
}

async function open(...path: [keyof RootStackParams, ...RouteName[]]) {
  const [name, ...inner] = path;
  const params = inner.reduceRight((nested: object | undefined, screen) => ({ screen, params: nested }), undefined);
  await act(() => RootNavigation.dispatch(CommonActions.navigate(name, params, { pop: true })));
  await settle();
}

const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
const openRoutes = () => navigationRef.current?.getRootState()?.routes.map(({ name }) => name);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(crashReports, 'record').mockReturnValue();
});

test('the home screen replaces the splash screen, and no other', async () => {
  await openShell();
  await open('WebScreen');
  act(leaveSplash);
  act(leaveSplash);
  expect(openRoutes()).toEqual(['Home', 'WebScreen']);
  await open('Home');
  expect(openRoutes()).toEqual(['Home']);
});

test('every route opens its screen', async () => {
  const { store } = await openShell();
  act(() => store.dispatch(AuthActions.loginSuccess('token', { uid: 7 }, 0)));
  const childRoutes: { [Route in RouteName]?: RouteName[] } = {
    HomeStack: ['HomeScreen', 'HomeSections', 'SubCategoryScreen', 'SearchScreen'],
    Browse: ['BrowseCategoryScreen', 'SubCategoryScreen', 'SearchScreen'],
    MyAds: ['ActiveAdScreen', 'DraftAdScreen', 'ArchiveAdScreen'],
    More: ['MoreScreen', 'FavoriteScreen', 'AccountManageScreen', 'SettingScreen'],
    SearchStack: ['SearchScreen', 'CategoryScreen'],
    SellStack: [
      'SellCategoryScreen',
      'SellSubCategoryScreen',
      'CreateAdScreen',
      'PreviewAdScreen',
      'ImagePreviewScreen',
      'FormOptionListScreen',
      'FormSubCategoryListScreen',
      'LocationPickerScreen',
      'LocationSelection',
    ],
  };
  const tabs = ['HomeStack', 'Browse', 'MyAds', 'More'];
  const openedRoutes = new Set<string>(['Splash', 'Home', ...Object.keys(childRoutes)]);
  for (const [stack, screens] of Object.entries(childRoutes) as [RouteName, RouteName[]][]) {
    for (const name of screens) {
      await (tabs.includes(stack) ? open('Home', stack, name) : open(stack, name));
      expect(RootNavigation.getCurrentRoute()?.name).toBe(name);
      openedRoutes.add(name);
    }
  }
  // These routes have no screen and redirect.
  for (const name of ['Ads', 'Sell', 'Rewards'] as const) {
    await (name === 'Rewards' ? open(name) : open('Home', name));
    expect(RootNavigation.getCurrentRoute()?.name).toBe('ArchiveAdScreen');
    openedRoutes.add(name);
  }
  // All other routes are in the root stack.
  for (const name of Object.values(NAVIGATION_SCREENS)) {
    if (openedRoutes.has(name)) continue;
    await open(name);
    expect(RootNavigation.getCurrentRoute()?.name).toBe(name);
  }
});

test('turning on the loyalty programme shows the gift button, and keeps typed text', async () => {
  const { store } = await openShell();
  await open('EditProfile');
  await user.type(screen.getByLabelText('Name'), 'Noor');
  expect(screen.queryByRole('button', { name: 'Gameball' })).toBeNull();
  await act(() => store.dispatch(AuthActions.setConfigSetting({ gameball: true })));
  await settle();
  expect(screen.getByDisplayValue('Noor')).toBeTruthy();

  await user.press(screen.getByRole('button', { name: 'Gameball' }));
  await settle();
  await user.press(screen.getByText(/^https:\/\/m\.gameball\.app/));
  await settle();
  expect(RootNavigation.getCurrentRoute()?.name).toBe('SignIn');
  expect(screen.queryByText(/gameball/)).toBeNull();
});

test('the tabs Sell and My Ads reset their data at most once in ten seconds', async () => {
  const { store, actionTypes } = await openShell();
  act(leaveSplash);
  act(() => store.dispatch(AuthActions.loginSuccess('token', { uid: 7 }, 0)));
  await settle();
  actionTypes.length = 0;
  for (const name of ['Create Ad', 'My Ads', 'My Ads', 'Create Ad']) {
    // The home screen's animation is native and doesn't run in tests, so the tabs stay hidden.
    await user.press(screen.getByRole('tab', { name, includeHiddenElements: true }));
    await settle();
    await open('Home');
  }
  expect(actionTypes).toEqual(['RESET_AD_POSTING_STATE', 'INITIAL_LISTING_LOADING']);
});

test('an error in a screen does not affect the rest of the app', async () => {
  jest.spyOn(console, 'error').mockReturnValue();
  await openShell();
  act(leaveSplash);
  await open('Gallery');
  expect(crashReports.record).toHaveBeenCalledWith(new Error('Not fetched'));
  await user.press(screen.getByRole('button', { name: 'Home' }));
  await settle();
  expect(RootNavigation.getCurrentRoute()?.name).toBe('HomeScreen');
});
