import { createElement, type ReactElement } from 'react';
import { type DimensionValue, View, type ViewStyle } from 'react-native';

type Shape = ReactElement;

/** A rectangle that `SkeletonPlaceholder` fills with colour. */
export const skeletonBar = (width: DimensionValue, height: number, borderRadius = 0, style?: ViewStyle): Shape =>
  createElement(View, { style: { width, height, borderRadius, ...style } });

export const skeletonCircle = (size: number, style?: ViewStyle) => skeletonBar(size, size, size / 2, style);

export const skeletonColumn = (style: ViewStyle, ...shapes: Shape[]): Shape =>
  createElement(View, { style }, ...shapes);

export const skeletonRow = (style: ViewStyle, ...shapes: Shape[]) =>
  skeletonColumn({ flexDirection: 'row', ...style }, ...shapes);

export const skeletonSpaceBetweenRow = (style: ViewStyle, ...shapes: Shape[]) =>
  skeletonRow({ justifyContent: 'space-between', ...style }, ...shapes);

export const repeatShapes = (count: number, ...shapes: Shape[]) => Array.from({ length: count }, () => shapes).flat();
