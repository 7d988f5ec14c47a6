import { isZelloraUrl } from '@/config/WebLinks';
import { links } from '@/platform/links';

export const isHttpUrl = (address: string) => /^https?:\/\//i.test(address);

/**
 * Returns whether a web page in the app may navigate to `address`. Only web pages and blank frames are allowed, because
 * the page may not be trustworthy. Phone numbers and email addresses open in other apps. If `from` is one of our own
 * pages, links to other sites open in the browser: on Android, every page in the web view can use the app's camera
 * permission.
 */
export function allowNavigationOrOpenExternally(address: string, from = '') {
  const leavesOwnPages = isHttpUrl(address) && isZelloraUrl(from) && !isZelloraUrl(address);
  if (leavesOwnPages || /^(tel|mailto):/i.test(address)) {
    links.open(address).catch((error) => console.warn('A link in a page did not open', error));
    return false;
  }
  return isHttpUrl(address) || /^about:(blank|srcdoc)$/i.test(address);
}
