import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Spinner } from '@/components/loaders/Spinner';
import { Dialog } from '@/components/overlay/Dialog';
import { Touchable } from '@/components/Touchable';
import { t } from '@/i18n/translate';
import { COLORS } from '@/theme/colors';
import { Metrics } from '@/theme/metrics';
import { AdPicture } from '../adCards/AdPicture';
import { Picture } from './Picture';
import { PicturePager } from './PicturePager';
import { Zoomable } from './Zoomable';

/** `preview` is a smaller version of the picture, which is shown until the full-size version has loaded. */
export type ViewerPicture = { url: string; preview?: string };

type Props = {
  pictures: readonly ViewerPicture[];
  selectedIndex: number;
  onClose: () => void;
};

export function ImageZoomViewer({ pictures, selectedIndex, onClose }: Props) {
  const [visible, setVisible] = useState(true);
  const [zoomed, setZoomed] = useState(false);
  const { width, height } = useWindowDimensions();
  const top = useSafeAreaTop();
  const close = () => setVisible(false);
  return (
    <Dialog visible={visible} label={t('spoken:picture')} backdrop={COLORS.black} onBack={close} onHidden={onClose}>
      <GestureHandlerRootView style={{ width, height }}>
        <PicturePager pages={pictures.length} initialIndex={selectedIndex} swipingDisabled={zoomed}>
          {(index) => (
            <Zoomable onZoom={setZoomed} onPulledDown={close}>
              {pictures[index] && <LargePicture {...pictures[index]} alt={`${t('spoken:picture')} ${index + 1}`} />}
            </Zoomable>
          )}
        </PicturePager>
        <View style={[styles.close, { top }]}>
          <Touchable aria-label={t('spoken:close')} onPress={close} style={styles.button}>
            <VectorIcon name="close" size={Metrics.icons.small} color={COLORS.white} />
          </Touchable>
        </View>
      </GestureHandlerRootView>
    </Dialog>
  );
}

function LargePicture({ url, preview = url, alt }: ViewerPicture & { alt: string }) {
  const [isLoading, setLoading] = useState(true);
  const finishLoading = () => setLoading(false);
  return (
    <>
      <AdPicture uri={preview} isUncropped alt={alt} style={styles.picture} />
      <Picture
        source={{ uri: url }}
        contentFit="contain"
        onLoad={finishLoading}
        onError={finishLoading}
        style={styles.overlay}
      />
      {isLoading && (
        <View style={styles.overlay}>
          <Spinner size="large" />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  picture: { backgroundColor: COLORS.black },
  overlay: { position: 'absolute', width: '100%', height: '100%', pointerEvents: 'none' },
  close: { position: 'absolute', end: 0 },
  button: { padding: 15 },
});
