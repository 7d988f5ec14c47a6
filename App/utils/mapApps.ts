import { ActionSheetIOS } from 'react-native';
import { t } from '@/i18n/translate';
import { __iOS__ } from '@/platform/flags';
import { links } from '@/platform/links';
import type { Id } from '@/services/records/readers';

type Place = { lat: Id; lng: Id };

type MapApp = {
  name: string;
  /** What an iPhone is asked to know whether it has the app. `app.config.ts` lists the schemes too. */
  scheme: string;
  link: (place: Place, label: string) => string;
};

const pair = ({ lat, lng }: Place) => `${lat},${lng}`;

/** The map apps of iPhones, in the order in which they are offered. Labels come encoded. */
export const MAP_APPS: readonly MapApp[] = [
  { name: 'Apple Maps', scheme: 'maps:0,0?q=', link: (place, label) => `maps:0,0?q=${label}@${pair(place)}` },
  {
    name: 'Google Maps',
    scheme: 'comgooglemaps://?q=',
    link: (place, label) => `comgooglemaps://?q=${label}@${pair(place)}`,
  },
  { name: 'TruckMap', scheme: 'truckmap://', link: (place) => `https://truckmap.com/place/${pair(place)}` },
  {
    name: 'Waze',
    scheme: 'waze://',
    link: (place, label) => `waze://?ll=${pair(place)}&q=${label}&navigate=yes`,
  },
  {
    name: 'Yandex.Navi',
    scheme: 'yandexnavi://',
    link: ({ lat, lng }) => `yandexnavi://build_route_on_map?lat_to=${lat}&lon_to=${lng}`,
  },
  {
    name: 'Yandex Maps',
    scheme: 'yandexmaps://maps.yandex.ru/',
    link: ({ lat, lng }) => `yandexmaps://maps.yandex.ru/?pt=${lng},${lat}`,
  },
  {
    name: 'Mapy.cz',
    scheme: 'szn-mapy://',
    link: ({ lat, lng }) => `szn-mapy://www.mapy.cz/zakladni?x=${lng}&y=${lat}&source=coor&id=${lng},${lat}`,
  },
  {
    name: 'Maps Me',
    scheme: 'mapsme://',
    link: (place, label) => `mapsme://map?v=1&ll=${pair(place)}&n=${label}&appname=Zellora`,
  },
  { name: 'OsmAnd', scheme: 'osmandmaps://', link: ({ lat, lng }) => `osmandmaps://?lat=${lat}&lon=${lng}` },
  { name: 'Petal Maps', scheme: 'petalmaps://', link: (place) => `petalmaps://navigation?daddr=${pair(place)}` },
];

/** Nobody is told when a map does not open: the place is still on the screen. */
const open = (link: string) => links.open(link).catch((error) => console.warn('A map did not open', error));

async function getInstalledMaps() {
  const answers = await Promise.all(MAP_APPS.map(({ scheme }) => links.canOpen(scheme).catch(() => false)));
  return MAP_APPS.filter((_, index) => answers[index]);
}

/** Shows the place in a map app: Android lets the user choose one, on an iPhone the app has to ask. */
export async function showGeolocationApps(place: Place, name: string) {
  const label = encodeURIComponent(name);
  if (!__iOS__) return open(`geo:${pair(place)}?q=${pair(place)}(${label})`);

  const apps = await getInstalledMaps();
  const [first] = apps;
  if (first && apps.length === 1) return open(first.link(place, label));
  const sheet = {
    title: t('common:openInMaps'),
    message: t('common:whichMap'),
    options: [...apps.map((app) => app.name), t('common:cancel')],
    cancelButtonIndex: apps.length,
  };
  ActionSheetIOS.showActionSheetWithOptions(sheet, (index) => {
    const chosen = apps[index];
    if (chosen) open(chosen.link(place, label));
  });
}
