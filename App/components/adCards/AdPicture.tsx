import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Picture, type PictureProps } from '@/components/images/Picture';
import { ZelImage } from '@/components/images/ZelImage';
import { createStyleHook } from '@/theme/createStyleHook';
import { onReconnect } from '@/utils/connection';

type Props = {
  uri?: string;
  /** Fits the whole picture into the frame instead of cropping it. */
  isUncropped?: boolean;
  priority?: 'low' | 'normal';
  alt?: string;
  style?: PictureProps['style'];
};

/**
 * One picture of an ad, or the "no image" picture if it is missing. Nothing is shown while the picture loads, so that
 * lists don't flicker.
 */
export function AdPicture({ uri, isUncropped = false, priority = 'normal', alt = '', style }: Props) {
  const [failedUri, setFailedUri] = useState<string>();
  const styles = useStyle();
  const isMissing = !uri || failedUri === uri;

  // Tries again when the phone is back online.
  useEffect(() => {
    if (failedUri) return onReconnect(() => setFailedUri(undefined));
  }, [failedUri]);

  if (isMissing) {
    return (
      <View style={[styles.frame, style]}>
        <ZelImage resizeMode="contain" imgStyle={styles.logo} />
      </View>
    );
  }
  return (
    <Picture
      source={{ uri }}
      // Lists recycle their cells: without a key, the previous ad's picture stays until the new one has loaded.
      recyclingKey={uri}
      contentFit={isUncropped ? 'contain' : 'cover'}
      priority={priority}
      alt={alt}
      onError={() => setFailedUri(uri)}
      style={[styles.frame, style]}
    />
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  frame: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.lightBackgroundColor,
  },
  logo: { width: '60%', height: '50%', opacity: 0.6, backgroundColor: 'transparent' },
}));
