import { links } from '@/platform/links';

export const isWebAddress = (address: string) => /^https?:\/\//i.test(address);

/**
 * Whether a page shown in the app may go to an address: to other web pages, and to the empty frames that pages make.
 * Phone numbers and mail addresses open outside, and nothing else does: an address may come from anyone.
 */
export function mayGoTo(address: string) {
  if (/^(tel|mailto):/i.test(address)) {
    links.open(address).catch((error) => console.warn('A link in a page did not open', error));
    return false;
  }
  return isWebAddress(address) || /^about:(blank|srcdoc)$/i.test(address);
}
