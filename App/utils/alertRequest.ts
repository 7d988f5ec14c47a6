import { FlashMessageType } from '@/config/CommonEnums';
import type { KeyOf } from '@/i18n/texts';
import { t } from '@/i18n/translate';
import { links } from '@/platform/links';
import { showFlashMessage } from './flash';

/** An alert that a helper function asks its caller to show. The texts are keys in the i18n namespace "alertZel". */
export type AlertRequest = {
  title: string;
  rightBtnText?: string;
  /** Runs when the user has tapped the accept button and the dialog has closed. */
  action?: () => void;
  cancelBtn?: string;
  /** Highlights the accept button instead of the cancel button. */
  swapColors?: boolean;
};

export type ShowAlert = (request: AlertRequest) => void;

export type AlertTextKey = KeyOf<'alertZel'>;

/** For alerts without buttons: shows only the title, as a flash message. */
export const showAlertAsFlashMessage: ShowAlert = ({ title }) =>
  showFlashMessage({ message: t([`alertZel:${title}`, title]), alertType: FlashMessageType.WARNING });

/**
 * Creates an alert with a button that opens the phone's settings. If they can't be opened, `onFailure` is called with
 * another alert.
 */
export function createOpenSettingsAlert(
  title: AlertTextKey,
  onFailure: ShowAlert,
  openSettings = links.openSettings,
): AlertRequest {
  return {
    title,
    rightBtnText: 'settings' satisfies AlertTextKey,
    cancelBtn: 'cancel' satisfies AlertTextKey,
    swapColors: true,
    action: () => {
      openSettings().catch((error) => {
        console.warn('The settings did not open', error);
        onFailure({ title: 'settingError' satisfies AlertTextKey });
      });
    },
  };
}
