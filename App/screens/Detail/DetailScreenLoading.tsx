import { View } from 'react-native';
import { TransparentStatusBar } from '@/components/listRows/TransparentStatusBar';
import { DETAIL_SCREEN } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { themedStyles } from '@/theme/themedStyles';

export function DetailScreenLoading() {
  const styles = useStyle();
  return (
    <View style={styles.page}>
      <TransparentStatusBar />
      <SkeletonPlaceholder>{DETAIL_SCREEN}</SkeletonPlaceholder>
    </View>
  );
}

const useStyle = themedStyles(({ colors }) => ({ page: { flex: 1, backgroundColor: colors.background } }));
