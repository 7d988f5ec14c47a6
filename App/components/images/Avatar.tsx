import { View } from 'react-native';
import { ZELLORA_WEB } from '@/config/WebLinks';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { ZelImage } from './ZelImage';

/**
 * Whether the user has a profile picture. For users without one, the main site sends the URL of its home page instead.
 */
export const isRealProfilePicture = (picture?: string) => !!picture && picture !== ZELLORA_WEB;

export function Avatar({ picture, size = 44 }: { picture?: string; size?: number }) {
  const styles = useStyle();
  return (
    <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
      <ZelImage
        imgSource={isRealProfilePicture(picture) ? picture : require('@/Images/profilePicPlaceHolder.png')}
        imgStyle={styles.picture}
      />
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  circle: {
    overflow: 'hidden',
    borderWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.horizontalLineLight,
  },
  picture: { width: '100%', height: '100%' },
}));
