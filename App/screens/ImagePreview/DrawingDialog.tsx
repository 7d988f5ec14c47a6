import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { Image, PixelRatio, StyleSheet, TextInput, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CheckablePressable } from '@/components/choice/CheckablePressable';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { LoadingLogo } from '@/components/loaders/LoadingLogo';
import { Dialog } from '@/components/overlay/Dialog';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { savePictureWithDrawing } from '@/platform/savePictureWithDrawing';
import { COLORS } from '@/theme/colors';
import { showErrorMessage } from '@/utils/flash';
import { DrawingCanvas } from './DrawingCanvas';
import { DrawnMarks } from './DrawnMarks';
import type { DrawingTool, DrawnMark, PictureSize } from './drawing';

const PEN_COLORS = ['red', 'yellow', 'green', 'blue', 'black', 'white'] as const;
const TOOL_ICONS = {
  line: 'brush-outline',
  oval: 'ellipse-outline',
  text: 'text-outline',
  eraser: 'backspace-outline',
};

type Props = {
  uri: string;
  tools: readonly DrawingTool[];
  onDone: (uri: string) => void;
  onClosed: () => void;
};

export function DrawingDialog({ uri, tools, onDone, onClosed }: Props) {
  const { width, height } = useWindowDimensions();
  const top = useSafeAreaTop();
  const { bottom } = useSafeAreaInsets();
  const [visible, setVisible] = useState(true);
  const [size, setSize] = useState<PictureSize>();
  const [pen, setPen] = useState<{ tool: DrawingTool; color: string; text: string }>({
    tool: 'line',
    color: PEN_COLORS[0],
    text: '',
  });
  const [marks, setMarks] = useState<readonly DrawnMark[]>([]);
  const [isSaving, setIsSaving] = useState(false);
  const close = () => setVisible(false);

  useEffect(() => {
    const handleError = () => {
      showErrorMessage(t('common:somethingWentWrong'));
      setVisible(false);
    };
    // react-native-web's `getSize` takes callbacks and returns no promise.
    Image.getSize(
      uri,
      (pictureWidth, pictureHeight) => setSize({ width: pictureWidth, height: pictureHeight }),
      handleError,
    );
  }, [uri]);
  return (
    <Dialog visible={visible} label={t('spoken:draw')} backdrop={COLORS.black} onBack={close} onHidden={onClosed}>
      {size && isSaving && (
        <FullSizePicture
          uri={uri}
          size={size}
          marks={marks}
          onFinished={(savedUri) => {
            setIsSaving(false);
            // After an error, the dialog stays open so that the drawing isn't lost.
            if (!savedUri) return;
            onDone(savedUri);
            close();
          }}
        />
      )}
      <View style={[styles.screen, { width, height, paddingTop: top, paddingBottom: bottom }]}>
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
        {/* Above the picture, because Android's keyboard covers the lower part of a dialog. */}
        {pen.tool === 'text' && (
          <TextInput
            aria-label={t('spoken:text')}
            placeholder={t('spoken:text')}
            placeholderTextColor={COLORS.white}
            value={pen.text}
            onChangeText={(text) => setPen({ ...pen, text })}
            maxLength={40}
            style={styles.input}
          />
        )}
        {size ? (
          <DrawingCanvas uri={uri} size={size} marks={marks} setMarks={setMarks} pen={pen} />
        ) : (
          <View style={styles.fill} />
        )}
        <View role="radiogroup" style={styles.bar}>
          {PEN_COLORS.map((color) => (
            <CheckablePressable
              key={color}
              role="radio"
              checked={color === pen.color}
              aria-label={t(`spoken:${color}`)}
              onPress={() => setPen({ ...pen, color })}
              style={[styles.pen, { backgroundColor: color }, color === pen.color && styles.selected]}
            >
              {null}
            </CheckablePressable>
          ))}
        </View>
        {tools.length > 1 && (
          <View role="radiogroup" style={styles.bar}>
            {tools.map((tool) => (
              <CheckablePressable
                key={tool}
                role="radio"
                checked={tool === pen.tool}
                aria-label={t(`spoken:${tool}`)}
                onPress={() => setPen({ ...pen, tool })}
                style={[styles.tool, tool === pen.tool && styles.selected]}
              >
                <Glyph name={TOOL_ICONS[tool]} />
              </CheckablePressable>
            ))}
          </View>
        )}
        <LoadingLogo show={isSaving || !size} />
      </View>
    </Dialog>
  );
}

type FullSizePictureProps = {
  uri: string;
  size: PictureSize;
  marks: readonly DrawnMark[];
  /** Called with the saved picture, or without one after an error. */
  onFinished: (uri?: string) => void;
};

/**
 * Saves the picture with the marks on it. To keep the original resolution, both are rendered in full size, hidden
 * behind the dialog's content.
 */
function FullSizePicture({ uri, size, marks, onFinished }: FullSizePictureProps) {
  const viewRef = useRef<ComponentRef<typeof View>>(null);
  const handleError = () => {
    showErrorMessage(t('common:somethingWentWrong'));
    onFinished();
  };
  const sizeInPoints = { width: size.width / PixelRatio.get(), height: size.height / PixelRatio.get() };
  return (
    <View ref={viewRef} collapsable={false} style={[styles.hiddenCopy, sizeInPoints]}>
      <Image
        source={{ uri }}
        // Without a fade-in, because Android would save the picture while it is still almost transparent.
        fadeDuration={0}
        onLoad={() => void savePictureWithDrawing({ view: viewRef, uri, ...size }).then(onFinished, handleError)}
        onError={handleError}
        style={StyleSheet.absoluteFill}
      />
      <DrawnMarks marks={marks} size={size} />
    </View>
  );
}

const Glyph = ({ name }: { name: string }) => (
  <VectorIcon iconType={ICON_TYPES.Ionicons} name={name} size={24} color={COLORS.white} />
);

type ButtonProps = { label?: string; disabled?: boolean; onPress: () => void; children: ReactNode };

const Button = ({ label, disabled, onPress, children }: ButtonProps) => (
  <Touchable
    aria-label={label}
    disabled={disabled}
    onPress={onPress}
    style={[styles.button, disabled && styles.disabled]}
  >
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // A background colour is needed, because Android would save transparent pixels as black.
  hiddenCopy: { position: 'absolute', top: 0, left: 0, backgroundColor: COLORS.white },
  screen: { backgroundColor: COLORS.black },
  bar: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 10, paddingVertical: 6 },
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6 },
  disabled: { opacity: 0.4 },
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
  pen: { width: 34, height: 34, borderRadius: 17, borderWidth: 2, borderColor: COLORS.darkGrey },
  tool: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center', borderWidth: 2 },
  selected: { borderColor: COLORS.white },
});
