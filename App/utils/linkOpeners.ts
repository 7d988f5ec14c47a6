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

const showAlert = (onAlert: ShowAlert, title: AlertTextKey) => onAlert({ title });

/** Runs `open`, which opens a link. If it throws an error, shows the alert `title`. */
async function alertOnError(onAlert: ShowAlert, title: AlertTextKey, open: () => Promise<void>) {
  try {
    await open();
  } catch (error) {
    console.warn('A link did not open', error);
    showAlert(onAlert, title);
  }
}

/** Opens a link for which `links.canOpen` has found an app. If the app still doesn't open, the user gets no alert. */
async function openWithoutAlert(link: string) {
  try {
    await links.open(link);
  } catch (error) {
    console.warn('A link did not open', error);
  }
}

export function callUser(phone: MaybeText, onAlert: ShowAlert) {
  return alertOnError(onAlert, 'dialerError', async () => {
    const number = despacedNumber(phone);
    // iOS simulators have no phone app.
    if (await device.isEmulator()) return showAlert(onAlert, 'dialerError');
    if (!number) return showAlert(onAlert, 'missingPhone');
    await links.open(`tel:${encodeAddress(number)}`);
  });
}

export function emailUser(email: MaybeText, onAlert: ShowAlert) {
  return alertOnError(onAlert, 'applicationError', async () => {
    // iOS simulators have no email app.
    if (await device.isEmulator()) return showAlert(onAlert, 'applicationError');
    if (!email) return showAlert(onAlert, 'missingEmail');
    await links.open(`mailto:${encodeAddress(email)}`);
  });
}

export function smsUser(phone: MaybeText, onAlert: ShowAlert, body = '') {
  return alertOnError(onAlert, 'messengerError', async () => {
    const number = despacedNumber(phone);
    if (!number) return showAlert(onAlert, 'missingPhone');
    // iOS only reads the message after "&".
    const separator = __iOS__ ? '&' : '?';
    await links.open(`sms:${encodeAddress(number)}${separator}body=${encodeURIComponent(body)}`);
  });
}

/** WhatsApp needs the number with its country code, in ASCII digits. */
export function openWhatsapp(phone: MaybeText, text: string, onAlert: ShowAlert) {
  return alertOnError(onAlert, 'applicationError', async () => {
    const enteredNumber = parseArabic(despacedNumber(phone)).replaceAll('-', '');
    const number = addCallingCode(enteredNumber.replace(/^00/, '+'));
    if (!number) return showAlert(onAlert, 'missingPhone');
    const chat = `whatsapp://send?phone=${encodeAddress(number)}&text=${encodeURIComponent(text)}`;
    const hasWhatsapp = !(await device.isEmulator()) && (await links.canOpen(chat));
    if (!hasWhatsapp) return showAlert(onAlert, 'applicationError');
    await openWithoutAlert(chat);
  });
}

const toWebUrl = (url: string) => (/^https?:\/\//i.test(url) ? url : `https://${url}`);

/** Opens a web page, or `fallback` if no app can open `url`. */
export function openLink(url: string, onAlert: ShowAlert, fallback = '') {
  return alertOnError(onAlert, 'serviceNotAvailable', async () => {
    for (const page of [url, fallback]) {
      if (page && (await links.canOpen(toWebUrl(page)))) return links.open(toWebUrl(page));
    }
    showAlert(onAlert, 'errorURL');
  });
}

/** Opens a link of any scheme, for example to another app. Unlike `openLink`, it never adds "https://". */
export function openAppLink(url: string, onAlert: ShowAlert, fallback = '') {
  return alertOnError(onAlert, 'serviceNotAvailable', async () => {
    const hasApp = await links.canOpen(url).catch(() => false);
    if (hasApp) return openWithoutAlert(url);
    if (fallback && (await links.canOpen(fallback))) return links.open(fallback);
    showAlert(onAlert, 'errorURL');
  });
}

/** Opens the share sheet. Android only shares the message, iOS the message and the URL. */
export function shareAd(url: string, onAlert: ShowAlert) {
  // On iOS, the message is blank, so that the URL doesn't appear twice.
  const message = __iOS__ ? ' ' : url;
  return alertOnError(onAlert, 'sharingError', () => links.share({ message, url }));
}
