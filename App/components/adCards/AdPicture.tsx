import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Picture, type PictureProps } from '@/components/images/Picture';
import { ZelImage } from '@/components/images/ZelImage';
import { createStyleHook } from '@/theme/createStyleHook';
import { onReconnect } from '@/utils/connection';

type Props = {
  uri?: string;
  /** Fits the whole picture into the frame instead of cropping it. */
  whole?: boolean;
  priority?: 'low' | 'normal';
  alt?: string;
  style?: PictureProps['style'];
};

/**
 * One picture of an ad, or the "no image" picture if it is missing. Nothing is shown while the picture loads, so that
 * lists don't flicker.
 */
export function AdPicture({ uri, whole = false, priority = 'normal', alt = '', style }: Props) {
  const [failed, setFailed] = useState<string>();
  const styles = useStyle();
  const missing = !uri || failed === uri;

  useEffect(() => {
    if (failed) return onReconnect(() => setFailed(undefined));
  }, [failed]);

  if (missing)
    return (
      <View style={[styles.frame, style]}>
        <ZelImage resizeMode="contain" imgStyle={styles.mark} />
      </View>
    );
  return (
    <Picture
      source={{ uri }}
      // Lists recycle their cells: without a key, the previous ad's picture stays until the new one has loaded.
      recyclingKey={uri}
      contentFit={whole ? 'contain' : 'cover'}
      priority={priority}
      alt={alt}
      onError={() => setFailed(uri)}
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
  mark: { width: '60%', height: '50%', opacity: 0.6, backgroundColor: 'transparent' },
}));
