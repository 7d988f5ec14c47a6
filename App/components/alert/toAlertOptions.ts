import { t } from '@/i18n/translate';
import { runAfterInteractions } from '@/platform/interactions';
import type { AlertRequest } from '@/utils/alertRequest';
import type { AlertOptions } from './ZelAlert';

export const toAlertOptions = ({ title, rightBtnText, action, cancelBtn, swapColors }: AlertRequest): AlertOptions => ({
  // `title` is either a translation key, or an error message to show unchanged.
  title: t([`alertZel:${title}`, title]),
  rightBtnText: t(`alertZel:${rightBtnText || 'ok'}`),
  cancelBtn: cancelBtn ? t('alertZel:cancel') : '',
  // Run the action after the dialog has closed, so that the dialog doesn't cover what the action opens.
  action: () => runAfterInteractions(() => action?.()),
  swapColors,
});
