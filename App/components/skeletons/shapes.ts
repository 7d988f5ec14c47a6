import { createElement, type ReactElement } from 'react';
import { type DimensionValue, View, type ViewStyle } from 'react-native';

type Shape = ReactElement;

/** A rectangle that `SkeletonPlaceholder` fills with colour. */
export const bar = (width: DimensionValue, height: number, borderRadius = 0, style?: ViewStyle): Shape =>
  createElement(View, { style: { width, height, borderRadius, ...style } });

export const circle = (size: number, style?: ViewStyle) => bar(size, size, size / 2, style);

export const column = (style: ViewStyle, ...shapes: Shape[]): Shape => createElement(View, { style }, ...shapes);

export const row = (style: ViewStyle, ...shapes: Shape[]) => column({ flexDirection: 'row', ...style }, ...shapes);

export const spaceBetweenRow = (style: ViewStyle, ...shapes: Shape[]) =>
  row({ justifyContent: 'space-between', ...style }, ...shapes);

export const repeat = (count: number, ...shapes: Shape[]) => Array.from({ length: count }, () => shapes).flat();
