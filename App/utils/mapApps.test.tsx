import { ActionSheetIOS } from 'react-native';
import { links } from '@/platform/links';
import config from '../../app.config';
import { MAP_APPS, showGeolocationApps } from './mapApps';

jest.mock('@/platform/flags', () => ({ __iOS__: true, isRTL: false }));

const place = { lat: 25.3215, lng: '51.5291' };
const sheet = jest.spyOn(ActionSheetIOS, 'showActionSheetWithOptions').mockReturnValue();
const open = jest.spyOn(links, 'open').mockRejectedValue(new Error('It is broken'));
let installed: readonly string[] = [];

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.spyOn(links, 'canOpen').mockImplementation(async (link) => {
    if (link.startsWith('truckmap')) throw new Error('Not asked like this');
    return installed.some((scheme) => link.startsWith(`${scheme}:`));
  });
});

test('an iPhone answers for every map app', () => {
  const listed = config.ios?.infoPlist?.LSApplicationQueriesSchemes;
  expect(listed).toEqual(expect.arrayContaining(MAP_APPS.map(({ scheme }) => scheme.split(':')[0])));
});

test('the only map app opens at once', async () => {
  installed = ['waze'];
  await showGeolocationApps(place, 'West Bay (61)');
  expect(open.mock.calls).toEqual([['waze://?ll=25.3215,51.5291&q=West%20Bay%20(61)&navigate=yes']]);
  expect(sheet).not.toHaveBeenCalled();
});

test('the user chooses among several, and may call it off', async () => {
  installed = ['osmandmaps', 'maps'];
  await showGeolocationApps(place, '');
  const [options, answer] = sheet.mock.lastCall ?? [];
  expect(options).toMatchObject({ options: ['Apple Maps', 'OsmAnd', 'Cancel'], cancelButtonIndex: 2 });
  answer?.(2);
  expect(open).not.toHaveBeenCalled();
  answer?.(1);
  expect(open).toHaveBeenCalledWith('osmandmaps://?lat=25.3215&lon=51.5291');
});
