import { t } from '@/i18n/translate';
import { runAfterInteractions } from '@/platform/interactions';
import type { AlertRequest } from '@/utils/alertRequest';
import type { AlertOptions } from './ZelAlert';

export const toAlertOptions = ({ title, rightBtnText, action, cancelBtn, swapColors }: AlertRequest): AlertOptions => ({
  // `title` is a translation key or an error message, which is shown unchanged.
  title: t([`alertZel:${title}`, title]),
  rightBtnText: t(`alertZel:${rightBtnText || 'ok'}`),
  cancelBtn: cancelBtn ? t('alertZel:cancel') : '',
  // Wait until the dialog has closed.
  action: () => runAfterInteractions(() => action?.()),
  swapColors,
});
