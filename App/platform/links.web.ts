import { t } from '@/i18n/translate';
import { showFlashMessage } from '@/utils/flash';
import { atNextStart } from './atNextStart.web';
import type { Links } from './links';

type Controls = {
  /** Every link that the app opened, in order. */
  opened: string[];
  shared: { message: string; url: string }[];
  /** The schemes that something on this "phone" opens. */
  schemes: Set<string>;
  /** A link from outside, opened while the app runs. */
  arrive(url: string): void;
  /** The link that will have started the app after the next reload. */
  startWith(url: string): void;
};

const start = atNextStart<string>('link');
const listeners = new Set<(url: string) => void>();

const schemeOf = (url: string) => url.match(/^[a-z][\w+.-]*(?=:)/i)?.[0].toLowerCase() ?? '';

/** Unit tests have none. */
const hasBrowser = typeof window !== 'undefined' && 'open' in window;

/** Computers have apps that call and write mails; what else opens on phones alone has a page that does the same. */
function pageFor(url: string) {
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

export const links: Links & Controls = {
  opened: [],
  shared: [],
  schemes: new Set(['http', 'https', 'tel', 'sms', 'mailto', 'whatsapp', 'geo']),
  canOpen: async (url) => links.schemes.has(schemeOf(url)),
  async open(url) {
    const scheme = schemeOf(url);
    if (!links.schemes.has(scheme)) throw new Error(`Nothing opens ${scheme} links`);
    links.opened.push(url);
    if (!hasBrowser) return;
    const page = pageFor(url);
    // What an app beside the browser opens would leave a new page behind, empty.
    window.open(page, page.startsWith('http') ? '_blank' : '_self', 'noopener');
  },
  async share(content) {
    links.shared.push(content);
    if (!hasBrowser) return;
    const { url } = content;
    if (typeof navigator.share === 'function')
      return navigator.share({ url }).catch((error) => {
        // The user has closed the sheet.
        if (error.name !== 'AbortError') throw error;
      });
    await navigator.clipboard.writeText(url);
    showFlashMessage({ message: t('common:linkCopied') });
  },
  async openSettings() {
    links.opened.push('app-settings:');
  },
  launchLink: async () => start.value,
  listen(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  arrive(url) {
    for (const listener of listeners) listener(url);
  },
  startWith: start.leave,
};
