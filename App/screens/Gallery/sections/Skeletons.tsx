import { ScrollView, View } from 'react-native';
import { SkeletonPlaceholder } from '@/components/skeletons';
import * as SkeletonLayouts from '@/components/skeletons/SkeletonLayouts';
import { TextDefault } from '@/components/typography';
import { Metrics } from '@/theme';
import { Section } from '../Section';

export function Skeletons() {
  return (
    <Section title="Skeletons">
      <ScrollView horizontal contentContainerStyle={{ gap: 30 }}>
        {Object.entries(SkeletonLayouts).map(([name, layout]) => (
          <View key={name} style={{ width: Metrics.screenWidth, height: 500, overflow: 'hidden' }}>
            <TextDefault small>{name}</TextDefault>
            <SkeletonPlaceholder>{layout}</SkeletonPlaceholder>
          </View>
        ))}
      </ScrollView>
    </Section>
  );
}
