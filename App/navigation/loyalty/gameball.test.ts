import { expect, it, vi } from 'vitest';
import { featureRegistry } from '@/store/featureRegistry';

vi.stubEnv('EXPO_PUBLIC_GAME_BALL_API', 'a key');
const { isSignInUrl, getLoyaltyPageUrl } = await import('./gameball');
const { loyalty } = featureRegistry;

const mockResponse = (body: object, status = 200) =>
  vi.fn(async (_address: string, _request: RequestInit) => Response.json(body, { status }));

it('loads the colour of the programme, and keeps it if the next request fails', async () => {
  const fetchMock = mockResponse({ response: { botMainColor: '#112233' } });
  vi.stubGlobal('fetch', fetchMock);
  await loyalty?.start('a key');
  expect(fetchMock).toHaveBeenCalledWith(expect.stringMatching(/\/BotSettings/), { headers: { APIKey: 'a key' } });
  vi.stubGlobal('fetch', vi.fn().mockRejectedValue(new Error('offline')));
  await loyalty?.start('a key');
  const { searchParams } = new URL(getLoyaltyPageUrl(7));
  expect(Object.fromEntries(searchParams)).toMatchObject({ playerid: '7', main: '112233', apiKey: 'a key' });
});

it('sends the player to the service, but nothing after a sign-out', async () => {
  const fetchMock = mockResponse({});
  vi.stubGlobal('fetch', fetchMock);
  await loyalty?.setPlayer('7', 'Noor');
  await loyalty?.setPlayer('', '');
  const request = {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', APIKey: 'a key' },
    body: JSON.stringify({ customerId: '7', customerAttributes: { displayName: 'Noor' } }),
  };
  expect(fetchMock.mock.calls).toEqual([[expect.stringMatching(/\/customers$/), request]]);
  vi.stubGlobal('fetch', mockResponse({}, 500));
  await expect(loyalty?.setPlayer('7', 'Noor')).rejects.toThrow('500');
});

it.each([
  ['https://m.gameball.app/en/LOGIN', true],
  ['https://m.gameball.app/?next=registered', true],
  ['https://m.gameball.app/?from=login', false],
])('%s is a sign-in page: %s', (address, isSignIn) => {
  expect(isSignInUrl(address)).toBe(isSignIn);
});
