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
const allSchemes = [...links.schemes];

beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  phone.iOS = false;
  alerts.length = 0;
  links.opened.length = 0;
  links.schemes = new Set(allSchemes);
});

const mockEmulator = () => vi.spyOn(device, 'isEmulator').mockResolvedValue(true);
const mockOpenFailure = () => vi.spyOn(links, 'open').mockRejectedValue(new Error('No app'));
const removeScheme = (scheme: string) => () => links.schemes.delete(scheme);
const mockUnknownScheme = () => vi.spyOn(links, 'canOpen').mockRejectedValueOnce(new Error('Unknown'));
const mockIPhone = () => {
  phone.iOS = true;
};
const doNothing = () => undefined;

/** A message from another user that tries to add a second recipient. */
const message = 'Is 50% off & "new"?\nhttps://x.example/a?b=1&phone=666#c';
const encoded = 'Is%2050%25%20off%20%26%20%22new%22%3F%0Ahttps%3A%2F%2Fx.example%2Fa%3Fb%3D1%26phone%3D666%23c';

test.each<[string, () => Promise<void>, () => unknown, string | { alert: string }]>([
  ['calls', () => callUser('+974 5555 1234', onAlert), doNothing, 'tel:+97455551234'],
  ['encodes service codes', () => callUser('*21*5#', onAlert), doNothing, 'tel:*21*5%23'],
  ['has no number to call', () => callUser(' ', onAlert), doNothing, { alert: 'missingPhone' }],
  [
    'reports the emulator before the missing number',
    () => callUser('', onAlert),
    mockEmulator,
    { alert: 'dialerError' },
  ],
  ['has no dialer', () => callUser('1', onAlert), mockOpenFailure, { alert: 'dialerError' }],

  ['mails', () => emailUser('a.b+c@x.example', onAlert), doNothing, 'mailto:a.b+c@x.example'],
  ['does not add a recipient', () => emailUser('a@x.example?cc=b', onAlert), doNothing, 'mailto:a@x.example%3Fcc%3Db'],
  ['has no address', () => emailUser(undefined, onAlert), doNothing, { alert: 'missingEmail' }],
  ['cannot mail on an emulator', () => emailUser('', onAlert), mockEmulator, { alert: 'applicationError' }],

  ['texts on Android', () => smsUser('+974 1', onAlert, message), doNothing, `sms:+9741?body=${encoded}`],
  ['texts on iOS', () => smsUser('+974 1', onAlert, message), mockIPhone, `sms:+9741&body=${encoded}`],
  ['texts without a body', () => smsUser('1', onAlert), doNothing, 'sms:1?body='],
  ['has no number to text', () => smsUser(null, onAlert), doNothing, { alert: 'missingPhone' }],
  ['has no messenger', () => smsUser('1', onAlert), mockOpenFailure, { alert: 'messengerError' }],

  ['chats', () => openWhatsapp('+974 1', message, onAlert), doNothing, `whatsapp://send?phone=+9741&text=${encoded}`],
  [
    'chats with a local number',
    () => openWhatsapp('٥٥٥٠-1234', '', onAlert),
    doNothing,
    `whatsapp://send?phone=+97455501234&text=`,
  ],
  [
    'chats with a foreign number',
    () => openWhatsapp('0044 7911-1', '', onAlert),
    doNothing,
    'whatsapp://send?phone=+4479111&text=',
  ],
  [
    'reports the missing number before the emulator',
    () => openWhatsapp('', 'Hi', onAlert),
    mockEmulator,
    { alert: 'missingPhone' },
  ],
  ['has no chat', () => openWhatsapp('1', 'Hi', onAlert), removeScheme('whatsapp'), { alert: 'applicationError' }],

  ['opens a bare address', () => openLink('x.example/a', onAlert), doNothing, 'https://x.example/a'],
  ['opens an address in capitals', () => openLink('HTTP://X.example', onAlert), doNothing, 'HTTP://X.example'],
  ['opens a name that begins like a scheme', () => openLink('httpbin.org', onAlert), doNothing, 'https://httpbin.org'],
  [
    'opens the fallback',
    () => openLink('x.example', onAlert, 'http://y.example'),
    removeScheme('https'),
    'http://y.example',
  ],
  ['opens no page', () => openLink('x.example', onAlert), removeScheme('https'), { alert: 'errorURL' }],
  ['fails on a page', () => openLink('x.example', onAlert), mockOpenFailure, { alert: 'serviceNotAvailable' }],

  ['opens another app', () => openAppLink('geo:25.2,51.5', onAlert), doNothing, 'geo:25.2,51.5'],
  [
    'opens the fallback if the check for the app fails',
    () => openAppLink('geo:1', onAlert, 'http://map.example'),
    mockUnknownScheme,
    'http://map.example',
  ],
  ['reports a missing app', () => openAppLink('waze://x', onAlert), doNothing, { alert: 'errorURL' }],
])('%s', async (_, open, prepare, expected) => {
  prepare();
  await open();
  const alert = typeof expected === 'object' ? [expected.alert] : [];
  expect({ opened: links.opened, alerts }).toEqual({ opened: alert.length ? [] : [expected], alerts: alert });
});

test('shares the URL of an ad, on iOS without repeating it in the message', async () => {
  const url = 'https://x.example/ad/1';
  await shareAd(url, onAlert);
  mockIPhone();
  await shareAd(url, onAlert);
  vi.spyOn(links, 'share').mockRejectedValue(new Error('Busy'));
  await shareAd(url, onAlert);
  expect(links.shared).toEqual([
    { message: url, url },
    { message: ' ', url },
  ]);
  expect(alerts).toEqual(['sharingError']);
});
