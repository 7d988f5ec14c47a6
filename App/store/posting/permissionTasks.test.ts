import { beforeEach, expect, test, vi } from 'vitest';
import { type Answer, signInBefore, startApp } from '../harness';
import { ClassifiedCreateActions as check, PropertiesAgentActions } from './slice';

const SITE = 'POST site/api/v4/access';
const PROPERTY = 'POST properties-api/properties/precreate?userId=5&propType=2';
const COUNTS = {
  body: [{ id: 100561, name: 'Properties', subCategories: [{ id: 7640, name: 'Rent', purposeId: 1 }] }],
};
const subscription = { companyUserId: 9, subscriptionTypeId: 1 };
const agents = [{ user_id: 5, name: 'Amal' }];
const agency = { status_code: 0, userType: 4, subscription, agent: { userId: 5 } };
const options: Record<string, Answer> = {
  'GET properties-api/filters?category_id=7640&purpose_id=1&property_type_id=2': { body: { bedroom: [] } },
  'GET properties-api/filters/locations?international=false&include_zone=true': { body: [] },
  'GET properties-api/agents/active-list?companyUserId=9&subscriptionTypeId=1': { body: agents, after: 50 },
};

beforeEach(async () => {
  vi.restoreAllMocks();
  await signInBefore('token', Date.now(), { uid: 1, name: 'Amal', zelnext_user_id: 5 });
});

async function start(answers: Record<string, Answer>) {
  const app = await startApp({ 'GET shared/category-count': COUNTS, ...answers });
  await vi.advanceTimersByTimeAsync(10);
  return app;
}

const refused = { fetching: false, status: false, properties: null };

test.each<[what: string, path: [number, number[]], answers: Record<string, Answer>, slice: object]>([
  [
    'a car asks the vehicles back end',
    [100556, [11234]],
    { 'POST vehicles-api/vehicles/ads/can-create': { body: { status: true } } },
    { fetching: false, status: true },
  ],
  [
    'a job asks for its role',
    [900000001, [115636]],
    { [`${SITE}/job/create`]: { body: { status: 'OK', subscription_status: true } } },
    { fetching: false, status: true, subscription: true },
  ],
  [
    'an unverified user is told so',
    [100566, [103161]],
    { [`${SITE}/classified/create`]: { status: 403, body: { message: 'Verify first', verification_status: false } } },
    { ...refused, error: 'Verify first', verification: false },
  ],
  [
    'a no may come as a number, with its reason',
    [100566, [103161]],
    { [`${SITE}/classified/create`]: { body: { status: 0, message: 'Your plan is full' } } },
    { ...refused, error: 'Your plan is full' },
  ],
  [
    'an answer that does not say yes is a no',
    [100566, [103161]],
    { [`${SITE}/classified/create`]: { body: {} } },
    { ...refused, error: 'Something went wrong!', verification: undefined },
  ],
  [
    'who may only edit properties is refused a new one',
    [100561, [7640, 2]],
    { [PROPERTY]: { body: { status_code: 3, message: 'Your plan is full' } } },
    { ...refused, error: 'Your plan is full', verification: true },
  ],
  [
    'a property waits for the options of its form',
    [100561, [7640, 2]],
    { [PROPERTY]: { body: agency } },
    { ...refused, error: 'Something went wrong!' },
  ],
  [
    'a property company gets its agents',
    [100561, [7640, 2]],
    { ...options, [PROPERTY]: { body: agency } },
    { fetching: false, status: true, properties: agency },
  ],
])('%s', async (_, [category, path], answers, slice) => {
  const { store } = await start(answers);
  store.dispatch({ type: 'GET_CATEGORIES' });
  await vi.advanceTimersByTimeAsync(10);
  store.dispatch(check.checkStatusRequest(category, path));
  expect(store.getState().classifiedCreate.fetching).toBe(true);
  await vi.advanceTimersByTimeAsync(100);
  expect(store.getState().classifiedCreate).toMatchObject(slice);
});

test('a check that is called off leaves the open form its options', async () => {
  const { store } = await start({ ...options, [PROPERTY]: { body: agency } });
  store.dispatch({ type: 'GET_CATEGORIES' });
  await vi.advanceTimersByTimeAsync(10);
  store.dispatch(check.checkStatusRequest(100561, [7640, 2]));
  await vi.advanceTimersByTimeAsync(20);
  store.dispatch(check.resetCheckStatus());
  await vi.advanceTimersByTimeAsync(100);
  expect(store.getState()).toMatchObject({
    classifiedCreate: { fetching: false, status: null, properties: null },
    optionsList: { propertiesFilters: undefined },
  });
});

test("an agent's new numbers are those of the form as soon as they are taken", async () => {
  const { store } = await start({
    'PATCH properties-api/agents/update-profile?userId=5': { body: { contactMobile_1: '1', contactWhatsapp_1: '2' } },
  });
  store.dispatch(check.checkPropertiesStatusSuccess(0, 3, undefined, { userId: 5, agentName: 'Amal' }));
  store.dispatch(
    PropertiesAgentActions.updateAgentContactRequest({ userId: 5, contactMobile_1: '1', contactWhatsapp_1: '2' }),
  );
  expect(store.getState().propertiesAgent.fetching).toBe(true);
  await vi.advanceTimersByTimeAsync(10);
  const agent = { userId: 5, agentName: 'Amal', contactMobile: '1', contactWhatsapp: '2' };
  expect(store.getState()).toMatchObject({
    classifiedCreate: { properties: { agent } },
    propertiesAgent: { fetching: false },
  });
});
