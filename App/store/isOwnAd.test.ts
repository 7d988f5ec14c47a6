import { expect, it } from 'vitest';
import { isOwnAd } from './isOwnAd';

const currentUser = { uid: '55', zelnext_user_id: 9 };

it.each([
  ['a main-site ad', { poster: { uid: 55 } }, true],
  ['a job, whose poster is only a name', { poster: 'Me', user: { uid: 55 } }, true],
  ['a car, by the user id of its back end', { user: { id: 9, drupalUid: 55 } }, true],
  ['a property, by the user id of its owner', { user: { userId: '9' } }, true],
  ['a car of another user, who has the same id on a different back end', { user: { id: 55, drupalUid: 70 } }, false],
  ['an ad without an owner', { user: {} }, false],
] as const)('%s', (_, ad, isMine) => {
  expect(isOwnAd(ad, currentUser)).toBe(isMine);
  expect(isOwnAd(ad, undefined)).toBe(false);
});
