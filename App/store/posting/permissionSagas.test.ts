import { beforeEach, expect, test, vi } from 'vitest';
import { type MockResponse, startTestApp, storeSession } from '../testHarness';
import { ClassifiedCreateActions as check, PropertiesAgentActions } from './slice';

const SITE = 'POST site/api/v4/access';
const PROPERTY = 'POST properties-api/properties/precreate?userId=5&propType=2';
const CATEGORIES_RESPONSE = {
  body: [{ id: 100561, name: 'Properties', subCategories: [{ id: 7640, name: 'Rent', purposeId: 1 }] }],
};
const subscription = { companyUserId: 9, subscriptionTypeId: 1 };
const agents = [{ user_id: 5, name: 'Amal' }];
const permission = { status_code: 0, userType: 4, subscription, agent: { userId: 5 } };
const optionResponses: Record<string, MockResponse> = {
  'GET properties-api/filters?category_id=7640&purpose_id=1&property_type_id=2': { body: { bedroom: [] } },
  'GET properties-api/filters/locations?international=false&include_zone=true': { body: [] },
  'GET properties-api/agents/active-list?companyUserId=9&subscriptionTypeId=1': { body: agents, delay: 50 },
};

beforeEach(async () => {
  vi.restoreAllMocks();
  await storeSession('token', Date.now(), { uid: 1, name: 'Amal', zelnext_user_id: 5 });
});

async function startWithCategories(responses: Record<string, MockResponse>) {
  const app = await startTestApp({ 'GET shared/category-count': CATEGORIES_RESPONSE, ...responses });
  await vi.advanceTimersByTimeAsync(10);
  return app;
}

const rejectedState = { fetching: false, status: false, properties: null };

test.each<[what: string, path: [number, number[]], answers: Record<string, MockResponse>, slice: object]>([
  [
    'checks the permission for a car with the vehicles back end',
    [100556, [11234]],
    { 'POST vehicles-api/vehicles/ads/can-create': { body: { status: true } } },
    { fetching: false, status: true },
  ],
  [
    'checks the permission for a job role',
    [900000001, [115636]],
    { [`${SITE}/job/create`]: { body: { status: 'OK', subscription_status: true } } },
    { fetching: false, status: true, subscription: true },
  ],
  [
    "reports that the user isn't verified",
    [100566, [103161]],
    { [`${SITE}/classified/create`]: { status: 403, body: { message: 'Verify first', verification_status: false } } },
    { ...rejectedState, error: 'Verify first', verification: false },
  ],
  [
    'treats status 0 as a rejection and shows its message',
    [100566, [103161]],
    { [`${SITE}/classified/create`]: { body: { status: 0, message: 'Your plan is full' } } },
    { ...rejectedState, error: 'Your plan is full' },
  ],
  [
    'treats a response without a status as a rejection',
    [100566, [103161]],
    { [`${SITE}/classified/create`]: { body: {} } },
    { ...rejectedState, error: 'Something went wrong!', verification: undefined },
  ],
  [
    'rejects a new property if the user may only edit existing ones',
    [100561, [7640, 2]],
    { [PROPERTY]: { body: { status_code: 3, message: 'Your plan is full' } } },
    { ...rejectedState, error: 'Your plan is full', verification: true },
  ],
  [
    'rejects a property if the options of its form fail to load',
    [100561, [7640, 2]],
    { [PROPERTY]: { body: permission } },
    { ...rejectedState, error: 'Something went wrong!' },
  ],
  [
    'loads the agents of a property company',
    [100561, [7640, 2]],
    { ...optionResponses, [PROPERTY]: { body: permission } },
    { fetching: false, status: true, properties: permission },
  ],
])('%s', async (_, [category, path], responses, expectedState) => {
  const { store } = await startWithCategories(responses);
  store.dispatch({ type: 'GET_CATEGORIES' });
  await vi.advanceTimersByTimeAsync(10);
  store.dispatch(check.checkStatusRequest(category, path));
  expect(store.getState().classifiedCreate.fetching).toBe(true);
  await vi.advanceTimersByTimeAsync(100);
  expect(store.getState().classifiedCreate).toMatchObject(expectedState);
});

test("a cancelled check doesn't change the options of the open form", async () => {
  const { store } = await startWithCategories({ ...optionResponses, [PROPERTY]: { body: permission } });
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

test('shows the new phone numbers of an agent in the form once they are saved', async () => {
  const { store } = await startWithCategories({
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

test("updates the phone numbers of a company's agent, even if a later check has removed the permission", async () => {
  const { store } = await startWithCategories({
    ...optionResponses,
    'PATCH properties-api/agents/update-profile?userId=5': { body: {} },
  });
  const contact = { userId: 5, contactMobile_1: '1', contactWhatsapp_1: '2' };
  store.dispatch(PropertiesAgentActions.updateAgentContactRequest(contact, permission));
  await vi.advanceTimersByTimeAsync(100);
  expect(store.getState()).toMatchObject({
    classifiedCreate: { properties: permission },
    optionsList: { propertyAgents: agents },
  });
});
