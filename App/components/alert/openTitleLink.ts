import type { OnAlert } from '@/utils/alertRequest';
import { callUser, emailUser, openLink } from '@/utils/linkOpeners';

/** Follows a link in a dialog's title: to a web page, a phone number or a mail address, and nowhere else. */
export function openTitleLink(address: string, onAlert: OnAlert) {
  const [, kind = '', rest = ''] = /^(https?|tel|mailto):([^?]*)/i.exec(address) ?? [];
  switch (kind.toLowerCase()) {
    case 'http':
    case 'https':
      return openLink(address, onAlert);
    case 'tel':
      return callUser(rest, onAlert);
    case 'mailto':
      return emailUser(rest, onAlert);
  }
}
