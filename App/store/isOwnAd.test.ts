import { expect, it } from 'vitest';
import { isOwnAd } from './isOwnAd';

const me = { uid: '55', zelnext_user_id: 9 };

it.each([
  ['a main-site ad', { poster: { uid: 55 } }, true],
  ['a job, whose poster is a name', { poster: 'Me', user: { uid: 55 } }, true],
  ['a car, by the number of its back end', { user: { id: 9, drupalUid: 55 } }, true],
  ['a property, by its owner', { user: { userId: '9' } }, true],
  ['a car of somebody who is 55 there and 70 on the main site', { user: { uid: 55, drupalUid: 70 } }, false],
  ['an ad without an owner', { user: {} }, false],
] as const)('%s', (_, ad, isMine) => {
  expect(isOwnAd(ad, me)).toBe(isMine);
  expect(isOwnAd(ad, undefined)).toBe(false);
});
