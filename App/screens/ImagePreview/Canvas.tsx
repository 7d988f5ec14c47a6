import { useState } from 'react';
import { type GestureResponderEvent, Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/translate';
import { isAt, type Mark, type Point, type Size, type Tool } from './drawing';
import { Marks } from './Marks';

type Props = {
  uri: string;
  size: Size;
  marks: readonly Mark[];
  setMarks: (change: (marks: readonly Mark[]) => readonly Mark[]) => void;
  pen: { tool: Tool; color: string; text: string };
};

/** A picture as large as there is room, on which one finger draws. */
export function Canvas({ uri, size, marks, setMarks, pen: { tool, color, text } }: Props) {
  const [room, setRoom] = useState<Size>({ width: 0, height: 0 });
  const scale = Math.min(room.width / size.width, room.height / size.height);

  const pointAt = ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent): Point => [
    Math.round(locationX / scale),
    Math.round(locationY / scale),
  ];
  const erase = (at: Point) => setMarks((before) => before.filter((mark) => !isAt(mark, at, size)));
  const begin = (event: GestureResponderEvent) => {
    const at = pointAt(event);
    const add = (mark: Mark) => setMarks((before) => [...before, mark]);
    if (tool === 'eraser') erase(at);
    if (tool === 'line') add({ kind: tool, color, points: [at, at] });
    if (tool === 'oval') add({ kind: tool, color, from: at, to: at });
    if (tool === 'text' && text.trim()) add({ kind: tool, color, at, text });
  };
  const move = (event: GestureResponderEvent) => {
    const at = pointAt(event);
    if (tool === 'eraser') return erase(at);
    setMarks((before) => {
      const last = before.at(-1);
      return last?.kind === tool ? [...before.slice(0, -1), follow(last, at)] : before;
    });
  };
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)} style={styles.room}>
      {scale > 0 && (
        <View
          role="img"
          aria-label={t('spoken:picture')}
          onStartShouldSetResponder={() => true}
          onResponderTerminationRequest={() => false}
          onResponderGrant={begin}
          onResponderMove={move}
          style={{ width: size.width * scale, height: size.height * scale }}
        >
          <View style={[StyleSheet.absoluteFill, styles.deaf]}>
            <Image source={{ uri }} style={StyleSheet.absoluteFill} />
          </View>
          <Marks marks={marks} size={size} />
        </View>
      )}
    </View>
  );
}

function follow(mark: Mark, at: Point): Mark {
  if (mark.kind === 'line') return { ...mark, points: [...mark.points, at] };
  return mark.kind === 'oval' ? { ...mark, to: at } : { ...mark, at };
}

const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  deaf: { pointerEvents: 'none' },
});
