import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaTop } from '@/components/alert/useSafeAreaTop';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Dialog } from '@/components/overlay/Dialog';
import { Touch } from '@/components/Touch';
import { t } from '@/i18n/translate';
import { COLORS } from '@/theme/colors';
import { Metrics } from '@/theme/metrics';
import { AdPicture } from './AdPicture';
import { PicturePager } from './PicturePager';
import { Zoomable } from './Zoomable';

type Props = {
  images: readonly { url: string }[];
  /** The picture to start on, counted from 1. */
  first: number;
  onClosed: () => void;
};

/** Pictures on the whole screen, to swipe through and to look at closely. */
export function ImageViewer({ images, first, onClosed }: Props) {
  const [visible, setVisible] = useState(true);
  const [zoomed, setZoomed] = useState(false);
  const { width, height } = useWindowDimensions();
  const top = useSafeAreaTop();
  const close = () => setVisible(false);
  return (
    <Dialog visible={visible} label={t('spoken:picture')} backdrop={COLORS.black} onBack={close} onHidden={onClosed}>
      <GestureHandlerRootView style={{ width, height }}>
        <PicturePager pages={images.length} first={first} held={zoomed}>
          {(index) => (
            <Zoomable onZoom={setZoomed}>
              <AdPicture
                uri={images[index]?.url}
                whole
                alt={`${t('spoken:picture')} ${index + 1}`}
                style={styles.picture}
              />
            </Zoomable>
          )}
        </PicturePager>
        <View style={[styles.close, { top }]}>
          <Touch aria-label={t('spoken:close')} onPress={close} style={styles.button}>
            <VectorIcon name="close" size={Metrics.icons.small} color={COLORS.white} />
          </Touch>
        </View>
      </GestureHandlerRootView>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  picture: { backgroundColor: COLORS.black },
  close: { position: 'absolute', start: 0 },
  button: { padding: 15 },
});
