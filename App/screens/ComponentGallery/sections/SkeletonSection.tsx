import { View } from 'react-native';
import * as SkeletonLayouts from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { TextDefault } from '@/components/typography/TextDefault';
import { isRTL } from '@/platform/flags';
import { Metrics } from '@/theme/metrics';
import { GalleryRow, GallerySection } from '../GallerySection';

const SCALE = 0.28;
const card = { width: Metrics.screenWidth * SCALE, height: 200, overflow: 'hidden' } as const;
const scaledDown = {
  position: 'absolute',
  top: 15,
  width: Metrics.screenWidth,
  transform: [{ scale: SCALE }],
  transformOrigin: isRTL ? 'top right' : 'top left',
} as const;

export function SkeletonSection() {
  return (
    <GallerySection title="Skeletons">
      <GalleryRow>
        {Object.entries(SkeletonLayouts).map(([name, layout]) => (
          <View key={name} style={card}>
            <TextDefault tiny numberOfLines={1}>
              {name}
            </TextDefault>
            <View style={scaledDown}>
              <SkeletonPlaceholder>{layout}</SkeletonPlaceholder>
            </View>
          </View>
        ))}
      </GalleryRow>
    </GallerySection>
  );
}
