import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  Image,
  type LayoutChangeEvent,
  PixelRatio,
  StyleSheet,
  TextInput,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSafeAreaTop } from '@/components/alert/useSafeAreaTop';
import { Choice } from '@/components/choice/Choice';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { LoadingLogo } from '@/components/loaders/LoadingLogo';
import { Dialog } from '@/components/overlay/Dialog';
import { Touch } from '@/components/Touch';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { saveDrawnPicture } from '@/platform/drawnPicture';
import { COLORS } from '@/theme/colors';
import { forText } from '@/theme/forText';
import { showErrorMessage } from '@/utils/flash';
import { Marks } from './Marks';
import { isAt, type Mark, type Point, type Size, type Tool } from './marks';

const PENS = ['red', 'yellow', 'green', 'blue', 'black', 'white'] as const;
const GLYPHS = { line: 'brush-outline', oval: 'ellipse-outline', text: 'text-outline', eraser: 'backspace-outline' };

type Props = {
  uri: string;
  tools: readonly Tool[];
  onDone: (uri: string) => void;
  onClosed: () => void;
};

/** A picture on the whole screen, to draw on. */
export function DrawingBoard({ uri, tools, onDone, onClosed }: Props) {
  const window = useWindowDimensions();
  const top = useSafeAreaTop();
  const { bottom } = useSafeAreaInsets();
  const [visible, setVisible] = useState(true);
  const [size, setSize] = useState<Size>();
  const [room, setRoom] = useState<Size>();
  const [tool, setTool] = useState<Tool>('line');
  const [color, setColor] = useState<string>(PENS[0]);
  const [text, setText] = useState('');
  const [marks, setMarks] = useState<readonly Mark[]>([]);
  const [isSaving, setIsSaving] = useState(false);
  const copy = useRef<View>(null);

  const fail = () => {
    showErrorMessage(t('common:somethingWentWrong'));
    setIsSaving(false);
  };
  useEffect(() => {
    Image.getSize(uri).then(setSize, () => {
      showErrorMessage(t('common:somethingWentWrong'));
      setVisible(false);
    });
  }, [uri]);

  const scale = size && room ? Math.min(room.width / size.width, room.height / size.height) : 0;
  const pointAt = ({ nativeEvent }: GestureResponderEvent): Point => [
    Math.round(nativeEvent.locationX / scale),
    Math.round(nativeEvent.locationY / scale),
  ];
  const begin = (event: GestureResponderEvent) => {
    const at = pointAt(event);
    if (tool === 'eraser') return erase(at);
    if (tool === 'line') return setMarks([...marks, { kind: tool, color, points: [at, at] }]);
    if (tool === 'oval') return setMarks([...marks, { kind: tool, color, from: at, to: at }]);
    if (text.trim()) setMarks([...marks, { kind: tool, color, at, text }]);
  };
  const move = (event: GestureResponderEvent) => {
    const at = pointAt(event);
    if (tool === 'eraser') return erase(at);
    setMarks((before) => {
      const last = before.at(-1);
      if (last?.kind !== tool) return before;
      return [...before.slice(0, -1), follow(last, at)];
    });
  };
  const erase = (at: Point) => size && setMarks((before) => before.filter((mark) => !isAt(mark, at, size)));

  const save = () => {
    if (!size) return;
    saveDrawnPicture({ view: copy, uri, ...size }).then((drawn) => {
      onDone(drawn);
      setVisible(false);
    }, fail);
  };
  const close = () => setVisible(false);
  const measure = ({ nativeEvent }: LayoutChangeEvent) => setRoom(nativeEvent.layout);
  return (
    <Dialog visible={visible} label={t('spoken:draw')} backdrop={COLORS.black} onBack={close} onHidden={onClosed}>
      {size && isSaving && (
        <View ref={copy} collapsable={false} style={[styles.copy, inPixels(size)]}>
          <Image source={{ uri }} onLoad={save} onError={fail} style={StyleSheet.absoluteFill} />
          <Marks marks={marks} size={size} />
        </View>
      )}
      <View style={[styles.board, { ...window, paddingTop: top, paddingBottom: bottom }]}>
        <View style={styles.bar}>
          <Button label={t('spoken:close')} onPress={close}>
            <Glyph name="close" />
          </Button>
          <Button label={t('spoken:undo')} onPress={() => setMarks(marks.slice(0, -1))} disabled={!marks.length}>
            <Glyph name="arrow-undo-outline" />
          </Button>
          <Button onPress={() => (marks.length ? setIsSaving(true) : close())}>
            <TextDefault medium style={styles.white}>
              {t('iconHeader:DONE')}
            </TextDefault>
          </Button>
        </View>
        <View onLayout={measure} style={styles.room}>
          {size && scale > 0 && (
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
        {tool === 'text' && (
          <TextInput
            aria-label={t('spoken:text')}
            placeholder={t('spoken:text')}
            placeholderTextColor={COLORS.white}
            value={text}
            onChangeText={setText}
            maxLength={40}
            style={styles.input}
          />
        )}
        <View role="radiogroup" style={styles.bar}>
          {PENS.map((pen) => (
            <Choice
              key={pen}
              role="radio"
              checked={pen === color}
              aria-label={t(`spoken:${pen}`)}
              onPress={() => setColor(pen)}
              style={[styles.pen, { backgroundColor: pen }, pen === color && styles.chosen]}
            >
              {null}
            </Choice>
          ))}
        </View>
        {tools.length > 1 && (
          <View role="radiogroup" style={styles.bar}>
            {tools.map((one) => (
              <Choice
                key={one}
                role="radio"
                checked={one === tool}
                aria-label={t(`spoken:${one}`)}
                onPress={() => setTool(one)}
                style={[styles.tool, one === tool && styles.chosen]}
              >
                <Glyph name={GLYPHS[one]} />
              </Choice>
            ))}
          </View>
        )}
        <LoadingLogo show={isSaving || !size} />
      </View>
    </Dialog>
  );
}

function follow(mark: Mark, at: Point): Mark {
  if (mark.kind === 'line') return { ...mark, points: [...mark.points, at] };
  return mark.kind === 'oval' ? { ...mark, to: at } : { ...mark, at };
}

/** So many points that the phone draws each pixel of the picture once. */
const inPixels = ({ width, height }: Size) => ({
  width: width / PixelRatio.get(),
  height: height / PixelRatio.get(),
});

const Glyph = ({ name }: { name: string }) => (
  <VectorIcon iconType={ICON_TYPES.Ionicons} name={name} size={forText(24)} color={COLORS.white} />
);

type ButtonProps = { label?: string; disabled?: boolean; onPress: () => void; children: ReactNode };

const Button = ({ label, disabled, onPress, children }: ButtonProps) => (
  <Touch aria-label={label} disabled={disabled} onPress={onPress} style={[styles.button, disabled && styles.off]}>
    {children}
  </Touch>
);

const styles = StyleSheet.create({
  copy: { position: 'absolute', top: 0, start: 0 },
  board: { backgroundColor: COLORS.black },
  bar: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 10, paddingVertical: 6 },
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  deaf: { pointerEvents: 'none' },
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6 },
  off: { opacity: 0.4 },
  white: { color: COLORS.white },
  input: {
    margin: 10,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: COLORS.white,
    padding: 10,
    color: COLORS.white,
    fontSize: 16,
  },
  pen: { width: 34, height: 34, borderRadius: 17, borderWidth: 2, borderColor: 'transparent' },
  tool: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center', borderWidth: 2 },
  chosen: { borderColor: COLORS.white },
});
