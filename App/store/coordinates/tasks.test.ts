import { beforeEach, expect, test, vi } from 'vitest';
import { hostFlashMessages } from '@/utils/flash';
import { type Answer, startApp } from '../harness';
import { CoordinatesActions } from './slice';

const flashes: string[] = [];

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
  flashes.length = 0;
  hostFlashMessages(({ message }) => flashes.push(message));
});

const { getCoordinates, getPropertiesCoordinates } = CoordinatesActions;
const address = getCoordinates(101, 'The Pearl', '', '', '12');
const home = getPropertiesCoordinates(66, '', '12');
const ADDRESS = 'site/api/v4/address-find?location_tid=101&location=The%20Pearl&street=12';
const HOME = 'properties-api/filters/location/coordinates';

test.each<[string, ReturnType<typeof getCoordinates | typeof getPropertiesCoordinates>, string, Answer, object]>([
  ['an address', address, ADDRESS, { body: { status: 200, long: '51.5' } }, { coordinates: ['51.5', ''] }],
  ['no address', address, ADDRESS, { body: { status: false, message: 'Unknown' } }, { error: 'Unknown' }],
  ['an empty answer', address, ADDRESS, { body: {} }, { error: 'Invalid Location' }],
  [
    'a home, latitude first',
    home,
    `${HOME}?zoneId=66&building=&street=12`,
    { body: [25.3, 51.5] },
    { coordinates: [51.5, 25.3] },
  ],
  [
    'no city abroad',
    getPropertiesCoordinates(undefined, '', '', 2, 21),
    `${HOME}?countryId=2&cityId=21`,
    { body: [] },
    { coordinates: [], error: '' },
  ],
])('finds %s', async (_, action, path, answer, expected) => {
  const { store, asked } = await startApp({ [`GET ${path}`]: answer });
  store.dispatch(action);
  await vi.advanceTimersByTimeAsync(10);
  expect(asked).toEqual([`GET ${path}`]);
  expect(store.getState().coordinates).toMatchObject({ fetching: false, ...expected });
  // The sheet itself tells what it could not find for an address.
  expect(flashes).toEqual(path.includes('countryId') ? ['Invalid Location'] : []);
});
