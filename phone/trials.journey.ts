import { expect, it } from 'vitest';
import { isIPhone } from './bundle';
import { startPhone } from './phone';
import { Services } from './services';

it('a long list only renders visible rows, and keeps a valid position when rows are added or removed', async () => {
  const phone = await startPhone({ page: 'List' });
  await phone.scrollTo('Row 150');
  const visibleTexts = phone.texts();
  expect(visibleTexts).toContain('Row 150');
  expect(visibleTexts).not.toContain('Row 160');
  await phone.press('EARLIER');
  expect(phone.texts()).toEqual(visibleTexts);
  await phone.press('FEWER');
  expect(phone.texts()).toContain('Row 99');
  await phone.scrollTo('Row -10');
});

it('a web view follows links and forms, lets the app block pages, and delivers their messages', async () => {
  const pages: Record<string, string> = {
    '/first': `<title>First</title> Pay <b>5</b> QAR <a href="/forbidden">Away</a>
      <form action="/second"><input name="sum" value="5"><button>Pay</button></form>`,
    '/second': '<title>Second</title> <script>setTimeout(() => { location.href = "/third" }, 1000)</script>',
    '/third': '<title>Third</title> <a href="/fourth">Receipt</a>',
    '/fourth': 'Paid',
  };
  const backend = { fetch: ({ url }: Request) => new Response(pages[new URL(url).pathname]) };
  const phone = await startPhone({ page: 'Web', backend });
  await phone.sees(/Pay 5 QAR/);
  await phone.press('Away');
  await phone.press('Pay');
  await phone.sees('Receipt');
  expect(phone.texts()).toEqual([
    'First http://phone.test/first',
    'Second http://phone.test/second?sum=5',
    'Third http://phone.test/third',
    'Receipt',
  ]);
  await phone.press('Receipt', 10);
  expect(phone.texts()).toContain('Paid');
});

it('a file is uploaded unchanged, and the response is returned even if it is an error', async () => {
  const bytes = Uint8Array.from({ length: 256 }, (_, byte) => byte);
  const requests: unknown[] = [];
  const backend = {
    async fetch(request: Request) {
      const body = new Uint8Array(await request.arrayBuffer());
      requests.push({ method: request.method, type: request.headers.get('content-type'), body });
      return new Response('Too late', { status: 403 });
    },
  };
  const phone = await startPhone({ page: 'List', backend });
  phone.services.files.set('file:///data/cache/tour.mp4', new File([bytes], 'tour.mp4', { type: 'video/mp4' }));
  const upload = (name: string) =>
    phone.onBench(({ sendFile }, uri) => sendFile(uri, 'https://storage.test/signed'), `file:///data/cache/${name}`);
  expect(await upload('tour.mp4')).toMatchObject({ status: 403, body: 'Too late' });
  expect(requests).toEqual([{ method: 'PUT', type: 'video/mp4', body: bytes }]);
  await expect(upload('gone.mp4')).rejects.toThrow('does not exist');
});

it('a map reports its region, and whether the user has moved it', async () => {
  const phone = await startPhone({ page: 'Places' });
  await phone.sees('25.28 false');
  await phone.press('Souq');
  await phone.sees('A place to buy');
  await phone.press('NORTH');
  expect(phone.texts()).toEqual(['25.70 false', 'NORTH']);
  await phone.dragMap({ y: 300 });
  await phone.sees(isIPhone ? /^25.7\d false$/ : /^25.7\d true$/);
});

it('a bottom sheet can be dragged to its next snap point, and closed', async () => {
  const phone = await startPhone({ page: 'Sheet' });
  await phone.sees('Stop 0');
  await phone.drag('In the sheet', { y: -200 });
  await phone.sees('Stop 1');
  await phone.drag('In the sheet', { y: 600 });
  await phone.sees('Stop -1');
  expect(phone.texts()).not.toContain('In the sheet');
});

it('pictures can be rotated and captured from the screen, and report loading errors', async () => {
  const services = new Services();
  services.isBroken = (address) => address.endsWith('gone.jpg');
  services.files.set('file:///data/cache/sofa.jpg', new File(['A sofa'], 'sofa.jpg', { type: 'image/jpeg' }));
  const phone = await startPhone({ page: 'Pictures', services });
  await phone.sees('Gone');
  await phone.press('TURN');
  await phone.press('SHOOT');
  const [, rotated, screenshot] = [...services.files.values()];
  expect(await rotated?.text()).toBe('A sofa\nrotate 90');
  expect(await screenshot?.text()).toBe('Smile\n');
});

it.each([
  ['en', 200],
  ['ar', -200],
] as const)('tabs change by a tap and by a swipe: %s', async (language, x) => {
  const phone = await startPhone({ page: 'Tabs', language });
  await phone.press('Right');
  await phone.sees('Right page');
  await phone.drag('Right page', { x: -x });
  await phone.sees('Right page');
  await phone.drag('Right page', { x });
  await phone.sees('Left page');
});

it('a video plays to its end, and can be zoomed by a pinch', async () => {
  const phone = await startPhone({ page: 'Film' });
  await phone.press('PLAY');
  await phone.pinch('Far', 2);
  expect(phone.texts()).toEqual(['STOP', 'Near']);
  await phone.pinch('Near', 0.3);
  await phone.advance(30_000);
  expect(phone.texts()).toEqual(['PLAY', 'Far']);
});
