import { useTheme } from '@react-navigation/native';
import { Children, cloneElement, isValidElement, memo, type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { t } from '@/i18n/translate';
import { Sweep } from './Sweep';

type Props = {
  /** A layout, or any tree of plain views. */
  children: ReactElement;
  /** Off, it draws nothing. */
  enabled?: boolean;
};

/** Stands in for what is still loading: its blocks in one colour, and a light that sweeps over them. */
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
      {painted(children, colors.skeletonBackground)}
      {width > 0 && <Sweep width={width}>{painted(children, colors.skeletonHighlightedColor)}</Sweep>}
    </View>
  );
});

const paintings = new WeakMap<ReactElement, Record<string, ReactNode>>();

/** Layouts are constants, so each is painted once in a colour and never again. */
function painted(layout: ReactElement, color: string) {
  const known = paintings.get(layout) ?? {};
  paintings.set(layout, known);
  known[color] ??= paint(layout, color);
  return known[color];
}

/** A view without content is a block; one with content arranges it, and may have a border. */
const paint = (shapes: ReactNode, color: string): ReactNode =>
  Children.map(shapes, (shape) => {
    if (!isValidElement<ViewProps>(shape)) return shape;
    const { style, children } = shape.props;
    return children
      ? cloneElement(shape, { style: [style, { borderColor: color }] }, paint(children, color))
      : cloneElement(shape, { style: [style, { backgroundColor: color }] });
  });

const styles = StyleSheet.create({ placeholder: { flexShrink: 1, overflow: 'hidden' } });
