import { t } from '@/i18n/translate';
import { runAfterInteractions } from '@/platform/interactions';
import type { AlertRequest } from '@/utils/alertRequest';
import type { AlertOptions } from './ZelAlert';

/**
 * Converts a request to show an alert, as link openers and permission checks make it, to options for `showAlert`. The
 * action runs after the dialog has closed.
 */
export const toAlertOptions = ({ title, rightBtnText, action, cancelBtn, swapColors }: AlertRequest): AlertOptions => ({
  // A message from the phone isn't a translation key, and is shown unchanged.
  title: t([`alertZel:${title}`, title]),
  rightBtnText: t(`alertZel:${rightBtnText || 'ok'}`),
  cancelBtn: cancelBtn ? t('alertZel:cancel') : '',
  action: () => runAfterInteractions(() => action?.()),
  swapColors,
});
