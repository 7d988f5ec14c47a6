import { OfferType, RedemptionType, SubscriptionType } from '@rewards/config/RewardsConstants';
import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import { control } from './control';
import type { Phone } from './phone';
import { Services } from './services';
import { startSignedIn } from './signedIn';

type Backend = ReturnType<typeof makeBackend>;

const photos = (...names: string[]) =>
  names.map((name) => new File([new Uint8Array(100)], name, { type: 'image/jpeg' }));

type LoggedRequest = { method: string; path: string; headers: Record<string, string>; body: string };

/** Returns all matching requests that the back end has got. */
async function getRequests(backend: Backend, method: string, path: RegExp) {
  const log: LoggedRequest[] = await (await backend.request('/dev/log')).json();
  return log.filter((entry) => entry.method === method && path.test(entry.path));
}
const getPayloads = async (...request: Parameters<typeof getRequests>) =>
  (await getRequests(...request)).map(({ body }) => JSON.parse(body));

const joinTexts = (phone: Phone) => phone.texts().join(' | ');

/** Opens the form of the first offer in the merchant's list. */
async function editFirstOffer(phone: Phone) {
  await phone.press('My Ads');
  await phone.press('See all Zellora Rewards');
  await phone.press('More options');
  await phone.press('Edit');
  await phone.scrollTo('Title*');
}

/** Starts the app for this user, with functions for the offer form. */
async function openAs(username: string, backend = makeBackend(), services = new Services()) {
  const phone = await startSignedIn({ backend, username, services });
  await phone.sees('Vehicles');
  const choose = async (row: RegExp, ...options: string[]) => {
    await phone.scrollTo(row);
    await phone.press(row);
    for (const option of options) await phone.press(option);
    await phone.press('Done');
  };
  const startOffer = async (category = 'Food & Drink') => {
    await phone.press('Create Ad');
    await phone.scrollTo('Zellora Rewards');
    await phone.press('Zellora Rewards');
    await phone.press(category);
  };
  return { phone, choose, startOffer };
}

