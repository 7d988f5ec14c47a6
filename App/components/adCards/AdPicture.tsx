import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Picture, type PictureProps } from '@/components/images/Picture';
import { ZelImage } from '@/components/images/ZelImage';
import { themedStyles } from '@/theme/themedStyles';
import { onReconnect } from '@/utils/connection';

type Props = {
  uri?: string;
  /** Shows the whole picture instead of filling the frame. */
  whole?: boolean;
  priority?: 'low' | 'normal';
  /** Read out; without it the picture only decorates. */
  alt?: string;
  style?: PictureProps['style'];
};

/** Fills its frame with one picture. A list stays calm while pictures load; only one that is missing says so. */
export function AdPicture({ uri, whole = false, priority = 'normal', alt = '', style }: Props) {
  const [failed, setFailed] = useState<string>();
  const styles = useStyle();
  const missing = !uri || failed === uri;

  // What failed without a network is tried again with the next one.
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
      // A list reuses its cells: without this the previous ad's picture stays until the next one is loaded.
      recyclingKey={uri}
      contentFit={whole ? 'contain' : 'cover'}
      priority={priority}
      alt={alt}
      onError={() => setFailed(uri)}
      style={[styles.frame, style]}
    />
  );
}

const useStyle = themedStyles(({ colors }) => ({
  frame: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.lightBackgroundColor,
  },
  mark: { width: '60%', height: '50%', opacity: 0.6, backgroundColor: 'transparent' },
}));
