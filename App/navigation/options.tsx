import { type StackHeaderProps, type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { ICONS_NAME } from '@/config/ScreenConstants';

type Options = StackNavigationOptions;
type Place = { navigation: { isFocused: () => boolean } };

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

/** A title, and the way back where there is one: the first screen of a tab has none. */
const header = ({ options, back }: StackHeaderProps) => (
  <SimpleHeader headerTitle={options.title} leftIcon={back ? ICONS_NAME.BACK : ''} />
);

/** Screens under the app's header; most of them set one with buttons of their own. */
export const PrimaryStackOptions = (place: Place): Options => ({
  headerShown: true,
  header,
  ...rightSlide,
  ...keepPrevious(place),
});

export const sharedRightSlideOption = (place: Place): Options => ({
  headerShown: false,
  ...rightSlide,
  ...keepPrevious(place),
});

export const sharedBottomSlideOption = (place: Place): Options => ({
  headerShown: false,
  gestureEnabled: false,
  ...bottomSlide,
  ...keepPrevious(place),
});

/** The stacks of the tabs show a header only for a screen with a title, or one that sets its own. */
export const HomeStackOptions = (place: Place): Options => ({
  ...PrimaryStackOptions(place),
  header: (props) => (props.options.title ? header(props) : null),
});
