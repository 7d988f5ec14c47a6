import { device } from '@/platform/device';
import { __iOS__ } from '@/platform/flags';
import { links } from '@/platform/links';
import type { AlertTextKey, ShowAlert } from './alertRequest';
import { despacedNumber } from './format';
import { addCallingCode } from './phoneNumber';
import { parseArabic } from './ValueHelpers';

/**
 * The functions in this file open links in other apps. Pass phone numbers, addresses and messages unencoded, because
 * the functions encode them. Errors are reported to `onAlert`; the promises never reject.
 */

type MaybeText = string | null | undefined;

/** URL-encodes a phone number or email address, except "+" and "@", which phone and email apps expect unencoded. */
const encodeAddress = (text: string) => encodeURIComponent(text).replace(/%2B|%40/g, decodeURIComponent);

/**
 * Calls `open` to open a link. If `open` returns the key of an alert, shows that alert. If it throws an error, shows
 * `fallbackAlert`.
 */
async function tryToOpen(
  onAlert: ShowAlert,
  fallbackAlert: AlertTextKey,
  open: () => Promise<AlertTextKey | undefined>,
) {
  const alertKey = await open().catch((error) => {
    console.warn('A link did not open', error);
    return fallbackAlert;
  });
  if (alertKey) onAlert({ title: alertKey });
}

/** For links that an installed app can open, according to `canOpen`: a failure is only logged, without an alert. */
const logFailure = (error: unknown) => console.warn('A link did not open', error);

export function callUser(phone: MaybeText, onAlert: ShowAlert) {
  return tryToOpen(onAlert, 'dialerError', async () => {
    const number = despacedNumber(phone);
    // iOS simulators have no phone app.
    if (await device.isEmulator()) return 'dialerError';
    if (!number) return 'missingPhone';
    await links.open(`tel:${encodeAddress(number)}`);
  });
}

export function emailUser(email: MaybeText, onAlert: ShowAlert) {
  return tryToOpen(onAlert, 'applicationError', async () => {
    // iOS simulators have no email app.
    if (await device.isEmulator()) return 'applicationError';
    if (!email) return 'missingEmail';
    await links.open(`mailto:${encodeAddress(email)}`);
  });
}

export function smsUser(phone: MaybeText, onAlert: ShowAlert, body = '') {
  return tryToOpen(onAlert, 'messengerError', async () => {
    const number = despacedNumber(phone);
    if (!number) return 'missingPhone';
    // iOS only reads the message after "&".
    const separator = __iOS__ ? '&' : '?';
    await links.open(`sms:${encodeAddress(number)}${separator}body=${encodeURIComponent(body)}`);
  });
}

/** WhatsApp needs the number with its country code, in ASCII digits. */
export function openWhatsapp(phone: MaybeText, text: string, onAlert: ShowAlert) {
  return tryToOpen(onAlert, 'applicationError', async () => {
    const number = addCallingCode(parseArabic(despacedNumber(phone)).replaceAll('-', '').replace(/^00/, '+'));
    if (!number) return 'missingPhone';
    const chat = `whatsapp://send?phone=${encodeAddress(number)}&text=${encodeURIComponent(text)}`;
    if ((await device.isEmulator()) || !(await links.canOpen(chat))) return 'applicationError';
    await links.open(chat).catch(logFailure);
  });
}

const toWebUrl = (url: string) => (/^https?:\/\//i.test(url) ? url : `https://${url}`);

/** Opens a web page, or `fallback` if no app can open `url`. */
export function openLink(url: string, onAlert: ShowAlert, fallback?: string) {
  return tryToOpen(onAlert, 'serviceNotAvailable', async () => {
    for (const page of [url, fallback]) {
      if (page && (await links.canOpen(toWebUrl(page)))) return void (await links.open(toWebUrl(page)));
    }
    return 'errorURL';
  });
}

/** Opens a link of any scheme, for example to another app. Unlike `openLink`, it never adds "https://". */
export function openAppLink(url: string, onAlert: ShowAlert, fallback?: string) {
  return tryToOpen(onAlert, 'serviceNotAvailable', async () => {
    if (await links.canOpen(url).catch(() => false)) return void (await links.open(url).catch(logFailure));
    if (fallback && (await links.canOpen(fallback))) return void (await links.open(fallback));
    return 'errorURL';
  });
}

export function shareAd(url: string, onAlert: ShowAlert) {
  return tryToOpen(onAlert, 'sharingError', async () => {
    // Android only shares the message. iOS shares both, and the URL should not appear twice.
    await links.share({ message: __iOS__ ? ' ' : url, url });
    return undefined;
  });
}
