import { isOwnPage } from '@/config/WebLinks';
import { links } from '@/platform/links';

export const isWebAddress = (address: string) => /^https?:\/\//i.test(address);

/**
 * Whether a page shown in the app may go to an address: to other web pages, and to the empty frames that pages make.
 * Phone numbers and mail addresses open outside, and nothing else does: an address may come from anyone.
 * So do the pages to which one of our own leads, as Android gives the app's camera to every page in it.
 */
export function mayGoTo(address: string, from = '') {
  const leaves = isWebAddress(address) && isOwnPage(from) && !isOwnPage(address);
  if (leaves || /^(tel|mailto):/i.test(address)) {
    links.open(address).catch((error) => console.warn('A link in a page did not open', error));
    return false;
  }
  return isWebAddress(address) || /^about:(blank|srcdoc)$/i.test(address);
}
