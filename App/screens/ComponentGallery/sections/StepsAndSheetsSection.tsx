import { useRef, useState } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import type { ActionSheetHandle } from '@/components/actionSheet/useActionSheetState';
import { ZelActionSheet } from '@/components/actionSheet/ZelActionSheet';
import { LightButton } from '@/components/buttons/LightButton';
import { Pagination } from '@/components/steps/Pagination';
import { ProgressView } from '@/components/steps/ProgressView';
import { t } from '@/i18n/translate';
import { COLORS } from '@/theme/colors';
import { GalleryRow, GallerySection } from '../GallerySection';

export function StepsAndSheetsSection() {
  const sheet = useRef<ActionSheetHandle>(null);
  const [step, setStep] = useState(1);
  const page = useSharedValue(2);
  const entries = [
    { title: t('registration:takeAPhoto'), action: () => undefined },
    { title: t('registration:chooseFromGallery'), action: () => undefined },
    { title: t('common:cancel'), action: () => sheet.current?.closeModal() },
  ];
  return (
    <GallerySection title="Steps and sheets">
      <ProgressView currentStep={step} activeStep={2} clickAction={setStep} />
      <GalleryRow>
        <LightButton title={t('registration:chooseImage')} onPress={() => sheet.current?.showModal()} />
        <View style={{ flexDirection: 'row', padding: 15, backgroundColor: COLORS.primaryBlue }}>
          {[0, 1, 2, 3].map((index) => (
            <Pagination key={index} index={index} length={4} backgroundColor={COLORS.primaryOrange} animValue={page} />
          ))}
        </View>
      </GalleryRow>
      <ZelActionSheet ref={sheet} modalTitle={t('registration:chooseImage')} actionArray={entries} />
    </GallerySection>
  );
}
