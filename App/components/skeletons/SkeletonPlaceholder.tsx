import { useTheme } from '@react-navigation/native';
import { Children, cloneElement, isValidElement, memo, type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { t } from '@/i18n/translate';
import { ShimmerEffect } from './ShimmerEffect';

type Props = {
  /** A layout from `SkeletonLayouts`, or any other tree of plain views. */
  children: ReactElement;
  enabled?: boolean;
};

/** Shows the grey blocks of a layout with a shimmer effect, while the content loads. */
export const SkeletonPlaceholder = memo(function SkeletonPlaceholder({ children, enabled = true }: Props) {
  const { colors } = useTheme();
  const [width, setWidth] = useState(0);
  if (!enabled) return null;
  return (
    <View
      accessible
      role="progressbar"
      aria-busy
      aria-label={t('spoken:loading')}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.placeholder}
    >
      {getColoredLayout(children, colors.skeletonBackground)}
      {width > 0 && (
        <ShimmerEffect width={width}>{getColoredLayout(children, colors.skeletonHighlightedColor)}</ShimmerEffect>
      )}
    </View>
  );
});

const coloredLayouts = new WeakMap<ReactElement, Record<string, ReactNode>>();

/** Returns the layout with coloured blocks. The result is cached, because layouts are constants. */
function getColoredLayout(layout: ReactElement, color: string) {
  const layoutsByColor = coloredLayouts.get(layout) ?? {};
  coloredLayouts.set(layout, layoutsByColor);
  layoutsByColor[color] ??= colorBlocks(layout, color);
  return layoutsByColor[color];
}

/** Views without children are blocks and get a background colour. All other views only get a border colour. */
function colorBlocks(shapes: ReactNode, color: string): ReactNode {
  return Children.map(shapes, (shape) => {
    if (!isValidElement<ViewProps>(shape)) return shape;
    const { style, children } = shape.props;
    return children
      ? cloneElement(shape, { style: [style, { borderColor: color }] }, colorBlocks(children, color))
      : cloneElement(shape, { style: [style, { backgroundColor: color }] });
  });
}

const styles = StyleSheet.create({ placeholder: { flexShrink: 1, overflow: 'hidden' } });
