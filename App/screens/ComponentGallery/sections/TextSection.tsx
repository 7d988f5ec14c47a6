import { View } from 'react-native';
import { ErrorRow } from '@/components/typography/ErrorRow';
import { TextDefault, type TextDefaultProps } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { GalleryRow, GallerySection } from '../GallerySection';

const SIZES = ['H1', 'H2', 'H3', 'H4', 'H5', 'H6', 'normal', 'link', 'description', 'terms', 'small', 'extraSmall'];
const WEIGHTS = ['light', 'regular', 'medium', 'semiBold', 'bold', 'heavy'];

const TITLES = [
  'Wash and fold, pick-up and delivery (Lusail)!',
  'شقة مفروشة بالكامل بإطلالة على البحر، غرفتان وصالة (اللؤلؤة)!',
];

export function TextSection() {
  const sample = t('adForm:apartment_type');
  const renderText = (styleProp: string, props?: TextDefaultProps) => (
    <TextDefault key={styleProp} {...{ [styleProp]: true }} {...props}>
      {`${styleProp} ${sample}`}
    </TextDefault>
  );
  return (
    <GallerySection title="Texts">
      <View>{SIZES.map((styleProp) => renderText(styleProp, { numberOfLines: 1 }))}</View>
      <GalleryRow>{WEIGHTS.map((styleProp) => renderText(styleProp, { link: true }))}</GalleryRow>
      <GalleryRow>
        {[1, 2].flatMap((lines) =>
          TITLES.map((title) => (
            <View key={title + lines} style={{ width: 150 }}>
              <TextDefault description forceRTL={false} numberOfLines={lines}>
                {title}
              </TextDefault>
            </View>
          )),
        )}
      </GalleryRow>
      <ErrorRow error={t('common:somethingWentWrong')} />
    </GallerySection>
  );
}
