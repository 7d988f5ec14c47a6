import { FlashMessageType } from '@/config/CommonEnums';
import type { KeyOf } from '@/i18n/texts';
import { t } from '@/i18n/translate';
import { links } from '@/platform/links';
import { showFlashMessage } from './flash';

/** An alert that a helper asks its caller to show; the texts are keys of "alertZel". */
export type AlertRequest = {
  title: string;
  rightBtnText?: string;
  /** Runs 350 ms after the user has tapped the accept button. */
  action?: () => void;
  cancelBtn?: string;
  /** Highlights the accept button instead of the cancel button. */
  swapColors?: boolean;
};

export type OnAlert = (request: AlertRequest) => void;

export type AlertKey = KeyOf<'alertZel'>;

/** Shows an alert as a flash message, if it has nothing to choose. */
export const showFlashAlert: OnAlert = ({ title }) =>
  showFlashMessage({ message: t([`alertZel:${title}`, title]), alertType: FlashMessageType.WARNING });

/** An alert that offers to open the phone's settings. `onFailure` is called if they don't open. */
export function createSettingsAlert(
  title: AlertKey,
  onFailure: OnAlert,
  openSettings = links.openSettings,
): AlertRequest {
  return {
    title,
    rightBtnText: 'settings' satisfies AlertKey,
    cancelBtn: 'cancel' satisfies AlertKey,
    swapColors: true,
    action: () => {
      openSettings().catch((error) => {
        console.warn('The settings did not open', error);
        onFailure({ title: 'settingError' satisfies AlertKey });
      });
    },
  };
}
