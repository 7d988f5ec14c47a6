import { useState } from 'react';
import { type GestureResponderEvent, Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/translate';
import { DrawnMarks } from './DrawnMarks';
import { type DrawingTool, type DrawnMark, isMarkAt, type PicturePoint, type PictureSize } from './drawing';

type Props = {
  uri: string;
  size: PictureSize;
  marks: readonly DrawnMark[];
  setMarks: (change: (marks: readonly DrawnMark[]) => readonly DrawnMark[]) => void;
  pen: { tool: DrawingTool; color: string; text: string };
};

export function DrawingCanvas({ uri, size, marks, setMarks, pen: { tool, color, text } }: Props) {
  const [availableSize, setAvailableSize] = useState<PictureSize>({ width: 0, height: 0 });
  const scale = Math.min(availableSize.width / size.width, availableSize.height / size.height);

  const getPoint = ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent): PicturePoint => [
    Math.round(locationX / scale),
    Math.round(locationY / scale),
  ];
  const erase = (point: PicturePoint) =>
    setMarks((previousMarks) => previousMarks.filter((mark) => !isMarkAt(mark, point, size)));
  const startMark = (event: GestureResponderEvent) => {
    const point = getPoint(event);
    const add = (mark: DrawnMark) => setMarks((previousMarks) => [...previousMarks, mark]);
    if (tool === 'eraser') erase(point);
    if (tool === 'line') add({ kind: tool, color, points: [point, point] });
    if (tool === 'oval') add({ kind: tool, color, from: point, to: point });
    if (tool === 'text' && text.trim()) add({ kind: tool, color, position: point, text });
  };
  const continueMark = (event: GestureResponderEvent) => {
    const point = getPoint(event);
    if (tool === 'eraser') return erase(point);
    setMarks((previousMarks) => {
      const last = previousMarks.at(-1);
      return last?.kind === tool ? [...previousMarks.slice(0, -1), extendMark(last, point)] : previousMarks;
    });
  };
  return (
    <View onLayout={({ nativeEvent }) => setAvailableSize(nativeEvent.layout)} style={styles.canvasArea}>
      {scale > 0 && (
        <View
          role="img"
          aria-label={t('spoken:picture')}
          onStartShouldSetResponder={() => true}
          onResponderTerminationRequest={() => false}
          onResponderGrant={startMark}
          onResponderMove={continueMark}
          style={{ width: size.width * scale, height: size.height * scale }}
        >
          <View style={[StyleSheet.absoluteFill, styles.ignoresTouches]}>
            <Image source={{ uri }} style={StyleSheet.absoluteFill} />
          </View>
          <DrawnMarks marks={marks} size={size} />
        </View>
      )}
    </View>
  );
}

function extendMark(mark: DrawnMark, point: PicturePoint): DrawnMark {
  if (mark.kind === 'line') return { ...mark, points: [...mark.points, point] };
  return mark.kind === 'oval' ? { ...mark, to: point } : { ...mark, position: point };
}

const styles = StyleSheet.create({
  canvasArea: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ignoresTouches: { pointerEvents: 'none' },
});
