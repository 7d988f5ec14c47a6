import { View } from 'react-native';
import { LeftButton } from '@/components/headers/LeftButton';
import { TransparentStatusBar } from '@/components/headers/TransparentStatusBar';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import { ScreenLayout } from '@/components/ScreenLayout';
import { DETAIL_SCREEN } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { createStyleHook } from '@/theme/createStyleHook';
import { overlayButtonStyle } from './ImagesSwiper';

export function DetailScreenLoading() {
  const top = useSafeAreaTop();
  const styles = useStyle();
  return (
    <ScreenLayout>
      <TransparentStatusBar />
      <SkeletonPlaceholder>{DETAIL_SCREEN}</SkeletonPlaceholder>
      <View style={[styles.back, { top }]}>
        <LeftButton style={overlayButtonStyle} />
      </View>
    </ScreenLayout>
  );
}

const useStyle = createStyleHook(() => ({
  back: { position: 'absolute', start: 10, paddingTop: 8 },
}));
