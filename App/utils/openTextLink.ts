import type { OnAlert } from './alertRequest';
import { callUser, emailUser, openLink } from './linkOpeners';

/** Follows a link in a text that others wrote: to a web page, a phone number or a mail address, and nowhere else. */
export function openTextLink(address: string, onAlert: OnAlert) {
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
