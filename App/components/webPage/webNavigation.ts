import { isOwnWebPage } from '@/config/WebLinks';
import { links } from '@/platform/links';

export const isHttpUrl = (address: string) => /^https?:\/\//i.test(address);

/**
 * Returns whether a web page in the app may navigate to a URL. Other web pages are allowed, and the blank frames that
 * pages create. Phone numbers and email addresses open in other apps. All other schemes are blocked, because the URL
 * may come from anyone. Links from our own pages to other sites open in the browser, because on Android every page in
 * the web view can use the app's camera.
 */
export function allowNavigationOrOpenExternally(address: string, from = '') {
  const leavesOwnPages = isHttpUrl(address) && isOwnWebPage(from) && !isOwnWebPage(address);
  if (leavesOwnPages || /^(tel|mailto):/i.test(address)) {
    links.open(address).catch((error) => console.warn('A link in a page did not open', error));
    return false;
  }
  return isHttpUrl(address) || /^about:(blank|srcdoc)$/i.test(address);
}
