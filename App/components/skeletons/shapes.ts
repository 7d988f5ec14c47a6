import { createElement, type ReactElement } from 'react';
import { type DimensionValue, View, type ViewStyle } from 'react-native';

type Shape = ReactElement;

/** A block that the placeholder paints. */
export const bar = (width: DimensionValue, height: number, borderRadius = 0, style?: ViewStyle): Shape =>
  createElement(View, { style: { width, height, borderRadius, ...style } });

export const circle = (size: number, style?: ViewStyle) => bar(size, size, size / 2, style);

/** Arranges shapes, and is not painted itself. */
export const column = (style: ViewStyle, ...shapes: Shape[]): Shape => createElement(View, { style }, ...shapes);

export const row = (style: ViewStyle, ...shapes: Shape[]) => column({ flexDirection: 'row', ...style }, ...shapes);

/** A row whose shapes keep to both ends. */
export const ends = (style: ViewStyle, ...shapes: Shape[]) =>
  row({ justifyContent: 'space-between', ...style }, ...shapes);

export const times = (count: number, ...shapes: Shape[]) => Array.from({ length: count }, () => shapes).flat();
