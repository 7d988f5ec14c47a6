import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import { control } from './control';
import { startSignedIn } from './signedIn';

async function openOffers(backend = makeBackend()) {
  const phone = await startSignedIn({ backend, username: 'merchant' });
  await phone.sees('Vehicles');
  await phone.press('My Ads');
  await phone.press('See all Zellora Rewards');
  await phone.sees('My Zellora Rewards');
  const act = async (...steps: string[]) => {
    await phone.press('More options');
    for (const step of steps) await phone.press(step);
  };
  return { phone, act };
}

/** The titles of the merchant's published offers, as the service sends them. */
async function publishedOffers(backend: ReturnType<typeof makeBackend>): Promise<string[]> {
  const body = new URLSearchParams({ username: 'merchant', password: 'demo1234' });
  const { token } = await (await backend.request('/site/api/v4/login', { method: 'POST', body })).json();
  const headers = { Authorization: `Bearer ${token}` };
  const reply = await backend.request('/rewards/dashboard/offers?status=1&perPage=100', { headers });
  return (await reply.json()).offers.map(({ title }: { title: string }) => title);
}

it('a merchant goes through all his offers, also when some leave on the way', async () => {
  const backend = makeBackend();
  const before = await publishedOffers(backend);
  const { phone, act } = await openOffers(backend);
  await act('Delete', 'Remove');
  await phone.sees('Your offer has been deleted.');
  await act('Unpublish');
  await phone.sees('Your offer has been changed.');
  expect(phone.texts()).not.toContain(before[0]);
  // These have moved up from the second page to the first.
  await phone.scrollTo(before[20]!);
  await phone.scrollTo(before[21]!);
  await phone.scrollTo(before.at(-1)!);

  // Whoever has left the list is not led to the packages.
  phone.services.late['check-featured'] = 3000;
  await act('Promote');
  await phone.back();
  await phone.press('Archive');
  await phone.advance(3000);
  await phone.press('See all Zellora Rewards');
  await phone.sees(before[1]!);
  await act('Publish');
  await phone.sees('Your offer has been changed.');
  expect(phone.texts()).not.toContain(before[1]);
  expect(phone.errors).toEqual([]);
});

it('a search finds offers by their titles, and can be tried again', async () => {
  const backend = makeBackend();
  const { phone } = await openOffers(backend);
  const fault = { match: 'GET /rewards/dashboard/offers', status: 503, times: 1 };
  await control(backend).fault(fault);
  await phone.type('Search', 'pizza\n');
  await phone.press('Try again');
  await phone.sees(/^Pizza/);
  expect(phone.texts().filter((text) => /^(Burger|Sushi)/.test(text))).toEqual([]);
  await phone.type('Search', 'unicorn\n');
  await phone.sees('No results found.');
  await phone.press('Clear');
  await phone.scrollTo(/^Burger/);
  expect(phone.errors).toEqual([]);
});

it.each([
  ['Your payment has been received.', false],
  ['Operation performed successfully.', true],
])('a merchant pays for an offer to stand first: %s', async (message, isClosedEarly) => {
  const backend = makeBackend();
  const { phone, act } = await openOffers(backend);
  const ask = async () => {
    await act('Promote', 'Pay to Feature');
    await phone.press('Make Payment', 100);
  };
  // He goes back while the bank is slow, and is given the same page twice.
  phone.services.late['/shared/pay'] = 3000;
  await ask();
  await phone.back();
  await ask();
  await phone.sees('Pay');
  if (isClosedEarly) {
    await control(backend).pay();
    await phone.connect(false);
    await phone.back();
    await phone.back();
    await phone.sees('My Zellora Rewards');
    await phone.connect(true);
  } else await phone.press('Pay');
  await phone.sees(message);
  if (!isClosedEarly) await phone.press('See all Zellora Rewards');
  await phone.press('More options');
  await phone.press('Stop promoting');
  await phone.sees('Your offer has been changed.');
  await phone.press('More options');
  await phone.sees('Promote');
  expect(phone.errors).toEqual([]);
});

it('signing out while offers load is no failure', async () => {
  const phone = await startSignedIn({ username: 'merchant' });
  await phone.sees('Vehicles');
  phone.services.late['dashboard/offers'] = 3000;
  await phone.press('My Ads', 100);
  await phone.press('More');
  await phone.press('Logout');
  await phone.sees('Sign In');
  expect(phone.texts().join()).not.toMatch(/went wrong/);
  expect(phone.errors).toEqual([]);
});
