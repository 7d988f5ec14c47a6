import { useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { t } from '@/i18n/translate';
import { afterInteractions } from '@/platform/interactions';
import { whenInSight } from '@/services/whenInSight';

/** How a form ends whose data has been taken: it closes, and tells whoever opened it once the page below is in sight. */
export function useClosing(onSuccess?: () => void) {
  const navigation = useNavigation();
  const { showAlert, closeAlert } = useContext(AlertContext);
  const close = () => {
    closeAlert();
    whenInSight(navigation, () => navigation.canGoBack() && navigation.goBack());
    if (onSuccess) afterInteractions(onSuccess);
  };
  /** The same after the user has read this. */
  const closeAfter = (title: string, description: string) =>
    showAlert({ title, description, rightBtnText: t('offerForm:close'), action: close, swapColors: true });
  return { close, closeAfter };
}
