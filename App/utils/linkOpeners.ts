import { device } from '@/platform/device';
import { __iOS__ } from '@/platform/flags';
import { links } from '@/platform/links';
import type { AlertKey, OnAlert } from './alertRequest';
import { despacedNumber } from './format';
import { withPrefix } from './phoneNumber';
import { parseArabic } from './ValueHelpers';

/**
 * The one place that encodes what goes into a link: callers pass plain text, much of which other users wrote.
 * None of these throws; what the user must know goes to `onAlert`.
 */

type MaybeText = string | null | undefined;

/** Numbers and addresses keep their "+" and "@", which dialers and mail programs want to see. */
const address = (text: string) => encodeURIComponent(text).replace(/%2B|%40/g, decodeURIComponent);

/** `open` resolves to the problem it met, if any; `otherwise` is what an exception comes down to. */
async function attempt(onAlert: OnAlert, otherwise: AlertKey, open: () => Promise<AlertKey | undefined>) {
  const problem = await open().catch((error) => {
    console.warn('A link did not open', error);
    return otherwise;
  });
  if (problem) onAlert({ title: problem });
}

const ignoreFailure = (error: unknown) => console.warn('A link did not open', error);

export function callUser(phone: MaybeText, onAlert: OnAlert) {
  return attempt(onAlert, 'dialerError', async () => {
    const number = despacedNumber(phone);
    if (await device.isEmulator()) return 'dialerError';
    if (!number) return 'missingPhone';
    await links.open(`tel:${address(number)}`);
  });
}

export function emailUser(email: MaybeText, onAlert: OnAlert) {
  return attempt(onAlert, 'applicationError', async () => {
    if (await device.isEmulator()) return 'applicationError';
    if (!email) return 'missingEmail';
    await links.open(`mailto:${address(email)}`);
  });
}

export function smsUser(phone: MaybeText, onAlert: OnAlert, body = '') {
  return attempt(onAlert, 'messengerError', async () => {
    const number = despacedNumber(phone);
    if (!number) return 'missingPhone';
    await links.open(`sms:${address(number)}${__iOS__ ? '&' : '?'}body=${encodeURIComponent(body)}`);
  });
}

/** WhatsApp finds a number by its country's code, in ASCII digits. */
export function openWhatsapp(phone: MaybeText, text: string, onAlert: OnAlert) {
  return attempt(onAlert, 'applicationError', async () => {
    const number = withPrefix(parseArabic(despacedNumber(phone)).replaceAll('-', '').replace(/^00/, '+'));
    if (!number) return 'missingPhone';
    const chat = `whatsapp://send?phone=${address(number)}&text=${encodeURIComponent(text)}`;
    if ((await device.isEmulator()) || !(await links.canOpen(chat))) return 'applicationError';
    await links.open(chat).catch(ignoreFailure);
  });
}

const webAddress = (url: string) => (/^https?:\/\//i.test(url) ? url : `https://${url}`);

/** Opens a web page, or the fallback where nothing opens the first. */
export function openLink(url: string, onAlert: OnAlert, fallback?: string) {
  return attempt(onAlert, 'serviceNotAvailable', async () => {
    for (const page of [url, fallback]) {
      if (page && (await links.canOpen(webAddress(page)))) return void (await links.open(webAddress(page)));
    }
    return 'errorURL';
  });
}

/** Opens a link of any kind as it stands: another app, a mail with its subject. */
export function openAppLink(url: string, onAlert: OnAlert, fallback?: string) {
  return attempt(onAlert, 'serviceNotAvailable', async () => {
    if (await links.canOpen(url).catch(() => false)) return void (await links.open(url).catch(ignoreFailure));
    if (fallback && (await links.canOpen(fallback))) return void (await links.open(fallback));
    return 'errorURL';
  });
}

export function shareAd(url: string, onAlert: OnAlert) {
  return attempt(onAlert, 'sharingError', async () => {
    await links.share({ message: __iOS__ ? ' ' : url, url });
    return undefined;
  });
}
