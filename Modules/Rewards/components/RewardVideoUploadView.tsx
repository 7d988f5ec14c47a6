import { useTheme } from '@react-navigation/native';
import { lazy, Suspense, useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertContext } from '@/components/alert/AlertProvider';
import { toAlertOptions } from '@/components/alert/toAlertOptions';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { PreviewImage } from '@/components/images/PreviewImage';
import { Pressable } from '@/components/Pressable';
import { platformNeedsPressedStyle } from '@/components/pressFeedback';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { mediaPicker, type PickedVideo, type PickerError } from '@/platform/mediaPicker';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';
import type { ShowAlert } from '@/utils/alertRequest';
import { showErrorMessage } from '@/utils/flash';
import { cameraPermission } from '@/utils/permissions';
import { type PickedFile, toPickedFile } from '@/utils/pickedFile';
import { handleCameraError, handleGalleryError } from '@/utils/pickerErrors';
import { VIDEO_DURATION } from '../config/RewardsConstants';
import { getVideoError } from '../utils/getVideoError';

const RewardVideoPlayer = lazy(() => import('./RewardVideoPlayer'));

type Props = {
  selectedVideo?: PickedFile;
  setSelectedVideo: (video: PickedFile | undefined) => void;
  /** Called with true when the camera or gallery opens, and with false when it closes. Shows a loading overlay. */
  shouldStartLoading: (isLoading: boolean) => void;
};

export function RewardVideoUploadView({ selectedVideo, setSelectedVideo, shouldStartLoading }: Props) {
  const { showAlert } = useContext(AlertContext);
  const [isPlaying, setPlaying] = useState(false);
  const styles = useStyle();
  const onAlert: ShowAlert = (request) => showAlert(toAlertOptions(request));

  async function selectVideo(source: 'camera' | 'gallery', openPicker: () => Promise<PickedVideo>) {
    shouldStartLoading(true);
    try {
      const video = await openPicker();
      const errorMessage = getVideoError(video, source);
      if (errorMessage) showErrorMessage(errorMessage);
      else setSelectedVideo(toPickedFile(video));
    } catch (error) {
      const pickerError = error as PickerError;
      if (source === 'camera') handleCameraError(pickerError, onAlert);
      else handleGalleryError(pickerError, onAlert, onAlert);
    }
    shouldStartLoading(false);
  }
  const recordVideo = () => {
    const openCamera = () => mediaPicker.recordVideo(VIDEO_DURATION);
    const ignoreRefusal = () => undefined;
    void cameraPermission(() => void selectVideo('camera', openCamera), ignoreRefusal, onAlert);
  };
  const pickVideo = () => void selectVideo('gallery', mediaPicker.pickVideo);
  return (
    <View style={styles.row}>
      <SourceButton icon="camera" title={t('giftOfferForm:camera')} onPress={recordVideo} />
      <SourceButton icon="image-gallery" title={t('giftOfferForm:gallery')} onPress={pickVideo} />
      {selectedVideo && (
        <PreviewImage
          imgSource={{ uri: selectedVideo.uri }}
          imgKey={selectedVideo.uri}
          videoIconStyle={styles.tile}
          imageRemove={() => setSelectedVideo(undefined)}
          btnProps={{ onPress: () => setPlaying(true), 'aria-label': t('giftOfferForm:sendVideo') }}
        >
          <View style={styles.play}>
            <VectorIcon iconType={ICON_TYPES.Entypo} name="controller-play" size={40} color={COLORS.white} />
          </View>
          <View style={styles.band}>
            <TextDefault small medium center numberOfLines={1} style={styles.bandText}>
              {t('rewardReviews:giftOffer')}
            </TextDefault>
          </View>
        </PreviewImage>
      )}
      {isPlaying && selectedVideo && (
        <Suspense>
          <RewardVideoPlayer videoFile={selectedVideo.uri} onClosed={() => setPlaying(false)} />
        </Suspense>
      )}
    </View>
  );
}

function SourceButton({ icon, title, onPress }: { icon: string; title: string; onPress: () => void }) {
  const { colors } = useTheme();
  const styles = useStyle();
  return (
    <Pressable
      role="button"
      onPress={onPress}
      android_ripple={{ color: colors.rippleColor }}
      style={({ pressed }) => [styles.tile, styles.source, pressed && platformNeedsPressedStyle && styles.pressed]}
    >
      <VectorIcon name={icon} size={50} />
      <TextDefault small center numberOfLines={1} style={styles.sourceText}>
        {title}
      </TextDefault>
    </Pressable>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  tile: { width: 110, height: 110, borderRadius: 5, overflow: 'hidden', backgroundColor: colors.lightButtonBackground },
  source: { alignItems: 'center', justifyContent: 'center', rowGap: 4 },
  sourceText: { color: colors.lightButtonText },
  pressed: { backgroundColor: colors.rippleColor },
  play: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  band: { position: 'absolute', start: 0, end: 0, bottom: 0, paddingVertical: 3, backgroundColor: colors.primary },
  bandText: { color: colors.whiteFontColor },
}));
