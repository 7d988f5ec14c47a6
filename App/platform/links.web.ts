import { t } from '@/i18n/translate';
import { showFlashMessage } from '@/utils/flash';
import { createLaunchValue } from './createLaunchValue.web';
import type { Links } from './links';

type TestControls = {
  opened: string[];
  shared: { message: string; url: string }[];
  schemes: Set<string>;
  /** Simulates a link that is opened while the app is running. */
  arrive(url: string): void;
  /** Sets the link that launches the app at the next page load. */
  startWith(url: string): void;
};

const launchLink = createLaunchValue<string>('link');
const listeners = new Set<(url: string) => void>();

const getScheme = (url: string) => url.match(/^[a-z][\w+.-]*(?=:)/i)?.[0].toLowerCase() ?? '';

/** False in unit tests, which run in Node.js. */
const hasBrowser = typeof window !== 'undefined' && 'open' in window;

/** Converts WhatsApp and map links to web pages, because computers usually have no app that opens them. */
function toWebUrl(url: string) {
  const { protocol, pathname, searchParams } = new URL(url);
  if (protocol === 'whatsapp:') {
    const number = searchParams.get('phone')?.replace(/\D/g, '') ?? '';
    return `https://wa.me/${number}?text=${encodeURIComponent(searchParams.get('text') ?? '')}`;
  }
  if (protocol === 'geo:') {
    const [latitude, longitude] = pathname.split(',');
    return `https://www.openstreetmap.org/?mlat=${latitude}&mlon=${longitude}#map=16/${latitude}/${longitude}`;
  }
  return url;
}

export const links: Links & TestControls = {
  opened: [],
  shared: [],
  schemes: new Set(['http', 'https', 'tel', 'sms', 'mailto', 'whatsapp', 'geo']),
  canOpen: async (url) => links.schemes.has(getScheme(url)),
  async open(url) {
    const scheme = getScheme(url);
    if (!links.schemes.has(scheme)) throw new Error(`Nothing opens ${scheme} links`);
    links.opened.push(url);
    if (!hasBrowser) return;
    const webUrl = toWebUrl(url);
    // Other apps open links such as `tel:`. A new tab for them would stay empty.
    window.open(webUrl, webUrl.startsWith('http') ? '_blank' : '_self', 'noopener');
  },
  async share(content) {
    links.shared.push(content);
    if (!hasBrowser) return;
    const { url } = content;
    if (typeof navigator.share === 'function')
      return navigator.share({ url }).catch((error) => {
        // An `AbortError` means that the user closed the share sheet.
        if (error.name !== 'AbortError') throw error;
      });
    await navigator.clipboard.writeText(url);
    showFlashMessage({ message: t('common:linkCopied') });
  },
  async openSettings() {
    links.opened.push('app-settings:');
  },
  launchLink: async () => launchLink.value,
  listen(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  arrive(url) {
    for (const listener of listeners) listener(url);
  },
  startWith: launchLink.saveForNextLaunch,
};
