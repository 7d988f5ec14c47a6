import { it } from 'vitest';
import { restartSignedIn } from './account';
import { expectNoFaults, languages, openApp } from './app';

it.each(languages)('an offer can be found and claimed: %o', async (look) => {
  const app = await openApp(look);
  await app.home();
  await restartSignedIn(app, 'subscriber');
  const search = { searchValues: { im_cl_category: 102977 } };
  await app.onBench((bench, params) => bench.open('SearchStack', { screen: 'SearchScreen', params }), search);
  await app.sees('Two burgers, fries and drinks');
  await app.picture('offers');
  // Use the last match, as the home screen below contains the same offer.
  await app.text('Two burgers, fries and drinks').last().click();
  await app.sees('Claim Now');
  await app.picture('offer');
  await app.text('Claim Now').click();
  await app.sees('Choose Branch');
  await app.picture('offer-claim');
  await app.text(/^(Cancel|إلغاء)$/).click();
  await app.onBench((bench) => bench.open('RewardsHistoryScreen'), null);
  await app.sees('Any two curries for the price of one');
  await app.picture('offer-history');
  expectNoFaults(app);
});
