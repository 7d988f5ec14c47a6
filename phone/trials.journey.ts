import { expect, it } from 'vitest';
import { isIPhone } from './bundle';
import { startPhone } from './phone';
import { Services } from './services';

it('a long list draws what is near, stays there when rows come first, and is at its end when it gets shorter', async () => {
  const phone = await startPhone({ page: 'List' });
  await phone.scrollTo('Row 150');
  const seen = phone.texts();
  expect(seen).toContain('Row 150');
  expect(seen).not.toContain('Row 160');
  await phone.press('EARLIER');
  expect(phone.texts()).toEqual(seen);
  await phone.press('FEWER');
  expect(phone.texts()).toContain('Row 99');
  await phone.scrollTo('Row -10');
  expect(phone.errors).toEqual([]);
});

it('a web view shows pages, asks before it goes on, and hands over their messages', async () => {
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
  expect(phone.errors).toEqual([]);
});

it('a file is sent as it is, and an answer of any kind comes back', async () => {
  const bytes = Uint8Array.from({ length: 256 }, (_, byte) => byte);
  const arrived: unknown[] = [];
  const backend = {
    async fetch(request: Request) {
      const body = new Uint8Array(await request.arrayBuffer());
      arrived.push({ method: request.method, type: request.headers.get('content-type'), body });
      return new Response('Too late', { status: 403 });
    },
  };
  const phone = await startPhone({ page: 'List', backend });
  phone.services.files.set('file:///data/cache/tour.mp4', new File([bytes], 'tour.mp4', { type: 'video/mp4' }));
  const send = (name: string) =>
    phone.onBench(({ sendFile }, uri) => sendFile(uri, 'https://storage.test/signed'), `file:///data/cache/${name}`);
  expect(await send('tour.mp4')).toMatchObject({ status: 403, body: 'Too late' });
  expect(arrived).toEqual([{ method: 'PUT', type: 'video/mp4', body: bytes }]);
  await expect(send('gone.mp4')).rejects.toThrow('does not exist');
});

it('a map tells where it is, and who moved it', async () => {
  const phone = await startPhone({ page: 'Places' });
  await phone.sees('25.28 false');
  await phone.press('Souq');
  await phone.sees('A place to buy');
  await phone.press('NORTH');
  expect(phone.texts()).toEqual(['25.70 false', 'NORTH']);
  await phone.dragMap({ y: 300 });
  await phone.sees(isIPhone ? /^25.7\d false$/ : /^25.7\d true$/);
  expect(phone.errors).toEqual([]);
});

it('a sheet follows the finger to its next stop, and out of sight', async () => {
  const phone = await startPhone({ page: 'Sheet' });
  await phone.sees('Stop 0');
  await phone.drag('In the sheet', { y: -200 });
  await phone.sees('Stop 1');
  await phone.drag('In the sheet', { y: 600 });
  await phone.sees('Stop -1');
  expect(phone.texts()).not.toContain('In the sheet');
  expect(phone.errors).toEqual([]);
});

it('pictures are turned, taken of the screen, and missed', async () => {
  const services = new Services();
  services.isBroken = (address) => address.endsWith('gone.jpg');
  services.files.set('file:///data/cache/sofa.jpg', new File(['A sofa'], 'sofa.jpg', { type: 'image/jpeg' }));
  const phone = await startPhone({ page: 'Pictures', services });
  await phone.sees('Gone');
  await phone.press('TURN');
  await phone.press('SHOOT');
  const [, turned, shot] = [...services.files.values()];
  expect(await turned?.text()).toBe('A sofa\nrotate 90');
  expect(await shot?.text()).toBe('Smile\n');
  expect(phone.errors).toEqual([]);
});

it.each([
  ['en', 200],
  ['ar', -200],
] as const)('tabs turn their pages by a touch and by a finger that wipes: %s', async (language, x) => {
  const phone = await startPhone({ page: 'Tabs', language });
  await phone.press('Right');
  await phone.sees('Right page');
  await phone.drag('Right page', { x: -x });
  await phone.sees('Right page');
  await phone.drag('Right page', { x });
  await phone.sees('Left page');
  expect(phone.errors).toEqual([]);
});

it('a video plays to its end, and grows between two fingers', async () => {
  const phone = await startPhone({ page: 'Film' });
  await phone.press('PLAY');
  await phone.pinch('Far', 2);
  expect(phone.texts()).toEqual(['STOP', 'Near']);
  await phone.pinch('Near', 0.3);
  await phone.advance(30_000);
  expect(phone.texts()).toEqual(['PLAY', 'Far']);
  expect(phone.errors).toEqual([]);
});
