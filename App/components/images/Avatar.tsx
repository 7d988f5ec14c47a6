import { View } from 'react-native';
import { ZELLORA_WEB } from '@/config/WebLinks';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { ZelImage } from './ZelImage';

/** Whether a user has a profile picture. If not, the main site sends the URL of its home page instead. */
export const isRealAvatar = (picture?: string) => !!picture && picture !== ZELLORA_WEB;

/** Round picture of a user, or a placeholder if there is none. */
export function Avatar({ picture, size = 44 }: { picture?: string; size?: number }) {
  const styles = useStyle();
  return (
    <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
      <ZelImage
        imgSource={isRealAvatar(picture) ? picture : require('@/Images/profilePicPlaceHolder.png')}
        imgStyle={styles.picture}
      />
    </View>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  circle: {
    overflow: 'hidden',
    borderWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.horizontalLineLight,
  },
  picture: { width: '100%', height: '100%' },
}));
