import { createElement, type ReactElement } from 'react';
import { type DimensionValue, View, type ViewStyle } from 'react-native';

type Shape = ReactElement;

/** A rectangle that `SkeletonPlaceholder` fills with colour. */
export function skeletonBar(width: DimensionValue, height: number, borderRadius = 0, style?: ViewStyle): Shape {
  return createElement(View, { style: { width, height, borderRadius, ...style } });
}

export const skeletonCircle = (size: number, style?: ViewStyle) => skeletonBar(size, size, size / 2, style);

export function skeletonColumn(style: ViewStyle, ...shapes: Shape[]): Shape {
  return createElement(View, { style }, ...shapes);
}

export function skeletonRow(style: ViewStyle, ...shapes: Shape[]) {
  return skeletonColumn({ flexDirection: 'row', ...style }, ...shapes);
}

export function skeletonSpaceBetweenRow(style: ViewStyle, ...shapes: Shape[]) {
  return skeletonRow({ justifyContent: 'space-between', ...style }, ...shapes);
}

export const repeatShapes = (count: number, ...shapes: Shape[]) => Array.from({ length: count }, () => shapes).flat();
