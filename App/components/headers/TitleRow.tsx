import { type ComponentRef, type ReactNode, useRef, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, type Text, View, type ViewStyle } from 'react-native';
import { HEADER_COLLAPSED_OFFSET } from '@/components/hooks/headerCollapse';
import { useHasTransitionEnded } from '@/components/hooks/useHasTransitionEnded';
import { TextDefault } from '@/components/typography/TextDefault';
import { Animated, Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from '@/platform/motion';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { useScreenReaderFocus } from './useScreenReaderFocus';

type Props = {
  title?: string;
  left?: ReactNode;
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /**
   * Vertical scroll offset of the screen. If set, the title stays hidden until the screen's large title has scrolled
   * away.
   */
  scrollOffset?: SharedValue<number>;
};

/** Minimum space on each side of the title: the width of the back button with its margin. */
const MIN_SIDE_WIDTH = 45;

/**
 * A title centred between two buttons. If it is too long, it moves off-centre to use all free space before it is
 * truncated.
 */
export function TitleRow({ title, left, right, style, scrollOffset }: Props) {
  const styles = useStyle();
  const heading = useRef<ComponentRef<typeof Text>>(null);
  useScreenReaderFocus(heading);
  const [sideWidths, setSideWidths] = useState({ left: MIN_SIDE_WIDTH, right: MIN_SIDE_WIDTH });
  const saveWidth = (side: keyof typeof sideWidths, { nativeEvent }: LayoutChangeEvent) =>
    setSideWidths((previous) => ({ ...previous, [side]: Math.max(MIN_SIDE_WIDTH, nativeEvent.layout.width) }));
  // Two equally wide spacers centre the title. For a long title, each can shrink to the width of the button there.
  const widestSide = Math.max(sideWidths.left, sideWidths.right);
  // VoiceOver would stop at an empty text.
  const titleText = !!title && (
    <TextDefault
      ref={heading}
      medium
      center
      forceRTL={false}
      role="heading"
      numberOfLines={1}
      maxFontSizeMultiplier={1.3}
      style={styles.text}
    >
      {title}
    </TextDefault>
  );
  const centre = (
    <>
      <View style={[styles.spacer, { width: widestSide, minWidth: sideWidths.left }]} />
      {scrollOffset ? (
        <FadeIn scrollOffset={scrollOffset} style={styles.title}>
          {titleText}
        </FadeIn>
      ) : (
        <View style={styles.title}>{titleText}</View>
      )}
      <View style={[styles.spacer, { width: widestSide, minWidth: sideWidths.right }]} />
    </>
  );
  return (
    <View style={[styles.row, style]}>
      <View onLayout={(event) => saveWidth('left', event)} style={[styles.side, styles.leftSide]}>
        {left}
      </View>
      {scrollOffset ? <AfterTransition>{centre}</AfterTransition> : centre}
      <View onLayout={(event) => saveWidth('right', event)} style={[styles.side, styles.rightSide]}>
        {right}
      </View>
    </View>
  );
}

/**
 * Renders the title only after the opening transition of the screen, to keep the transition smooth. The title isn't
 * visible before the user scrolls.
 */
const AfterTransition = ({ children }: { children: ReactNode }) => useHasTransitionEnded() && children;

type FadeInProps = { scrollOffset: SharedValue<number>; style: ViewStyle; children: ReactNode };

/** Fades in the title while the screen's large title scrolls away. */
function FadeIn({ scrollOffset, style, children }: FadeInProps) {
  const fadeStyle = useAnimatedStyle(() => ({
    opacity: interpolate(scrollOffset.value, [30, HEADER_COLLAPSED_OFFSET], [0, 1], Extrapolation.CLAMP),
    display: scrollOffset.value > 30 ? 'flex' : 'none',
  }));
  return <Animated.View style={[style, fadeStyle]}>{children}</Animated.View>;
}

const useStyle = createStyleHook(({ colors }) => ({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  side: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row', alignItems: 'center' },
  leftSide: { left: 0 },
  rightSide: { right: 0, paddingRight: 5 },
  spacer: { flexShrink: 1000 },
  title: { flexShrink: 1, pointerEvents: 'none', ...Alignment.PHxSmall },
  text: { color: colors.whiteFontColor },
}));
