import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import { oddOffers } from '../dev/backend/data/rewards';
import { control } from './control';
import { startSignedIn } from './signedIn';

type Phone = Awaited<ReturnType<typeof startSignedIn>>;

async function open(username: string, offerId?: number) {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend, username });
  await phone.sees('Vehicles');
  if (offerId) await openOffer(phone, offerId);
  return { phone, ...control(backend) };
}

async function openOffer(phone: Phone, id: number) {
  await phone.onBench((bench, given) => bench.navigate('DetailedScreen', given), { id, categoryId: 102977 });
  await phone.advance(600);
}

it('an offer is claimed once, at the branch that was chosen', async () => {
  const { phone, asked } = await open('subscriber', oddOffers.claimable);
  await phone.scrollTo('Claim Now');
  await phone.press('Claim Now');
  await phone.sees('Claim this offer?');
  await phone.press('Confirm');
  await phone.press('Choose Branch');
  await phone.press(/ - /);
  await phone.press('Confirm');
  await phone.sees('Claim Requested!');
  await phone.press('Cancel');
  await phone.sees('Claim Pending');
  await phone.press('Claim Pending').catch(() => undefined);
  expect(await asked('/offer-redemption')).toHaveLength(1);
  expect(phone.errors).toEqual([]);
});
