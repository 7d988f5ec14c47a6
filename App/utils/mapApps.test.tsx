import { ActionSheetIOS } from 'react-native';
import { links } from '@/platform/links';
import config from '../../app.config';
import { MAP_APPS, showGeolocationApps } from './mapApps';

jest.mock('@/platform/flags', () => ({ __iOS__: true, isRTL: false }));

const coordinates = { lat: 25.3215, lng: '51.5291' };
const showActionSheet = jest.spyOn(ActionSheetIOS, 'showActionSheetWithOptions').mockReturnValue();
const openLink = jest.spyOn(links, 'open').mockRejectedValue(new Error('It is broken'));
let installed: readonly string[] = [];

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.spyOn(links, 'canOpen').mockImplementation(async (link) => {
    if (link.startsWith('truckmap')) throw new Error('Not asked like this');
    return installed.some((scheme) => link.startsWith(`${scheme}:`));
  });
});

test('app.config lists the schemes of all map apps', () => {
  const listed = config.ios?.infoPlist?.LSApplicationQueriesSchemes;
  expect(listed).toEqual(expect.arrayContaining(MAP_APPS.map(({ scheme }) => scheme.split(':')[0])));
});

test('the link to each map app contains the latitude and longitude in the order that the app expects', () => {
  const appsWithLongitudeFirst = ['Yandex Maps', 'Mapy.cz'];
  for (const { name, link } of MAP_APPS) {
    const numbers = link(coordinates, 'Here').match(/\d+\.\d+/g) ?? [];
    const expected = appsWithLongitudeFirst.includes(name) ? '51.5291,25.3215' : '25.3215,51.5291';
    expect([name, numbers.slice(0, 2).join()]).toEqual([name, expected]);
  }
});

test('a single installed map app opens immediately', async () => {
  installed = ['waze'];
  await showGeolocationApps(coordinates, 'West Bay (61)');
  expect(openLink.mock.calls).toEqual([['waze://?ll=25.3215,51.5291&q=West%20Bay%20(61)&navigate=yes']]);
  expect(showActionSheet).not.toHaveBeenCalled();
});

test('the user selects one of several map apps, or cancels', async () => {
  installed = ['osmandmaps', 'maps'];
  await showGeolocationApps(coordinates, '');
  const [options, selectOption] = showActionSheet.mock.lastCall ?? [];
  expect(options).toMatchObject({ options: ['Apple Maps', 'OsmAnd', 'Cancel'], cancelButtonIndex: 2 });
  selectOption?.(2);
  expect(openLink).not.toHaveBeenCalled();
  selectOption?.(1);
  expect(openLink).toHaveBeenCalledWith('osmandmaps://?lat=25.3215&lon=51.5291');
});
