import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Picture } from '@/components/images/Picture';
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
  style?: StyleProp<ViewStyle>;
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

  return (
    <View style={[styles.frame, style]}>
      {missing ? (
        <ZelImage resizeMode="contain" imgStyle={styles.mark} />
      ) : (
        <Picture
          source={{ uri }}
          // A list hands its cells on to other ads: the last one's picture must not stay until the next is loaded.
          recyclingKey={uri}
          contentFit={whole ? 'contain' : 'cover'}
          priority={priority}
          alt={alt}
          onError={() => setFailed(uri)}
          style={styles.picture}
        />
      )}
    </View>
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
  picture: { width: '100%', height: '100%' },
  mark: { width: '60%', height: '50%', opacity: 0.6, backgroundColor: 'transparent' },
}));
