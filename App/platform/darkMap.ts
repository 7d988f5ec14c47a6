const BACKGROUND = '#242f3e';
const TAN = '#d59563';
const BROWN = '#746855';
const EDGE = '#1f2835';
const NAVY = '#17263c';

/** Colours of the dark map by feature and element, from Google's sample style. */
const rules: readonly (readonly [feature: string | undefined, element: string, color: string])[] = [
  [undefined, 'geometry', BACKGROUND],
  [undefined, 'labels.text.fill', BROWN],
  [undefined, 'labels.text.stroke', BACKGROUND],
  ['administrative.locality', 'labels.text.fill', TAN],
  ['poi', 'labels.text.fill', TAN],
  ['poi.park', 'geometry', '#263c3f'],
  ['poi.park', 'labels.text.fill', '#6b9a76'],
  ['road', 'geometry', '#38414e'],
  ['road', 'geometry.stroke', '#212a37'],
  ['road', 'labels.text.fill', '#9ca5b3'],
  ['road.highway', 'geometry', BROWN],
  ['road.highway', 'geometry.stroke', EDGE],
  ['road.highway', 'labels.text.fill', '#f3d19c'],
  ['transit', 'geometry', '#2f3948'],
  ['transit.station', 'labels.text.fill', TAN],
  ['water', 'geometry', NAVY],
  ['water', 'labels.text.fill', '#515c6d'],
  ['water', 'labels.text.stroke', NAVY],
];

export const darkMap = rules.map(([featureType, elementType, color]) => ({
  ...(featureType && { featureType }),
  elementType,
  stylers: [{ color }],
}));
