import { beforeEach, expect, test, vi } from 'vitest';
import { device } from '@/platform/device.web';
import { links } from '@/platform/links.web';
import { callUser, emailUser, openAppLink, openLink, openWhatsapp, shareAd, smsUser } from './linkOpeners';

const phone = vi.hoisted(() => ({ iOS: false }));
vi.mock('@/platform/flags', async (original) => ({
  ...(await original<object>()),
  get __iOS__() {
    return phone.iOS;
  },
}));

const alerts: string[] = [];
const onAlert = ({ title }: { title: string }) => void alerts.push(title);
const everything = [...links.schemes];

beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  phone.iOS = false;
  alerts.length = 0;
  links.opened.length = 0;
  links.schemes = new Set(everything);
});

const emulator = () => vi.spyOn(device, 'isEmulator').mockResolvedValue(true);
const broken = () => vi.spyOn(links, 'open').mockRejectedValue(new Error('No app'));
const without = (scheme: string) => () => links.schemes.delete(scheme);
const unsure = () => vi.spyOn(links, 'canOpen').mockRejectedValueOnce(new Error('Unknown'));
const iPhone = () => {
  phone.iOS = true;
};
const asIs = () => undefined;

/** Written by another user, who would like to add a recipient of his own. */
const message = 'Is 50% off & "new"?\nhttps://x.example/a?b=1&phone=666#c';
const encoded = 'Is%2050%25%20off%20%26%20%22new%22%3F%0Ahttps%3A%2F%2Fx.example%2Fa%3Fb%3D1%26phone%3D666%23c';

test.each<[string, () => Promise<void>, () => unknown, string | { alert: string }]>([
  ['calls', () => callUser('+974 5555 1234', onAlert), asIs, 'tel:+97455551234'],
  ['calls no service code', () => callUser('*21*5#', onAlert), asIs, 'tel:*21*5%23'],
  ['has no number to call', () => callUser(' ', onAlert), asIs, { alert: 'missingPhone' }],
  ['names the emulator before the missing number', () => callUser('', onAlert), emulator, { alert: 'dialerError' }],
  ['has no dialer', () => callUser('1', onAlert), broken, { alert: 'dialerError' }],

  ['mails', () => emailUser('a.b+c@x.example', onAlert), asIs, 'mailto:a.b+c@x.example'],
  ['mails nobody else', () => emailUser('a@x.example?cc=b', onAlert), asIs, 'mailto:a@x.example%3Fcc%3Db'],
  ['has no address', () => emailUser(undefined, onAlert), asIs, { alert: 'missingEmail' }],
  ['has no mail on an emulator', () => emailUser('', onAlert), emulator, { alert: 'applicationError' }],

  ['texts on Android', () => smsUser('+974 1', onAlert, message), asIs, `sms:+9741?body=${encoded}`],
  ['texts on iOS', () => smsUser('+974 1', onAlert, message), iPhone, `sms:+9741&body=${encoded}`],
  ['texts without a body', () => smsUser('1', onAlert), asIs, 'sms:1?body='],
  ['has no number to text', () => smsUser(null, onAlert), asIs, { alert: 'missingPhone' }],
  ['has no messenger', () => smsUser('1', onAlert), broken, { alert: 'messengerError' }],

  ['chats', () => openWhatsapp('+974 1', message, onAlert), asIs, `whatsapp://send?phone=+9741&text=${encoded}`],
  [
    'chats within the country',
    () => openWhatsapp('٥٥٥٠-1234', '', onAlert),
    asIs,
    `whatsapp://send?phone=+97455501234&text=`,
  ],
  ['chats abroad', () => openWhatsapp('0044 7911-1', '', onAlert), asIs, 'whatsapp://send?phone=+4479111&text='],
  ['names the missing number first', () => openWhatsapp('', 'Hi', onAlert), emulator, { alert: 'missingPhone' }],
  ['has no chat', () => openWhatsapp('1', 'Hi', onAlert), without('whatsapp'), { alert: 'applicationError' }],

  ['opens a bare address', () => openLink('x.example/a', onAlert), asIs, 'https://x.example/a'],
  ['opens an address in capitals', () => openLink('HTTP://X.example', onAlert), asIs, 'HTTP://X.example'],
  ['opens a name that begins like a scheme', () => openLink('httpbin.org', onAlert), asIs, 'https://httpbin.org'],
  ['falls back', () => openLink('x.example', onAlert, 'http://y.example'), without('https'), 'http://y.example'],
  ['opens no page', () => openLink('x.example', onAlert), without('https'), { alert: 'errorURL' }],
  ['fails on a page', () => openLink('x.example', onAlert), broken, { alert: 'serviceNotAvailable' }],

  ['opens another app', () => openAppLink('geo:25.2,51.5', onAlert), asIs, 'geo:25.2,51.5'],
  ['takes doubt for a no', () => openAppLink('geo:1', onAlert, 'http://map.example'), unsure, 'http://map.example'],
  ['knows no such app', () => openAppLink('waze://x', onAlert), asIs, { alert: 'errorURL' }],
])('%s', async (_, open, given, expected) => {
  given();
  await open();
  const alert = typeof expected === 'object' ? [expected.alert] : [];
  expect({ opened: links.opened, alerts }).toEqual({ opened: alert.length ? [] : [expected], alerts: alert });
});

test('shares an ad once: iOS would show the address twice', async () => {
  const url = 'https://x.example/ad/1';
  await shareAd(url, onAlert);
  iPhone();
  await shareAd(url, onAlert);
  vi.spyOn(links, 'share').mockRejectedValue(new Error('Busy'));
  await shareAd(url, onAlert);
  expect(links.shared).toEqual([
    { message: url, url },
    { message: ' ', url },
  ]);
  expect(alerts).toEqual(['sharingError']);
});
