import { t } from '@/i18n/translate';
import { afterInteractions } from '@/platform/interactions';
import type { AlertRequest } from '@/utils/alertRequest';
import type { AlertOptions } from './ZelAlert';

/**
 * How a dialog shows what a link opener, a permission question or a picker has to say: `showAlert(alertOptions(request))`.
 * The action runs once the dialog is gone, so what it opens finds the screen free.
 */
export const alertOptions = ({ title, rightBtnText, action, cancelBtn, swapColors }: AlertRequest): AlertOptions => ({
  // A phone's own message is no key, and shows as it is.
  title: t([`alertZel:${title}`, title]),
  rightBtnText: t(`alertZel:${rightBtnText || 'ok'}`),
  cancelBtn: cancelBtn ? t('alertZel:cancel') : '',
  action: () => afterInteractions(() => action?.()),
  swapColors,
});
