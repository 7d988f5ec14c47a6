import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import { control, sentTo } from './control';
import { Services } from './services';
import { startSignedIn } from './signedIn';
import { addPhotos, choose, fill, writeFlat, writeSofa } from './writeAd';

type Backend = ReturnType<typeof makeBackend>;

/**
 * Controls the local back end: `faults` makes requests fail, and `next-ads` sets the states that it gives to the next
 * ads, such as '0' for a draft.
 */
const controlBackend = (backend: Backend, path: string, body: object) =>
  backend.request(`/dev/${path}`, { method: 'POST', body: JSON.stringify(body) });

/** Fills in the form for a sofa, so that only "Publish Ad" is left to press. The phone records analytics events. */
async function startSofa(backend = makeBackend()) {
  const services = Services.withFirebase();
  const phone = await startSignedIn({ backend, services });
  await writeSofa(phone);
  return phone;
}

it('posting an ad can be repeated after a failed upload or a timeout, and creates a single ad', async () => {
  const backend = makeBackend();
  const phone = await startSofa(backend);
  await phone.press('Preview Ad');
  await phone.sees('Hardly used');
  expect(phone.texts()).toEqual(expect.arrayContaining(['Green sofa', '1,200 QAR', 'West Bay, Doha', 'Living Room']));
  const fault = { match: 'POST /site/api/v4/upload-ad-image', status: 500, body: { message: 'No room' }, times: 1 };
  await controlBackend(backend, 'faults', fault);
  await phone.press('Publish');
  await phone.sees('No room');
  phone.services.late['upload-ad-image'] = 70_000;
  await phone.press('Publish');
  await phone.advance(61_000);
  await phone.sees('No Response From Server.');
  delete phone.services.late['upload-ad-image'];
  phone.connect(false);
  await phone.press('Publish');
  await phone.sees('Network Error. No internet connection.');
  phone.connect(true);
  // The back end creates the ad, but the response times out.
  phone.services.late['create-ad'] = 70_000;
  await phone.press('Publish');
  await phone.advance(61_000);
  await phone.sees('No Response From Server.');
  await phone.press('Publish');
  await phone.sees('Congratulations! Your ad has been created. Do you want to promote this ad?');
  expect(await control(backend).asked('/create-ad')).toHaveLength(1);
  await phone.press('Yes');
  await phone.press(/week/i);
  await phone.press('Make Payment');
  await phone.press('Pay');
  await phone.sees('Your payment has been received.');
  await phone.sees('See all Properties');
  await phone.scrollTo('Green sofa');
  expect(phone.texts()).toContain('Promoted');
  const adDetails = {
    actionSource: 'Preview',
    userId: '1001',
    adId: expect.stringMatching(/^\d+$/),
    categoryId: '100566',
    categoryName: 'Items',
    subCategoryId: '103161',
    subCategoryName: 'Living Room',
  };
  expect(phone.services.events.filter(({ name }) => name.endsWith('_to_promote'))).toMatchObject([
    { name: 'prompted_to_promote', postedType: 'Create', ...adDetails },
    { name: 'paid_to_promote', success: true, ...adDetails },
  ]);
});

const PAYMENT_MESSAGE = 'Your ad has been created as draft. In order to publish it, please choose a package.';
const APPROVAL_MESSAGE = 'Your ad is now pending approval. Approval may take up to 24 hours';

it.each([
  ['0', PAYMENT_MESSAGE, 'Select a Package', { name: 'prompted_to_publish' }],
  ['5', APPROVAL_MESSAGE, 'See all Properties', { name: 'ad_created', fromDraft: 'false' }],
])('the next screen depends on the state of the new ad: %s', async (state, message, expectedText, event) => {
  const backend = makeBackend();
  await controlBackend(backend, 'next-ads', { states: [state] });
  const phone = await startSofa(backend);
  await phone.press('Publish Ad');
  await phone.sees(message);
  expect(phone.services.events).toContainEqual(expect.objectContaining({ ...event, postedType: 'Create' }));
  await phone.sees(expectedText);
  if (state === '0') {
    await phone.press('Close');
    await phone.sees('See all Cars');
    await phone.scrollTo('Green sofa');
    expect(phone.checked()).toContain('Draft');
  }
});

it('an ad with many pictures can be posted on a slow connection', async () => {
  const backend = makeBackend();
  const phone = await startSofa(backend);
  await phone.press('Step 2 of 3');
  await addPhotos(phone, 9);
  phone.services.late['upload-ad-image'] = 35_000;
  await phone.press('Publish Ad');
  await phone.advance(110_000);
  await phone.sees(/Congratulations/);
  const sentAd = await sentTo(backend, '/create-ad');
  expect(Object.keys(sentAd).filter((field) => field.endsWith('[fid]'))).toHaveLength(12);
});

