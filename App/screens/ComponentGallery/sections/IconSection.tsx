import { useTheme } from '@react-navigation/native';
import { View } from 'react-native';
import selection from '@/components/icons/CustomIconSelection.json';
import { LogoColored } from '@/components/icons/LogoColored';
import { Trash } from '@/components/icons/Trash';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICON_TYPES } from '@/config/CommonEnums';
import { GalleryRow, GallerySection } from '../GallerySection';

const { AntDesign, Ionicons } = ICON_TYPES;
const SAMPLE_ICONS = [
  [AntDesign, 'plus'],
  [AntDesign, 'gift'],
  [AntDesign, 'checkcircle'],
  [Ionicons, 'warning'],
  [Ionicons, 'chevron-down'],
  [Ionicons, 'logo-whatsapp'],
] as const;

const cell = { width: 60, alignItems: 'center', gap: 4 } as const;

export function IconSection() {
  const { colors } = useTheme();
  return (
    <GallerySection title="Icons and drawings">
      <GalleryRow>
        <LogoColored />
        <Trash />
        {SAMPLE_ICONS.map(([iconType, name]) => (
          <VectorIcon key={name} iconType={iconType} name={name} size={24} />
        ))}
      </GalleryRow>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 }}>
        {selection.icons.map(({ properties: { name } }) => (
          <View key={name} style={cell}>
            <VectorIcon name={name} size={28} color={colors.mainFontColor} />
            <TextDefault tiny center numberOfLines={1}>
              {name}
            </TextDefault>
          </View>
        ))}
      </View>
    </GallerySection>
  );
}
