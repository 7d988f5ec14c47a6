import { useContext } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import type { AlertOptions } from '@/components/alert/ZelAlert';
import { LightButton } from '@/components/buttons/LightButton';
import { TextDefault } from '@/components/typography/TextDefault';
import { FlashMessageType } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { showFlashMessage } from '@/utils/flash';
import { GalleryRow, GallerySection } from '../GallerySection';

const dialogs = (): Record<string, AlertOptions> => ({
  Question: { title: t('alertZel:clearHistoryAlert'), rightBtnText: t('common:yes'), cancelBtn: t('common:cancel') },
  'Three ways': {
    title: t('alertZel:sureExit'),
    description: t('adForm:publishMessage'),
    rightBtnText: t('common:delete'),
    cancelBtn: t('alertZel:saveAsDraft'),
    showCross: true,
  },
  'With links': {
    title:
      'This number is in use. <a href="https://zellora.example">Read why</a> or call <a href="tel:+974 4400 1122">us</a>.',
    rightBtnText: 'OK',
  },
  'Own content': {
    title: 'Choose a branch',
    customComponent: <TextDefault center>West Bay</TextDefault>,
    rightBtnText: 'Claim',
    cancelBtn: 'Later',
    swapColors: true,
    action: () => undefined,
  },
});

export function AlertSection() {
  const { showAlert } = useContext(AlertContext);
  const { SUCCESS, WARNING, DANGER } = FlashMessageType;
  return (
    <GallerySection title="Dialogs and messages">
      <GalleryRow>
        {Object.entries(dialogs()).map(([name, options]) => (
          <LightButton key={name} title={name} onPress={() => showAlert(options)} />
        ))}
      </GalleryRow>
      <GalleryRow>
        {[SUCCESS, WARNING, DANGER].map((alertType) => (
          <LightButton
            key={alertType}
            title={`Flash: ${alertType}`}
            onPress={() => showFlashMessage({ message: t('adForm:draftMessage'), alertType })}
          />
        ))}
      </GalleryRow>
    </GallerySection>
  );
}
