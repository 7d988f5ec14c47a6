import { useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { t } from '@/i18n/translate';
import { runAfterInteractions } from '@/platform/interactions';
import { runWhenScreenFocused } from '@/services/runWhenScreenFocused';

/** Closes a form after it has been sent: `close` goes back, and calls `onSuccess` after the transition. */
export function useCloseForm(onSuccess?: () => void) {
  const navigation = useNavigation();
  const { showAlert, closeAlert } = useContext(AlertContext);
  const close = () => {
    closeAlert();
    // If the user has opened another screen on top of the form, for example from a link, going back would close that.
    runWhenScreenFocused(navigation, () => navigation.canGoBack() && navigation.goBack());
    if (onSuccess) runAfterInteractions(onSuccess);
  };
  /** Shows a message, and closes the form when the user confirms it. */
  const showMessageAndClose = (title: string, description: string) =>
    showAlert({ title, description, rightBtnText: t('offerForm:close'), action: close, swapColors: true });
  return { close, showMessageAndClose };
}
