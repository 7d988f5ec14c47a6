import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';

type Options = StackNavigationOptions;
export type Place = { navigation: { isFocused: () => boolean } };

/** As high as the window: a browser would let the page grow with its content, and none of its lists scroll. */
const card: Options = { cardStyle: { flex: 1 } };
const rightSlide: Options = { ...card, animation: 'slide_from_right', ...TransitionPresets.SlideFromRightIOS };
const bottomSlide: Options = { ...card, animation: 'slide_from_bottom', ...TransitionPresets.ModalSlideFromBottomIOS };

/** The screen right below the open one stays drawn, so that going back finds it as it was. */
const keepPrevious = ({ navigation }: Place): Options => ({ detachPreviousScreen: !navigation.isFocused() });

export const RootNavigatorScreenOptions: Options = {
  headerShown: false,
  ...card,
  headerMode: 'screen',
  cardOverlayEnabled: true,
};

/** Every screen draws its own header, and comes in from the side unless it is a task of its own. */
export const sharedRightSlideOption = (place: Place): Options => ({
  headerShown: false,
  ...rightSlide,
  ...keepPrevious(place),
});
export const PrimaryStackOptions = sharedRightSlideOption;
export const HomeStackOptions = sharedRightSlideOption;

export const sharedBottomSlideOption = (place: Place): Options => ({
  headerShown: false,
  gestureEnabled: false,
  ...bottomSlide,
  ...keepPrevious(place),
});
