import { FlashMessageType } from '@/config/CommonEnums';
import type { KeyOf } from '@/i18n/texts';
import { t } from '@/i18n/translate';
import { links } from '@/platform/links';
import { showFlashMessage } from './flash';

/** What a helper asks its caller to tell the user: keys of the texts `alertZel`. */
export type AlertRequest = {
  title: string;
  rightBtnText?: string;
  /** Runs 350 ms after the user accepted. */
  action?: () => void;
  cancelBtn?: string;
  /** The accept button takes the highlighted colour. */
  swapColors?: boolean;
};

export type OnAlert = (request: AlertRequest) => void;

export type AlertKey = KeyOf<'alertZel'>;

/** For what needs no answer, such as a link that did not open. */
export const flashAlert: OnAlert = ({ title }) =>
  showFlashMessage({ message: t([`alertZel:${title}`, title]), alertType: FlashMessageType.WARNING });

/** Offers to open the settings; `onFailure` hears when they do not open. */
export function settingsOffer(title: AlertKey, onFailure: OnAlert, openSettings = links.openSettings): AlertRequest {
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
