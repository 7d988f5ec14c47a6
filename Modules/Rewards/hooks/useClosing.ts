import { useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { t } from '@/i18n/translate';
import { afterInteractions } from '@/platform/interactions';
import { whenInSight } from '@/services/whenInSight';

/** For forms that have been sent: `close` goes back, and calls `onSuccess` after the transition. */
export function useClosing(onSuccess?: () => void) {
  const navigation = useNavigation();
  const { showAlert, closeAlert } = useContext(AlertContext);
  const close = () => {
    closeAlert();
    whenInSight(navigation, () => navigation.canGoBack() && navigation.goBack());
    if (onSuccess) afterInteractions(onSuccess);
  };
  /** Shows a message, and closes the form when the user confirms it. */
  const closeAfter = (title: string, description: string) =>
    showAlert({ title, description, rightBtnText: t('offerForm:close'), action: close, swapColors: true });
  return { close, closeAfter };
}