/** What the back end gets when the offer that `writeDinnerOffer` describes is changed. */
const editableValues = {
  title: 'Dinner for four',
  description: 'Starters, mains and dessert',
  termsAndConditions: 'Not on holidays',
  startDate: '2026-12-27',
  endDate: '2027-01-15',
  redemptionType: RedemptionType.LIMITED,
  redemptionLimit: 3,
  contactMobile: '55501234',
  contactWhatsapp: '+97455505678',
};
/** What it gets when the offer is created. */
const newOffer = {
  ...editableValues,
  categoryId: 201,
  subCategoryId: 213,
  offerTypeId: OfferType.DISCOUNT,
  isMultiItems: false,
  price: 1225,
  discountPercentage: 34,
  subscriptionTypeId: SubscriptionType.REGULAR,
  branchIds: expect.any(Array),
  images: [1, 2, 3, 4].map((sortOrder) => ({ sortOrder, uri: expect.stringMatching(/^dev\//) })),
};
/** The texts of the offer's preview and of its page. */
const offerPage = [
  ...['Desserts', '34% Discount', 'Dinner for four', '809 QAR', '1,225 QAR'],
  ...['Quiet Tea Room - The Pearl, Quiet Tea Room - Najma', 'Offer Details', 'Redemptions Per User', '3'],
  ...['Offer Expiry Date', 'Jan 15'],
].join(' | ');

/** What the analytics event for a new or changed offer says about it. */
const eventParameters = {
  adId: expect.stringMatching(/^7\d{4}$/),
  fromDraft: false,
  userId: expect.stringMatching(/^1\d{3}$/),
  categoryId: '102977',
  categoryName: 'Zellora Rewards',
  subCategoryId: '201',
  subCategoryName: 'Food & Drink',
};

const getPostingEvents = ({ events }: Services) => events.filter(({ name }) => name === 'ad_created');

/** Fills in the form for the first offer of a merchant. Afterwards, the form's last page is open. */
async function writeDinnerOffer(backend: Backend, services = new Services()) {
  const { phone, choose, startOffer } = await openAs('nomail', backend, services);
  await startOffer();
  await choose(/^Subcategory/, 'Desserts');
  await choose(/^Offer Type/, 'Discount');
  await choose(/^Redemption/, 'Limited');
  await phone.type('Limit Per User*', '٣');
  await phone.type('Original Price*', '1225');
  await phone.scrollTo('Discount Percentage*');
  await phone.type('Discount Percentage*', '34');
  await phone.press(/^Start-End/);
  // From December to January.
  for (const direction of ['Next', 'Next', 'Previous']) await phone.press(`${direction} month`);
  await phone.press(/ 15, /);
  await phone.press('OK');
  await phone.scrollTo('Title*');
  await phone.type('Terms & Conditions', 'Not on holidays');
  // Keyboards add a blank after a suggested word.
  await phone.type('Title*', 'Dinner for four ');
  await phone.type('Description*', 'Starters, mains and dessert');
  await choose(/^Branches\*/, 'Quiet Tea Room - The Pearl', 'Quiet Tea Room - Najma');
  await phone.press('Next');

  const addPictures = async (...names: string[]) => {
    phone.services.picks = photos(...names);
    for (const label of ['Gallery', 'Done', 'Next']) await phone.press(label);
  };
  await addPictures('a.jpg', 'b.jpg', 'c.jpg');
  await phone.sees(/at least 4/i);
  await addPictures('d.jpg');
  await phone.type('Phone Number*', '55501234');
  await phone.type('WhatsApp*', '+97455505678');
  return { phone, choose, addPictures };
}

it('a merchant previews and publishes a first offer', async () => {
  const backend = makeBackend();
  const services = Services.withFirebase();
  const { phone } = await writeDinnerOffer(backend, services);
  await phone.press('Preview Offer');
  await phone.sees('809 QAR');
  expect(joinTexts(phone)).toContain(offerPage);
  expect(phone.pictures()).toHaveLength(1);
  await phone.press('Publish');
  await phone.sees('Offer Published');
  expect(await getPayloads(backend, 'POST', /rewards\/offers$/)).toEqual([newOffer]);
  const uploads = await getRequests(backend, 'PUT', /^\/blob/);
  expect(uploads.map(({ headers }) => headers['content-type'])).toEqual(Array(4).fill('image/jpeg'));
  await phone.press('View Offer');
  await phone.sees('809 QAR');
  expect(joinTexts(phone)).toContain(offerPage);
  expect(phone.pictures()[0]).toMatch(/1-picture_600x375\.webp/);
  expect(getPostingEvents(services)).toMatchObject([
    { ...eventParameters, postedType: 'Create', actionSource: 'Preview' },
  ]);
});

it('a new offer is created exactly once, even if an upload fails and responses get lost', async () => {
  const backend = makeBackend();
  const { phone: firstPhone } = await writeDinnerOffer(backend);
  let phone = firstPhone;
  // Without all of its pictures, the offer isn't created.
  const fault = { match: 'PUT /blob', status: 503, body: { message: 'The store is full.' }, times: 1 };
  await control(backend).fault(fault);
  await phone.press('Publish Offer');
  await phone.sees('The store is full.');
  expect(await getPayloads(backend, 'POST', /rewards\/offers$/)).toEqual([]);

  await phone.press('Preview Offer');
  // First, the back end creates the offer, but its response gets lost. Before the app sends the offer again, it searches
  // for it in the merchant's list, but that response gets lost, too.
  for (const path of ['rewards/offers', 'dashboard/offers']) {
    phone.services.late[path] = 70_000;
    await phone.press('Publish');
    await phone.advance(61_000);
    await phone.sees('No Response From Server.');
    delete phone.services.late[path];
  }
  // After a restart, and without the blank after its title, it is still the same offer. It was the last one of the yearly
  // plan, so the restored form selects the other plan.
  await phone.end();
  const restarted = await openAs('nomail', backend, phone.services);
  await restarted.startOffer();
  phone = restarted.phone;
  await phone.press('OK');
  await phone.scrollTo('Title*');
  await phone.type('Title*', 'Dinner for four');
  await phone.press('Next');
  await phone.press('Next');
  await phone.press('Publish Offer');
  await phone.sees('Offer Published');
  expect(await getPayloads(backend, 'POST', /rewards\/offers$/)).toHaveLength(1);
  // A server that removes the blank after the title would find nothing for a text that has it.
  const searches = await control(backend).asked('/dashboard/offers');
  expect(new Set(searches.map(({ title }) => title))).toEqual(new Set(['Dinner for four']));
  // Of the four pictures, only the one that failed was uploaded again.
  expect(await getRequests(backend, 'PUT', /^\/blob/)).toHaveLength(5);
});

// Only an iPhone would let the last ones of ten uploads wait for too long.
it('all pictures of an offer are uploaded on a slow connection', async () => {
  const backend = makeBackend();
  const { phone, addPictures } = await writeDinnerOffer(backend);
  await phone.press('Step 2 of 3');
  await addPictures('e.jpg', 'f.jpg', 'g.jpg', 'h.jpg', 'i.jpg', 'j.jpg');
  phone.services.late['/blob'] = 35_000;
  await phone.press('Publish Offer');
  await phone.advance(110_000);
  await phone.sees('Offer Published');
  expect(await getRequests(backend, 'PUT', /^\/blob/)).toHaveLength(10);
});

it('the form of a published offer shows its values, and changes its branches', async () => {
  const backend = makeBackend();
  const services = Services.withFirebase();
  const { phone, choose } = await writeDinnerOffer(backend, services);
  for (const label of ['Publish Offer', 'View Offer', 'Edit Ad']) await phone.press(label);
  await phone.sees('General Details');
  expect(joinTexts(phone)).toContain(
    'Category | Food & Drink | Subcategory | Desserts | Offer Type | Discount | Redemption* | Limited | 3 | Limit Per User*',
  );
  await phone.scrollTo('Discount Percentage');
  expect(joinTexts(phone)).toContain('1,225 | Original Price | QAR | 34 | Discount Percentage');
  await choose(/^Branches\*/, 'Quiet Tea Room - Najma', 'Quiet Tea Room - West Bay');
  await phone.press('Next');
  await phone.press('Next');
  services.late['rewards/offers'] = 1000;
  await phone.press('Update Offer');
  expect(phone.spoken()).toContain('Loading');
  await phone.press('View Offer');
  expect(await getPayloads(backend, 'PUT', /rewards\/offers\/\d+$/)).toMatchObject([editableValues]);
  await phone.sees('Quiet Tea Room - The Pearl, Quiet Tea Room - West Bay');
  expect(getPostingEvents(services)).toMatchObject([
    { ...eventParameters, postedType: 'Create', actionSource: 'Form' },
    { ...eventParameters, postedType: 'Update', actionSource: 'Form' },
  ]);
});

it('a merchant who pays for each offer can only sell vouchers and bundles', async () => {
  const backend = makeBackend();
  // The list of branches loads when the merchant opens it, and the list of offer types only at the second attempt.
  const failures = { 'merchant-branches': 1, filters: 2 };
  for (const [path, times] of Object.entries(failures))
    await control(backend).fault({ match: `GET /rewards/${path}`, status: 503, times });
  const { phone, choose, startOffer } = await openAs('alacarte', backend);
  await startOffer();
  // The yearly plan has ended, so the offer still belongs to the other one.
  await phone.press('Clear All');
  await choose(/^Category/, 'Leisure');
  await choose(/^Subcategory/, 'Family Fun');
  await phone.press('Offer Type*');
  await phone.sees('Something went wrong!');
  await phone.press('Offer Type*');
  await phone.press('Voucher');
  expect(phone.texts()).not.toContain('Discount');
  await phone.press('Done');
  await choose(/^Redemption/, 'Unlimited');
  await phone.type('Voucher Value*', '1500');
  await phone.press(/^Start-End/);
  await phone.press(/ 30, /);
  await phone.press('OK');
  await phone.scrollTo('Title*');
  await phone.type('Title*', 'Ten rides');
  await phone.type('Description*', 'Any day');
  await choose(/^Branches\*/, 'Pop-up Grill - Najma');
  await phone.press('Next');
  // An offer has up to ten pictures. If the user picks more, none of them is added.
  phone.services.picks = photos(...'abcdefghijk');
  await phone.press('Gallery');
  await phone.sees("You can't pick more than 10 images");
  phone.services.picks.pop();
  await phone.press('Gallery');
  await phone.sees('10 Selected');
  await phone.press('Done');
  await phone.press('Next');
  expect(joinTexts(phone)).toContain(
    'Alacarte Demo | User Name | +97405550213 | Phone Number* | +97405550197 | WhatsApp* | alacarte@example.com | Email',
  );
  await phone.press('Clear All');
  expect(joinTexts(phone)).not.toContain('+974');
  await phone.type('Phone Number*', '55501234');
  await phone.type('WhatsApp*', '55505678');
  await phone.press('Preview Offer');
  await phone.sees('Ten rides');
  const offerTexts =
    'Family Fun | Voucher | Ten rides | 1,500 QAR | Pop-up Grill - Najma | Offer Details | Redemptions Per User | Unlimited';
  expect(joinTexts(phone)).toContain(offerTexts);
  await phone.press('Publish');
  await phone.press('View Offer');
  const [offer] = await getPayloads(backend, 'POST', /rewards\/offers$/);
  expect(offer).toEqual({
    title: 'Ten rides',
    description: 'Any day',
    startDate: '2026-12-27',
    endDate: '2026-12-30',
    redemptionType: RedemptionType.UNLIMITED,
    contactMobile: '55501234',
    contactWhatsapp: '55505678',
    categoryId: 203,
    subCategoryId: 232,
    offerTypeId: OfferType.VOUCHER,
    isMultiItems: false,
    voucherPrice: 1500,
    subscriptionTypeId: SubscriptionType.DORAR,
    branchIds: [expect.any(Number)],
    images: expect.any(Array),
  });
  await phone.sees('Ten rides');
  expect(joinTexts(phone)).toContain(offerTexts);
});

it('editing an offer sends its new pictures and the removed ones', async () => {
  const backend = makeBackend();
  // The merchant's plan has ended, but existing offers can still be edited.
  const subscription = [{ id: 1, subscriptionTypeId: SubscriptionType.REGULAR, endDate: '2020-01-01' }];
  const fault = { match: 'GET /rewards/offers/pre-create', status: 200, body: { subscription } };
  await control(backend).fault(fault);
  const { phone } = await openAs('merchant', backend);
  await editFirstOffer(phone);
  await phone.type('Title*', 'Fresh croissants');
  await phone.press('Next');

  await phone.press(/^Remove/);
  phone.services.picks = photos('new.jpg');
  await phone.press('Gallery');
  await phone.press('Done');
  await phone.press('Next');
  await phone.press('Preview Offer');
  await phone.sees('Fresh croissants');
  expect(phone.pictures()[0]).toMatch(/^http.*600x375/);
  await phone.press('Update');
  await phone.sees('Offer Updated');
  expect(await control(backend).asked('/generateSignedURL')).toMatchObject([{ fileType: '1' }]);
  const [changes] = await getPayloads(backend, 'PUT', /rewards\/offers\/\d+$/);
  const [firstId, ...remainingIds] = changes.imageOrders.map(({ id }: { id?: number }) => id);
  expect(changes).toMatchObject({
    title: 'Fresh croissants',
    addImages: [{ sortOrder: 4, uri: expect.stringMatching(/^dev\/7\d{4}\//) }],
    // The first picture was removed. The ids of an offer's pictures are consecutive.
    removeImages: [firstId - 1],
    branchIds: [],
    removeBranchIds: [],
    startDate: expect.stringMatching(/^2/),
    endDate: expect.stringMatching(/^2/),
  });
  const newPictureId = undefined;
  expect(remainingIds).toEqual([firstId + 1, firstId + 2, newPictureId]);
  await phone.press('Close');
  await editFirstOffer(phone);
  await phone.sees('Fresh croissants');
  // The draft of the first edit was deleted, so no dialog says that it was restored.
  expect(phone.texts()).not.toContain('OK');
});

it('the form closes if an offer cannot be loaded, and "Clear All" keeps what belongs to a published offer', async () => {
  const backend = makeBackend();
  const { phone } = await openAs('merchant', backend);
  await phone.press('My Ads');
  await phone.press('See all Zellora Rewards');
  const fault = { match: 'GET /rewards/offers/7', status: 503, body: { message: 'Not now.' }, times: 1 };
  await control(backend).fault(fault);
  await phone.press('More options');
  await phone.press('Edit');
  await phone.sees('Not now.');
  await phone.sees('My Zellora Rewards');
  await phone.press('More options');
  await phone.press('Edit');
  await phone.press('Clear All');
  expect(joinTexts(phone)).toMatch(/Food & Drink .* Restaurants .* Voucher .* Title\* \| 0 \/ 40/);
  await phone.scrollTo(/^Show the claim in the app/);
});

it('"Clear All" empties the page of a new offer, and leaving it needs a confirmation', async () => {
  const { phone, startOffer } = await openAs('merchant');
  await startOffer();
  await phone.type('Title*', 'Dinner');
  await phone.press('Clear All');
  expect(phone.texts()).not.toContain('Dinner');
  expect(phone.texts()).not.toContain('Food & Drink');
  await phone.back();
  await phone.press('No');
  await phone.type('Title*', 'Lunch');
  await phone.back();
  await phone.press('Yes');
  await phone.sees('Food & Drink');
  expect(phone.texts()).not.toContain('Create Offer');
  await phone.press('Food & Drink');
  await phone.sees('Create Offer');
  expect(joinTexts(phone)).not.toMatch(/Lunch|OK/);
});

it('an unfinished à la carte offer continues with the yearly plan if that is the only plan left', async () => {
  const backend = makeBackend();
  const firstStart = await openAs('twoplans', backend);
  await firstStart.startOffer();
  await firstStart.phone.press('Clear All');
  await firstStart.choose(/^Offer Type/, 'Discount');
  await firstStart.phone.press('À La Carte Offer');
  await firstStart.phone.press('Offer Type*');
  await firstStart.phone.sees('Voucher');
  expect(firstStart.phone.texts()).not.toContain('Discount');
  await firstStart.phone.end();
  const yearlyPlan = { id: 1, subscriptionTypeId: SubscriptionType.REGULAR, endDate: '2099-01-01' };
  const subscription = [{ ...yearlyPlan, subscriptionOfferBudget: 1 }];
  const body = { subscription, user: { agency: { agencyId: 33 } } };
  await control(backend).fault({ match: 'GET /rewards/offers/pre-create', status: 200, body });
  const { choose, startOffer } = await openAs('twoplans', backend, firstStart.phone.services);
  await startOffer();
  await choose(/^Offer Type/, 'Discount');
});

it('when the session has ended, the offer form closes without a question and is restored after signing in', async () => {
  const backend = makeBackend();
  let { phone } = await openAs('merchant', backend);
  await editFirstOffer(phone);
  await phone.type('Title*', 'Fresh croissants');
  await phone.press('Next');
  await phone.press('Next');
  await backend.request('/dev/accounts/merchant', { method: 'POST', body: '{"signOut":true}' });
  await phone.press('Update Offer');
  await phone.sees('Vehicles');
  expect(phone.texts()).not.toContain('Yes');
  phone = await startSignedIn({ username: 'merchant', backend, services: phone.services });
  await phone.sees('Vehicles');
  await editFirstOffer(phone);
  await phone.press('OK');
  await phone.sees('Fresh croissants');
});

it.each([
  ['spent', 'OK', /maximum limit of offers/, /^$/],
  ['ended', 'Renew', /subscription has expired/, /merchant-subscription$/],
  ['incomplete', 'Update Profile', /complete your business profile/, /business-profile$/],
  ['demo', 'Visit Website', /merchant plan/, /merchant-subscription$/],
  ['undecided', 'Visit Website', /choose a plan/, /merchant-subscription$/],
])('the app explains why the account "%s" cannot create an offer', async (username, button, reason, webPage) => {
  const { phone, startOffer } = await openAs(username);
  await startOffer();
  await phone.sees(reason);
  await phone.press(button);
  expect(phone.services.opened.join()).toMatch(webPage);
  expect(phone.texts()).toContain('Food & Drink');
});
