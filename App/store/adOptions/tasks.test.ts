import { beforeEach, expect, test, vi } from 'vitest';
import { CategoryActions } from '../categories/slice';
import { type Answer, startApp } from '../harness';
import { AdOptionsActions } from './slice';

const option = (id: number, name = `Option ${id}`) => ({ id, name });

const places = [{ id: 101, name: 'The Pearl', city: { id: 1, name: 'Doha' } }];
const kind = 'category_id=7640&purpose_id=1&property_type_id=2';
const properties: Record<string, Answer> = {
  [`GET properties-api/filters/order?${kind}`]: { body: [{ name: 'Bedrooms', type: 'select_list' }] },
  [`GET properties-api/filters?${kind}`]: { body: { bedroom: [option(3)] } },
  'GET properties-api/filters/locations?international=false&include_zone=true': { body: places },
};

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

test.each([
  [
    "a make's models by name",
    AdOptionsActions.getZelNextCarOptionsRequestByName('Land Rover'),
    { 'GET vehicles-api/filters/vehicle-models?make-name=Land%20Rover': { body: [option(1)] } },
    { searchedCars: { vehicleModels: [option(1)], vehicleTrims: undefined } },
  ],
  [
    "a model's trims by id, which may come as names by theirs",
    AdOptionsActions.getZelNextCarOptionsRequest(4, 44),
    { 'GET vehicles-api/filters/vehicle-trims?model-id=44&vehicle-makes=4': { body: { 2: 'GLX' } } },
    { carFilters: { vehicleTrims: [{ id: 2, name: 'GLX' }] } },
  ],
  [
    "a showroom's trims under its sub-category, make and model",
    AdOptionsActions.getShowroomValuesRequest('44', [100000032, 4], ['vehicle_trims'], 'MT-07'),
    { 'POST site/api/v4/get-models-trims': { body: { values: [option(5)] } } },
    {
      showroomFilterValues: {
        vehicle_trims: { 100000032: { 4: { 44: { model_name: 'MT-07', options: [option(5)] } } } },
      },
    },
  ],
  [
    'the filters of a type of property',
    AdOptionsActions.propertyFilterOrdersRequest(100561, [7640, 2]),
    properties,
    {
      filterOrders: { 100561: [{ name: 'Bedrooms' }] },
      propertiesFilters: {
        bedroom: [option(3)],
        category: [{ id: 100561, name: 'Properties' }],
        location: [{ id: '{"areaId":101,"cityId":1}', name: 'The Pearl (Doha)' }],
      },
    },
  ],
  [
    'the first filters of a property category',
    AdOptionsActions.propertyFilterOrdersRequest(100561, []),
    {},
    {
      filterOrders: { 100561: [{ name: 'Category' }, { name: 'Type' }] },
      propertiesFilters: { category: [{ id: 100561, name: 'Properties' }] },
    },
  ],
])('loads %s', async (_, request, answers: Record<string, Answer>, loaded) => {
  const tree = [{ id: 100561, name: 'Properties', subCategories: [{ id: 7640, name: 'Rent', purposeId: 1 }] }];
  const ask = async (given: Record<string, Answer>) => {
    const { store, asked } = await startApp(given);
    store.dispatch(CategoryActions.getCategorySuccess(tree));
    store.dispatch(request);
    await vi.advanceTimersByTimeAsync(10);
    return { ...store.getState().optionsList, asked };
  };
  const { asked, ...lists } = await ask(answers);
  expect(asked.sort()).toEqual(Object.keys(answers).sort());
  expect(lists).toMatchObject({ ...loaded, fetching: false, error: '' });

  if (!asked.length) return;
  const refused = Object.keys(answers).map((call) => [call, { status: 500, body: { message: 'Closed' } }] as const);
  expect(await ask(Object.fromEntries(refused))).toMatchObject({ fetching: false, error: 'Closed' });
});
