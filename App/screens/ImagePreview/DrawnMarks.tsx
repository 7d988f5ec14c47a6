import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Ellipse, Path, Text } from 'react-native-svg';
import { type DrawnMark, getFontSize, getLineWidth, type PictureSize } from './drawing';

export const DrawnMarks = ({ marks, size }: { marks: readonly DrawnMark[]; size: PictureSize }) => (
  <Svg
    viewBox={`0 0 ${size.width} ${size.height}`}
    fill="none"
    strokeLinecap="round"
    strokeLinejoin="round"
    style={[StyleSheet.absoluteFill, styles.ignoresTouches]}
  >
    {marks.map((mark, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: marks have no id and keep their order.
      <MarkShape key={index} mark={mark} size={size} />
    ))}
  </Svg>
);

const MarkShape = memo(function MarkShape({ mark, size }: { mark: DrawnMark; size: PictureSize }) {
  const stroke = { stroke: mark.color, strokeWidth: getLineWidth(size) };
  if (mark.kind === 'line') return <Path d={`M${mark.points.map(String).join('L')}`} {...stroke} />;
  if (mark.kind === 'text') {
    const [x, y] = mark.position;
    return (
      <Text x={x} y={y} fill={mark.color} fontSize={getFontSize(size)} fontWeight="bold">
        {mark.text}
      </Text>
    );
  }
  const [left, top] = mark.from;
  const [right, bottom] = mark.to;
  return (
    <Ellipse
      cx={(left + right) / 2}
      cy={(top + bottom) / 2}
      rx={Math.abs(right - left) / 2}
      ry={Math.abs(bottom - top) / 2}
      {...stroke}
    />
  );
});

const styles = StyleSheet.create({ ignoresTouches: { pointerEvents: 'none' } });
