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

export const links: Links & Controls = {
  opened: [],
  shared: [],
  schemes: new Set(['http', 'https', 'tel', 'sms', 'mailto', 'whatsapp', 'geo']),
  canOpen: async (url) => links.schemes.has(schemeOf(url)),
  async open(url) {
    const scheme = schemeOf(url);
    if (!links.schemes.has(scheme)) throw new Error(`Nothing opens ${scheme} links`);
    links.opened.push(url);
    const page = scheme === 'http' || scheme === 'https';
    if (page && typeof window !== 'undefined' && 'open' in window) window.open(url, '_blank', 'noopener');
  },
  async share(content) {
    links.shared.push(content);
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
