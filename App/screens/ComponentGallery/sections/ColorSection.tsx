import { useTheme } from '@react-navigation/native';
import { View } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { GalleryRow, GallerySection } from '../GallerySection';

const cell = { width: 78, gap: 4 } as const;

export function ColorSection() {
  const { colors } = useTheme();
  return (
    <GallerySection title="Colors">
      <GalleryRow>
        {Object.entries(colors).map(([role, backgroundColor]) => (
          <View key={role} style={cell}>
            <View
              style={{ height: 28, borderRadius: 6, borderWidth: 1, borderColor: colors.border, backgroundColor }}
            />
            <TextDefault tiny numberOfLines={1}>
              {role}
            </TextDefault>
          </View>
        ))}
      </GalleryRow>
    </GallerySection>
  );
}
