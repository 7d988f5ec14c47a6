import { useEffect, useReducer, useRef, useState } from 'react';
import { ScrollView, View, type ViewProps, type ViewStyle } from 'react-native';
import type { SharedValue } from './motion';

/** Replaces the parts of Reanimated that the first screen uses, because loading the library would delay that screen. */

type Listener = () => void;

/** Collects the shared values that a view's style reads while it is computed, so that the view can listen to them. */
let dependencies: Set<ObservableValue<unknown>> | undefined;

class ObservableValue<Value> {
  readonly listeners = new Set<Listener>();
  constructor(private currentValue: Value) {}

  get value() {
    dependencies?.add(this);
    return this.currentValue;
  }
  set value(nextValue: Value) {
    if (nextValue === this.currentValue) return;
    this.currentValue = nextValue;
    for (const listener of this.listeners) listener();
  }
}

export const useSharedValue = <Value,>(initialValue: Value): Pick<SharedValue<Value>, 'value'> =>
  useState(() => new ObservableValue(initialValue))[0];

export const useAnimatedRef = () => useRef(null);

/** The function that computed each animated style, so that `AnimatedView` can compute the style again. */
const styleBuilders = new WeakMap<object, () => ViewStyle>();

export function useAnimatedStyle<Style extends ViewStyle>(build: () => Style) {
  const style = build();
  styleBuilders.set(style, build);
  return style;
}

type StyleInput = ViewProps['style'] | readonly StyleInput[];

function computeStyle(style: StyleInput): ViewStyle {
  if (!style) return {};
  if ('map' in style) return Object.assign({}, ...style.map(computeStyle));
  return styleBuilders.get(style)?.() ?? style;
}

/** Renders again, without its children, when a shared value changes its style. */
function AnimatedView({ style, ...props }: ViewProps) {
  const [, renderAgain] = useReducer((count: number) => count + 1, 0);
  dependencies = new Set();
  const currentStyle = computeStyle(style);
  const styleDependencies = dependencies;
  dependencies = undefined;

  useEffect(() => {
    const renderedStyle = JSON.stringify(currentStyle);
    const updateStyle = () => {
      if (JSON.stringify(computeStyle(style)) !== renderedStyle) renderAgain();
    };
    for (const { listeners } of styleDependencies) listeners.add(updateStyle);
    updateStyle();
    return () => {
      for (const { listeners } of styleDependencies) listeners.delete(updateStyle);
    };
  });
  return <View {...props} style={currentStyle} />;
}

export const Animated = { View: AnimatedView, ScrollView };

export const Extrapolation = { CLAMP: 'clamp' };

export function interpolate(x: number, inputRange: readonly number[], outputRange: readonly number[]) {
  const nextIndex = inputRange.findIndex((point) => x < point);
  // `x` is before the first point, or after the last one.
  if (nextIndex <= 0) return outputRange[nextIndex === 0 ? 0 : outputRange.length - 1]!;
  const [left, right] = [inputRange[nextIndex - 1]!, inputRange[nextIndex]!];
  const [start, end] = [outputRange[nextIndex - 1]!, outputRange[nextIndex]!];
  return start + ((x - left) / (right - left)) * (end - start);
}
