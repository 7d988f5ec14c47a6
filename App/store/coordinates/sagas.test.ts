import { beforeEach, expect, test, vi } from 'vitest';
import { registerFlashMessageHost } from '@/utils/flash';
import { type MockResponse, startTestApp } from '../testHarness';
import { CoordinatesActions } from './slice';

const flashes: string[] = [];

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
  flashes.length = 0;
  registerFlashMessageHost(({ message }) => flashes.push(message));
});

const { getCoordinates, getPropertiesCoordinates } = CoordinatesActions;
const addressAction = getCoordinates(101, 'The Pearl', '', '', '12');
const propertyAction = getPropertiesCoordinates(66, '', '12');
const ADDRESS_PATH = 'site/api/v4/address-find?location_tid=101&location=The%20Pearl&street=12';
const PROPERTY_PATH = 'properties-api/filters/location/coordinates';

test.each<[string, ReturnType<typeof getCoordinates | typeof getPropertiesCoordinates>, string, MockResponse, object]>([
  [
    'the coordinates of an address',
    addressAction,
    ADDRESS_PATH,
    { body: { status: 200, long: '51.5' } },
    { coordinates: ['51.5', ''] },
  ],
  [
    'no coordinates for an unknown address',
    addressAction,
    ADDRESS_PATH,
    { body: { status: false, message: 'Unknown' } },
    { error: 'Unknown' },
  ],
  ['no coordinates in an empty response', addressAction, ADDRESS_PATH, { body: {} }, { error: 'Invalid Location' }],
  [
    'the coordinates of a property, which arrive latitude first',
    propertyAction,
    `${PROPERTY_PATH}?zoneId=66&building=&street=12`,
    { body: [25.3, 51.5] },
    { coordinates: [51.5, 25.3] },
  ],
  [
    'no coordinates for an unknown city abroad',
    getPropertiesCoordinates(undefined, '', '', 2, 21),
    `${PROPERTY_PATH}?countryId=2&cityId=21`,
    { body: [] },
    { coordinates: [], error: '' },
  ],
])('finds %s', async (_, action, path, response, expected) => {
  const { store, sentRequests } = await startTestApp({ [`GET ${path}`]: response });
  store.dispatch(action);
  await vi.advanceTimersByTimeAsync(10);
  expect(sentRequests).toEqual([`GET ${path}`]);
  expect(store.getState().coordinates).toMatchObject({ fetching: false, ...expected });
  // For an address, the location sheet shows the error itself.
  expect(flashes).toEqual(path.includes('countryId') ? ['Invalid Location'] : []);
});
