import { t } from '@/i18n/translate';
import type { AlertRequest } from '@/utils/alertRequest';
import type { AlertOptions } from './ZelAlert';

/** The dialog is gone by then, so what the action opens finds the screen free. */
const AFTER_CLOSING = 350;

/** How a dialog shows what a link opener, a permission question or a picker has to say: `showAlert(alertOptions(request))`. */
export const alertOptions = ({ title, rightBtnText, action, cancelBtn, swapColors }: AlertRequest): AlertOptions => ({
  // A phone's own message is no key, and shows as it is.
  title: t([`alertZel:${title}`, title]),
  rightBtnText: t(`alertZel:${rightBtnText || 'ok'}`),
  cancelBtn: cancelBtn ? t('alertZel:cancel') : '',
  action: () => setTimeout(() => action?.(), AFTER_CLOSING),
  swapColors,
});
