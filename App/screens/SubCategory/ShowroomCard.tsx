import { View } from 'react-native';
import { AdPicture } from '@/components/adCards/AdPicture';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';

type Props = { cover_picture?: string; title?: string; onTapped?: () => void };

export function ShowroomCard({ cover_picture, title, onTapped }: Props) {
  const styles = useStyle();
  return (
    <Touchable onPress={onTapped} pressedOpacity={0.8} style={styles.card}>
      <View style={styles.picture}>
        <AdPicture uri={cover_picture} />
      </View>
      <View style={styles.name}>
        <TextDefault description bold forceRTL={false} numberOfLines={2}>
          {title}
        </TextDefault>
      </View>
    </Touchable>
  );
}

const useStyle = createStyleHook(({ colors, dark }) => ({
  card: {
    minHeight: 116,
    borderRadius: 8,
    backgroundColor: colors.cardBackground,
    boxShadow: `0px 1px 4px ${dark ? COLORS.white005 : COLORS.blackO3}`,
    ...Alignment.MBmedium,
  },
  picture: { height: 77, borderTopLeftRadius: 8, borderTopRightRadius: 8, overflow: 'hidden' },
  name: { flex: 1, justifyContent: 'center', paddingVertical: 8, ...Alignment.PHmedium },
}));
