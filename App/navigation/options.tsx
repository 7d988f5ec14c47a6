import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';

type Options = StackNavigationOptions;
export type Place = {
  route: { key: string };
  navigation: { isFocused: () => boolean; getState: () => { routes: { key: string }[] } };
};

/** As high as the window: a browser would let the page grow with its content, and none of its lists scroll. */
const card: Options = { cardStyle: { flex: 1 } };

/** Every screen draws its own header. Of the navigator's own this mode leaves nothing, not even an empty one on each page. */
const noHeader: Options = { headerShown: false, headerMode: 'float' };
const rightSlide: Options = { ...card, animation: 'slide_from_right', ...TransitionPresets.SlideFromRightIOS };
const bottomSlide: Options = { ...card, animation: 'slide_from_bottom', ...TransitionPresets.ModalSlideFromBottomIOS };

/** The screen right below the open one stays drawn, so that going back finds it as it was. */
const keepPrevious = ({ navigation }: Place): Options => ({ detachPreviousScreen: !navigation.isFocused() });

/** What comes in dims the screen below it. Below the first of a stack there is none. */
const dimPrevious = ({ route, navigation }: Place): Options =>
  navigation.getState().routes[0]?.key === route.key ? { cardOverlayEnabled: false } : {};

export const RootNavigatorScreenOptions: Options = {
  headerShown: false,
  ...card,
  headerMode: 'screen',
  cardOverlayEnabled: true,
};

/** A screen comes in from the side unless it is a task of its own. */
export const sharedRightSlideOption = (place: Place): Options => ({
  ...noHeader,
  ...rightSlide,
  ...keepPrevious(place),
  ...dimPrevious(place),
});
export const PrimaryStackOptions = sharedRightSlideOption;
export const HomeStackOptions = sharedRightSlideOption;

export const sharedBottomSlideOption = (place: Place): Options => ({
  ...noHeader,
  gestureEnabled: false,
  ...bottomSlide,
  ...keepPrevious(place),
  ...dimPrevious(place),
});
