import { ActionSheetIOS } from 'react-native';
import { t } from '@/i18n/translate';
import { __iOS__ } from '@/platform/flags';
import { links } from '@/platform/links';
import type { Id } from '@/services/records/schema';

type Coordinates = { lat: Id; lng: Id };

type MapApp = {
  name: string;
  /** Link to check whether the app is installed. Its scheme must also be in `app.config.ts`. */
  scheme: string;
  link: (coordinates: Coordinates, label: string) => string;
};

const formatCoordinates = ({ lat, lng }: Coordinates) => `${lat},${lng}`;

/** The map apps that iPhone users can choose from. `label` is already URL-encoded. */
export const MAP_APPS: readonly MapApp[] = [
  {
    name: 'Apple Maps',
    scheme: 'maps:0,0?q=',
    link: (coordinates, label) => `maps:0,0?q=${label}@${formatCoordinates(coordinates)}`,
  },
  {
    name: 'Google Maps',
    scheme: 'comgooglemaps://?q=',
    link: (coordinates, label) => `comgooglemaps://?q=${label}@${formatCoordinates(coordinates)}`,
  },
  {
    name: 'TruckMap',
    scheme: 'truckmap://',
    link: (coordinates) => `https://truckmap.com/place/${formatCoordinates(coordinates)}`,
  },
  {
    name: 'Waze',
    scheme: 'waze://',
    link: (coordinates, label) => `waze://?ll=${formatCoordinates(coordinates)}&q=${label}&navigate=yes`,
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
    link: (coordinates, label) => `mapsme://map?v=1&ll=${formatCoordinates(coordinates)}&n=${label}&appname=Zellora`,
  },
  { name: 'OsmAnd', scheme: 'osmandmaps://', link: ({ lat, lng }) => `osmandmaps://?lat=${lat}&lon=${lng}` },
  {
    name: 'Petal Maps',
    scheme: 'petalmaps://',
    link: (coordinates) => `petalmaps://navigation?daddr=${formatCoordinates(coordinates)}`,
  },
];

/** A failure shows no message, because the location is still visible in the app. */
const openMap = (link: string) => links.open(link).catch((error) => console.warn('A map did not open', error));

async function getInstalledMaps() {
  const isInstalled = await Promise.all(MAP_APPS.map(({ scheme }) => links.canOpen(scheme).catch(() => false)));
  return MAP_APPS.filter((_, index) => isInstalled[index]);
}

/**
 * Shows a location in a map app. If several are installed, the user chooses one. Android shows this choice itself; on
 * iOS, this function does.
 */
export async function showGeolocationApps(coordinates: Coordinates, name: string) {
  const label = encodeURIComponent(name);
  const position = formatCoordinates(coordinates);
  if (!__iOS__) return openMap(`geo:${position}?q=${position}(${label})`);

  const apps = await getInstalledMaps();
  const [firstApp] = apps;
  if (firstApp && apps.length === 1) return openMap(firstApp.link(coordinates, label));
  const actionSheet = {
    title: t('common:openInMaps'),
    message: t('common:whichMap'),
    options: [...apps.map((app) => app.name), t('common:cancel')],
    cancelButtonIndex: apps.length,
  };
  ActionSheetIOS.showActionSheetWithOptions(actionSheet, (index) => {
    // Undefined for the last entry, "Cancel".
    const selectedApp = apps[index];
    if (selectedApp) openMap(selectedApp.link(coordinates, label));
  });
}
