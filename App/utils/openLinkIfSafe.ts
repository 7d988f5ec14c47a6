import type { ShowAlert } from './alertRequest';
import { callUser, emailUser, openLink } from './linkOpeners';

/**
 * Opens a link from a text that another user has written. Ignores links other than web pages, phone numbers and email
 * addresses.
 */
export function openLinkIfSafe(address: string, onAlert: ShowAlert) {
  const [, scheme = '', target = ''] = /^(https?|tel|mailto):([^?]*)/i.exec(address) ?? [];
  switch (scheme.toLowerCase()) {
    case 'http':
    case 'https':
      return openLink(address, onAlert);
    case 'tel':
      return callUser(target, onAlert);
    case 'mailto':
      return emailUser(target, onAlert);
  }
}
