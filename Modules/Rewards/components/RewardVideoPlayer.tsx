import { useVideoPlayer, VideoView } from 'expo-video';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Dialog } from '@/components/overlay/Dialog';
import { Touchable } from '@/components/Touchable';
import { t } from '@/i18n/translate';
import { COLORS } from '@/theme/colors';

/** Plays a video in a full-screen dialog. `onClosed` is called when the dialog has slid out of the screen. */
export default function RewardVideoPlayer({ videoFile, onClosed }: { videoFile: string; onClosed: () => void }) {
  const [visible, setVisible] = useState(true);
  const { width, height } = useWindowDimensions();
  const top = useSafeAreaTop();
  const player = useVideoPlayer(videoFile, (video) => video.play());
  const close = () => setVisible(false);
  return (
    <Dialog
      visible={visible}
      label={t('giftOfferForm:sendVideo')}
      slidesFrom="end"
      openDuration={500}
      backdrop={COLORS.black}
      onBack={close}
      onHidden={onClosed}
    >
      <View style={[styles.page, { width, height, paddingTop: top }]}>
        <VideoView player={player} contentFit="contain" style={styles.video} />
        <View style={[styles.close, { top }]}>
          <Touchable aria-label={t('spoken:close')} onPress={close} style={styles.button}>
            <VectorIcon name="close" size={20} color={COLORS.white} />
          </Touchable>
        </View>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLORS.black },
  video: { flex: 1 },
  close: { position: 'absolute', end: 0 },
  button: { padding: 15 },
});
