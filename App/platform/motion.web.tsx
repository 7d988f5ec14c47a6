import { useEffect, useReducer, useRef, useState } from 'react';
import { ScrollView, View, type ViewProps, type ViewStyle } from 'react-native';
import type { SharedValue } from './motion';

/** The few parts that the first screen needs, in place of a library that a browser would load before anything shows. */

type Listener = () => void;

/** What the style that is being built has asked for. */
let asked: Set<Shared<unknown>> | undefined;

class Shared<Value> {
  readonly listeners = new Set<Listener>();
  constructor(private held: Value) {}

  get value() {
    asked?.add(this);
    return this.held;
  }
  set value(next: Value) {
    if (next === this.held) return;
    this.held = next;
    for (const listener of this.listeners) listener();
  }
}

export const useSharedValue = <Value,>(first: Value): Pick<SharedValue<Value>, 'value'> =>
  useState(() => new Shared(first))[0];

export const useAnimatedRef = () => useRef(null);

const recipes = new WeakMap<object, () => ViewStyle>();

export function useAnimatedStyle<Style extends ViewStyle>(build: () => Style) {
  const style = build();
  recipes.set(style, build);
  return style;
}

type Given = ViewProps['style'] | readonly Given[];

/** The style as the values in it are now. */
function freshly(style: Given): ViewStyle {
  if (!style) return {};
  if ('map' in style) return Object.assign({}, ...style.map(freshly));
  return recipes.get(style)?.() ?? style;
}

/** Draws itself again, and nothing in it, when a value changes what its style says. */
function MovingView({ style, ...props }: ViewProps) {
  const [, draw] = useReducer((times: number) => times + 1, 0);
  asked = new Set();
  const shown = freshly(style);
  const sources = asked;
  asked = undefined;

  useEffect(() => {
    const drawn = JSON.stringify(shown);
    const follow = () => {
      if (JSON.stringify(freshly(style)) !== drawn) draw();
    };
    for (const { listeners } of sources) listeners.add(follow);
    follow();
    return () => {
      for (const { listeners } of sources) listeners.delete(follow);
    };
  });
  return <View {...props} style={shown} />;
}

export const Animated = { View: MovingView, ScrollView };

export const Extrapolation = { CLAMP: 'clamp' };

/** Between the points given, and held at the outer ones. */
export function interpolate(x: number, from: readonly number[], to: readonly number[]) {
  const next = from.findIndex((point) => x < point);
  if (next <= 0) return to[next === 0 ? 0 : to.length - 1]!;
  const [left, right] = [from[next - 1]!, from[next]!];
  const [low, high] = [to[next - 1]!, to[next]!];
  return low + ((x - left) / (right - left)) * (high - low);
}
