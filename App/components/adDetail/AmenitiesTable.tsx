import { memo } from 'react';
import { View } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { useTranslation } from '@/i18n/translate';
import type { AmenityGroup } from '@/services/records/adDetails';
import { createStyleHook } from '@/theme/createStyleHook';
import { SectionTitle } from './ExpandableSection';
import { LabelValueRow } from './LabelValueRow';

export const AmenitiesTable = memo(function AmenitiesTable({ data = [] }: { data?: readonly AmenityGroup[] }) {
  const { t } = useTranslation('amenityTable');
  const styles = useStyle();
  if (!data.length) return null;
  return (
    <View>
      <SectionTitle>{t('nearbyAmenities')}</SectionTitle>
      {data.map(({ amenityType, amenityNames }) => (
        <LabelValueRow key={amenityType} label={t(amenityType)}>
          {amenityNames.map((name) => (
            <TextDefault key={name} description medium forceRTL={false} style={styles.name}>
              {name}
            </TextDefault>
          ))}
        </LabelValueRow>
      ))}
    </View>
  );
});

const useStyle = createStyleHook(({ colors }) => ({ name: { color: colors.priceColor } }));
