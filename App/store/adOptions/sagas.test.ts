import { beforeEach, expect, test, vi } from 'vitest';
import { CategoryActions } from '../categories/slice';
import { type MockResponse, startTestApp } from '../testHarness';
import { AdOptionsActions } from './slice';

const createOption = (id: number, name = `Option ${id}`) => ({ id, name });

const locations = [{ id: 101, name: 'The Pearl', city: { id: 1, name: 'Doha' } }];
const propertyQuery = 'category_id=7640&purpose_id=1&property_type_id=2';
const propertyOptionResponses: Record<string, MockResponse> = {
  [`GET properties-api/filters?${propertyQuery}`]: { body: { bedroom: [createOption(3)] } },
  'GET properties-api/filters/locations?international=false&include_zone=true': { body: locations },
};

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

test.each([
  [
    'the models of a make by name',
    AdOptionsActions.getZelNextCarOptionsRequestByName('Land Rover'),
    { 'GET vehicles-api/filters/vehicle-models?make-name=Land%20Rover': { body: [createOption(1)] } },
    { searchedCars: { vehicleModels: [createOption(1)], vehicleTrims: undefined } },
  ],
  [
    'the trims of a model by id, also from a response that maps ids to names',
    AdOptionsActions.getZelNextCarOptionsRequest(4, 44),
    { 'GET vehicles-api/filters/vehicle-trims?model-id=44&vehicle-makes=4': { body: { 2: 'GLX' } } },
    { carFilters: { vehicleTrims: [{ id: 2, name: 'GLX' }] } },
  ],
  [
    'the trims of a showroom, stored under its sub-category, make and model',
    AdOptionsActions.getShowroomValuesRequest('44', [100000032, 4], ['vehicle_trims'], 'MT-07'),
    { 'POST site/api/v4/get-models-trims': { body: { values: [createOption(5)] } } },
    {
      showroomFilterValues: {
        vehicle_trims: { 100000032: { 4: { 44: { model_name: 'MT-07', options: [createOption(5)] } } } },
      },
    },
  ],
  [
    'the filters of a property type',
    AdOptionsActions.propertyFilterOrdersRequest(100561, [7640, 2]),
    {
      [`GET properties-api/filters/order?${propertyQuery}`]: { body: [{ name: 'Bedrooms', type: 'select_list' }] },
      ...propertyOptionResponses,
    },
    {
      filterOrders: { 100561: [{ name: 'Bedrooms' }] },
      propertiesFilters: {
        bedroom: [createOption(3)],
        category: [{ id: 100561, name: 'Properties' }],
        location: [{ id: '{"areaId":101,"cityId":1}', name: 'The Pearl (Doha)' }],
      },
    },
  ],
  [
    'the form options of a property type',
    AdOptionsActions.getPropertiesOptionsRequest(1, 7640, 2),
    propertyOptionResponses,
    { propertiesFilters: { bedroom: [createOption(3)], location: [] } },
  ],
  [
    'the initial filters of a property category',
    AdOptionsActions.propertyFilterOrdersRequest(100561, []),
    {},
    {
      filterOrders: { 100561: [{ name: 'Category' }, { name: 'Type' }] },
      propertiesFilters: { category: [{ id: 100561, name: 'Properties' }] },
    },
  ],
])('loads %s', async (_, request, responses: Record<string, MockResponse>, expected) => {
  const tree = [{ id: 100561, name: 'Properties', subCategories: [{ id: 7640, name: 'Rent', purposeId: 1 }] }];
  const runRequest = async (mockResponses: Record<string, MockResponse>) => {
    const { store, sentRequests } = await startTestApp(mockResponses);
    store.dispatch(CategoryActions.getCategorySuccess(tree));
    store.dispatch(request);
    await vi.advanceTimersByTimeAsync(10);
    return { ...store.getState().optionsList, sentRequests };
  };
  const { sentRequests, ...lists } = await runRequest(responses);
  expect(sentRequests.sort()).toEqual(Object.keys(responses).sort());
  expect(lists).toMatchObject({ ...expected, fetching: false, error: '' });

  if (!sentRequests.length) return;
  const failedResponses = Object.keys(responses).map(
    (call) => [call, { status: 500, body: { message: 'Closed' } }] as const,
  );
  expect(await runRequest(Object.fromEntries(failedResponses))).toMatchObject({ fetching: false, error: 'Closed' });
});