it('an ad whose payment failed stays a draft until it is paid', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend });
  await phone.sees('Vehicles');
  await phone.press('My Ads');
  await phone.press('Draft');
  await phone.sees('See all Cars');
  await phone.press('Home');
  await writeSofa(phone);
  await controlBackend(backend, 'next-ads', { states: ['0'] });
  await phone.press('Publish Ad');
  const pay = async (paymentButton: string) => {
    await phone.press(/day/i);
    await phone.press('Make Payment');
    await phone.press(paymentButton);
    await phone.sees('See all Properties');
    await phone.press('Draft');
    await phone.sees('See all Cars');
    await phone.scrollTo('See all Others');
    return phone.texts();
  };
  expect(await pay('Let it fail')).toContain('Green sofa');
  await phone.press('See all Others');
  await phone.sees('My Others');
  await phone.press('More options');
  await phone.press('Publish');
  expect(await pay('Pay')).not.toContain('Green sofa');
});

it('a saved draft can be edited and published', async () => {
  const backend = makeBackend();
  const phone = await startSofa(backend);
  await phone.press('Save Draft');
  await phone.sees('Your draft is saved!');
  await phone.sees('See all Cars');
  await phone.scrollTo('See all Others');
  await phone.press('See all Others');
  await phone.sees('Green sofa');
  await phone.press('More options');
  await phone.press('Edit');
  await phone.sees('Hardly used');
  await phone.type('Green sofa', 'Blue sofa');
  await phone.press('Next');
  await phone.press('Next');
  await phone.press('Publish Ad');
  await phone.press('No');
  await phone.sees('See all Properties');
  await phone.scrollTo('Blue sofa');
  await phone.press('Blue sofa');
  await phone.sees(/^Just now$|seconds? ago$|minutes? ago$/);
  const [draft, published] = await control(backend).sent(/create-ad$/);
  expect(draft).toMatchObject({ title: 'Green sofa', is_draft: '1' });
  expect(published).toMatchObject({ title: 'Blue sofa', from_draft: '1', draft_nid: expect.stringMatching(/^\d+$/) });
  const { events } = phone.services;
  expect(events).toContainEqual(expect.objectContaining({ name: 'ad_draft', draftId: expect.stringMatching(/^\d+$/) }));
  expect(events).toContainEqual(expect.objectContaining({ name: 'prompted_to_promote', postedType: 'Create' }));
  await phone.back();
  await phone.press('Draft');
  await phone.sees('See all Cars');
  await phone.scrollTo('See all Others');
  expect(phone.texts()).not.toContain('Green sofa');
});

it('an agent can refresh a new property right after posting it', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ username: 'agent', backend });
  const rejectedType = { match: 'POST /properties-api/properties/precreate', body: { status_code: 1 }, times: 1 };
  /** Selects another type, which the back end rejects: the form must stay as it is. */
  const selectRejectedType = async () => {
    await control(backend).fault(rejectedType);
    await choose(phone, { 'Type 2*': 'Villa' });
    await phone.press('OK');
    await phone.back();
  };
  await writeFlat(phone, selectRejectedType);
  await fill(phone, { 'WhatsApp*': '+97455501234' });
  await phone.connect(false);
  await phone.press('Update Contact');
  // Close the message, as it covers the iPhone's back button.
  await phone.press('Network Error. No internet connection.');
  await phone.connect(true);
  phone.services.late['update-profile'] = 10_000;
  await phone.press('Update Contact', 100);
  await phone.back();
  await phone.press('Step 1 of 4');
  await selectRejectedType();
  await phone.press('Step 4 of 4');
  await phone.press('Preview Ad');
  await phone.sees('7,500 QAR/Month');
  expect(phone.texts()).toEqual(expect.arrayContaining(['West Bay (Doha)', 'Property Bedroom', 'Studio']));
  await phone.back();
  await phone.press('Publish Ad');
  await phone.sees('Congratulations! Your ad has been created. Do you want to refresh this ad?');
  await phone.press('Refresh');
  await phone.sees('Your ad has been refreshed.');
  await phone.sees('Bright flat');
  const { asked, sent } = control(backend);
  expect(await sent(/agents\/update-profile$/)).toMatchObject([
    { contactMobile_1: '+97405550204', contactWhatsapp_1: '+97455501234' },
  ]);
  expect(await asked('/properties/refresh')).toMatchObject([
    { userId: '5105', subscriptionTypeId: '1', userSubscriptionId: '77' },
  ]);
});
