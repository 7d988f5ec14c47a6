import { expect, it, vi } from 'vitest';
import { shell } from '@/store/shell';

vi.stubEnv('EXPO_PUBLIC_GAME_BALL_API', 'a key');
const { asksToSignIn, profilePage } = await import('./gameball');
const { loyalty } = shell;

const answer = (body: object, status = 200) => vi.fn(async () => Response.json(body, { status }));

it('shows the player in the colour of the programme, and does without', async () => {
  vi.stubGlobal('fetch', answer({ response: { botMainColor: '#112233' } }));
  await loyalty?.start('a key');
  vi.stubGlobal('fetch', vi.fn().mockRejectedValue(new Error('offline')));
  await loyalty?.start('a key');
  const { searchParams } = new URL(profilePage(7));
  expect(Object.fromEntries(searchParams)).toMatchObject({ playerid: '7', main: '112233', apiKey: 'a key' });
});

it('names the player to the service, and nobody after a sign-out', async () => {
  const send = answer({});
  vi.stubGlobal('fetch', send);
  await loyalty?.setPlayer('7', 'Noor');
  await loyalty?.setPlayer('', '');
  expect(send).toHaveBeenCalledTimes(1);
  vi.stubGlobal('fetch', answer({}, 500));
  await expect(loyalty?.setPlayer('7', 'Noor')).rejects.toThrow('500');
});

it.each([
  ['https://m.gameball.app/en/LOGIN', true],
  ['https://m.gameball.app/?next=registered', true],
  ['https://m.gameball.app/?from=login', false],
])('%s asks to sign in: %s', (address, asks) => {
  expect(asksToSignIn(address)).toBe(asks);
});
