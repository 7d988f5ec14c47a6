import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';

type Options = StackNavigationOptions;
export type ScreenOptionsArgs = {
  route: { key: string };
  navigation: { isFocused: () => boolean; getState: () => { routes: { key: string }[] } };
};

/**
 * Limits a screen to the height of the window. In browsers it would otherwise grow with its content, and lists couldn't
 * scroll.
 */
const cardOptions: Options = { cardStyle: { flex: 1 } };

/**
 * Turns off the navigator's header, because screens have their own. In the mode "screen", each screen would still get
 * an empty header container.
 */
const noHeader: Options = { headerShown: false, headerMode: 'float' };
const rightSlide: Options = { ...cardOptions, animation: 'slide_from_right', ...TransitionPresets.SlideFromRightIOS };
const bottomSlide: Options = {
  ...cardOptions,
  animation: 'slide_from_bottom',
  ...TransitionPresets.ModalSlideFromBottomIOS,
};

/**
 * Keeps the previous screen attached while this screen is focused, so that it is already drawn when the user goes back.
 */
const keepPreviousScreenAttached = ({ navigation }: ScreenOptionsArgs): Options => ({
  detachPreviousScreen: !navigation.isFocused(),
});

/** Turns off the dimming overlay for the first screen of a stack, because there is no screen below it. */
const disableDimmingBelowFirstScreen = ({ route, navigation }: ScreenOptionsArgs): Options =>
  navigation.getState().routes[0]?.key === route.key ? { cardOverlayEnabled: false } : {};

export const RootNavigatorScreenOptions: Options = {
  headerShown: false,
  ...cardOptions,
  headerMode: 'screen',
  cardOverlayEnabled: true,
};

/** Options of most screens. Screens for a single task use `sharedBottomSlideOption` instead. */
export const sharedRightSlideOption = (screen: ScreenOptionsArgs): Options => ({
  ...noHeader,
  ...rightSlide,
  ...keepPreviousScreenAttached(screen),
  ...disableDimmingBelowFirstScreen(screen),
});
export const PrimaryStackOptions = sharedRightSlideOption;
export const HomeStackOptions = sharedRightSlideOption;

export const sharedBottomSlideOption = (screen: ScreenOptionsArgs): Options => ({
  ...noHeader,
  gestureEnabled: false,
  ...bottomSlide,
  ...keepPreviousScreenAttached(screen),
  ...disableDimmingBelowFirstScreen(screen),
});
