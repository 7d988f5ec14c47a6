import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const CLOSEST = 4;
const DOUBLE_TAP = 2.5;

/** How far down a finger takes the picture to put it away. */
const FAR = 150;

type Props = { children: ReactNode; onZoom: (zoomed: boolean) => void; onPulledDown?: () => void };

/** Grows under two fingers or a double tap; grown, it follows one finger. */
export function Zoomable({ children, onZoom, onPulledDown }: Props) {
  const [zoomed, setZoomed] = useState(false);
  const { width, height } = useWindowDimensions();
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const from = useSharedValue({ scale: 1, x: 0, y: 0 });

  const tell = (now: boolean) => {
    setZoomed(now);
    onZoom(now);
  };
  const settle = (to: number) => {
    'worklet';
    scale.value = withTiming(to);
    if (to === 1) {
      x.value = withTiming(0);
      y.value = withTiming(0);
    }
    scheduleOnRN(tell, to > 1);
  };
  const hold = () => {
    'worklet';
    from.value = { scale: scale.value, x: x.value, y: y.value };
  };

  const pinch = Gesture.Pinch()
    .onStart(hold)
    .onUpdate((event) => {
      scale.value = Math.max(1, Math.min(CLOSEST, from.value.scale * event.scale));
    })
    .onEnd(() => settle(scale.value));
  const pan = Gesture.Pan()
    .enabled(zoomed)
    .onStart(hold)
    .onUpdate((event) => {
      const within = (at: number, side: number) => {
        const spare = (side * (scale.value - 1)) / 2;
        return Math.max(-spare, Math.min(spare, at));
      };
      x.value = within(from.value.x + event.translationX, width);
      y.value = within(from.value.y + event.translationY, height);
    });
  const pull = Gesture.Pan()
    .enabled(!zoomed && !!onPulledDown)
    .activeOffsetY(15)
    .failOffsetX([-15, 15])
    .onUpdate((event) => {
      y.value = Math.max(0, event.translationY);
    })
    .onEnd((event) => {
      if (event.translationY > FAR && onPulledDown) scheduleOnRN(onPulledDown);
      else y.value = withTiming(0);
    });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => settle(scale.value > 1 ? 1 : DOUBLE_TAP));

  const look = useAnimatedStyle(() => ({
    transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }],
  }));
  return (
    // In a browser, swipes turn the pages until the picture is enlarged.
    <GestureDetector
      gesture={Gesture.Simultaneous(pinch, pan, pull, doubleTap)}
      touchAction={zoomed ? 'none' : 'pan-x'}
    >
      <Animated.View style={[styles.fill, look]}>{children}</Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
