import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const MAX_SCALE = 4;
const DOUBLE_TAP_SCALE = 2.5;

const CLOSE_DISTANCE = 150;

type Props = { children: ReactNode; onZoom: (zoomed: boolean) => void; onPulledDown?: () => void };

/** Zooms its content with a pinch or a double tap. While zoomed in, the content can be moved with one finger. */
export function Zoomable({ children, onZoom, onPulledDown }: Props) {
  const [zoomed, setZoomed] = useState(false);
  const { width, height } = useWindowDimensions();
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const gestureStart = useSharedValue({ scale: 1, x: 0, y: 0 });

  const updateZoomed = (isZoomed: boolean) => {
    setZoomed(isZoomed);
    onZoom(isZoomed);
  };
  /** Also moves the content back to the centre if it is no longer zoomed in. */
  const zoomTo = (newScale: number) => {
    'worklet';
    scale.value = withTiming(newScale);
    if (newScale === 1) {
      x.value = withTiming(0);
      y.value = withTiming(0);
    }
    scheduleOnRN(updateZoomed, newScale > 1);
  };
  const saveStart = () => {
    'worklet';
    gestureStart.value = { scale: scale.value, x: x.value, y: y.value };
  };

  const pinch = Gesture.Pinch()
    .onStart(saveStart)
    .onUpdate((event) => {
      scale.value = Math.max(1, Math.min(MAX_SCALE, gestureStart.value.scale * event.scale));
    })
    // The scale stays as it is, but `zoomed` has to be updated.
    .onEnd(() => zoomTo(scale.value));
  const pan = Gesture.Pan()
    .enabled(zoomed)
    .onStart(saveStart)
    .onUpdate((event) => {
      const clampOffset = (offset: number, size: number) => {
        const maxOffset = (size * (scale.value - 1)) / 2;
        return Math.max(-maxOffset, Math.min(maxOffset, offset));
      };
      x.value = clampOffset(gestureStart.value.x + event.translationX, width);
      y.value = clampOffset(gestureStart.value.y + event.translationY, height);
    });
  const pullDown = Gesture.Pan()
    .enabled(!zoomed && !!onPulledDown)
    .activeOffsetY(15)
    .failOffsetX([-15, 15])
    .onUpdate((event) => {
      y.value = Math.max(0, event.translationY);
    })
    .onEnd((event) => {
      if (event.translationY > CLOSE_DISTANCE && onPulledDown) scheduleOnRN(onPulledDown);
      else y.value = withTiming(0);
    });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => zoomTo(scale.value > 1 ? 1 : DOUBLE_TAP_SCALE));

  const transformStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }],
  }));
  return (
    <GestureDetector
      gesture={Gesture.Simultaneous(pinch, pan, pullDown, doubleTap)}
      // Only has an effect in browsers: with `pan-x`, a horizontal swipe scrolls to the next picture.
      touchAction={zoomed ? 'none' : 'pan-x'}
    >
      <Animated.View style={[styles.fill, transformStyle]}>{children}</Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
