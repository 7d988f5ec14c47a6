import { expect, it } from 'vitest';
import {
  OFFER_STATUS,
  REDEEM_OFFER_STATUS,
  REWARDS_SUBSCRIPTION_STATUS,
  REWARDS_SUBSCRIPTION_TYPE_ID,
  RedemptionType,
} from '../config/RewardsConstants';
import type { RedemptionHistoryRecord } from '../store/records';
import { getRepeatClaimStatus } from './getRepeatClaimStatus';
import { getVideoError } from './getVideoError';
import { giftOfferFormFields } from './giftFormFields';
import { hasPaidPlan } from './openSubscriptionScreen';
import { getDiscountedFee, getPaymentOptions } from './planPaymentOptions';
import { reformatDayFirstDate, reformatIsoDate } from './reformatDates';

it('uses only whole reward points, and no more than the plan costs', () => {
  const plan = { id: 1, name: 'year', fee: 120, discountedPrice: 20.5 };
  const left = (points: number) =>
    getPaymentOptions(plan, points).map(({ fee = 0, discountedPrice = 0 }) => fee - discountedPrice);
  expect(left(12.9)).toEqual([87.5, 99.5]);
  expect(left(500)).toEqual([0.5, 99.5]);
  expect(left(0.5)).toEqual([99.5]);
  expect(getDiscountedFee({ id: 1, fee: 24.99, discountedPrice: 12 })).toBe(12.99);
});

it('counts a paid plan as soon as it is paid, but no trial', () => {
  const { BASIC, TRIAL } = REWARDS_SUBSCRIPTION_TYPE_ID;
  const { FAILED, ACTIVE, PENDING, EXPIRED, CANCELLED, ON_HOLD, READY, PENDING_ACTIVATION } =
    REWARDS_SUBSCRIPTION_STATUS;
  const hasPaid = (status: number, subscriptionTypeId: typeof BASIC | typeof TRIAL = BASIC) =>
    hasPaidPlan({ subscriptions: [{ status, subscriptionTypeId }] });
  expect([ACTIVE, READY, PENDING_ACTIVATION].every((status) => hasPaid(status))).toBe(true);
  expect([FAILED, PENDING, EXPIRED, CANCELLED, ON_HOLD].some((status) => hasPaid(status))).toBe(false);
  expect(hasPaid(ACTIVE, TRIAL)).toBe(false);
});

it.each<[string, Partial<RedemptionHistoryRecord>, string]>([
  ['pending, with claims left', { status: REDEEM_OFFER_STATUS.PENDING, claimsLeft: 2, canClaim: true }, 'unavailable'],
  [
    'pending, without a number of claims',
    { status: REDEEM_OFFER_STATUS.PENDING, canClaim: true, offer: { redemptionType: RedemptionType.UNLIMITED } },
    'unavailable',
  ],
  ['a pending gift', { status: REDEEM_OFFER_STATUS.PENDING, claimsLeft: 2, canClaim: true, giftOffer: {} }, 'possible'],
  ['used up', { status: REDEEM_OFFER_STATUS.APPROVED, claimsLeft: 0, canClaim: true }, 'expired'],
  ['refused by the service', { status: REDEEM_OFFER_STATUS.APPROVED, claimsLeft: 2 }, 'unavailable'],
  ['for a deleted offer', { claimsLeft: 2, canClaim: true, offer: { deletedAt: '2026-01-31' } }, 'expired'],
  ['for an expired offer', { claimsLeft: 2, canClaim: true, offer: { isExpired: true } }, 'expired'],
  ['unpublished', { claimsLeft: 2, canClaim: true, offer: { status: OFFER_STATUS.UNPUBLISHED } }, 'expired'],
])('the button to claim an offer again for a claim that is %s', (_, claim, state) => {
  const offer = { redemptionType: RedemptionType.LIMITED, ...claim.offer };
  expect(getRepeatClaimStatus({ redeemOfferId: 1, ...claim, offer })).toBe(state);
});

it('formats dates with the year first and with the day first', () => {
  expect(reformatDayFirstDate('05/3/2025')).toBe('Mar 05,2025');
  expect(reformatIsoDate('2025-03-05T23:59:00-11:00')).toBe('Mar 05, 2025');
  expect([reformatDayFirstDate('soon'), reformatIsoDate()]).toEqual(['', '']);
});

it('limits the duration of recorded videos, and the size of videos from the gallery', () => {
  const video = { path: '/gift.mp4', mime: 'video/mp4' };
  expect(getVideoError({ ...video, duration: 20_999 }, 'camera')).toBeUndefined();
  expect(getVideoError({ ...video, duration: 21_000 }, 'camera')).toMatch('20 seconds');
  expect(getVideoError({ ...video, size: 209_715_200, duration: 99_000 }, 'gallery')).toBeUndefined();
  expect(getVideoError({ ...video, size: 209_715_201 }, 'gallery')).toMatch('200 MB');
  expect(getVideoError(video, 'camera')).toMatch('Invalid');
  expect(getVideoError({ ...video, path: undefined, duration: 9000 }, 'camera')).toMatch('Invalid');
});

it('accepts Qatari phone numbers with Western or Arabic digits', () => {
  const { pattern } = giftOfferFormFields.find(({ name }) => name === 'phoneNumber')!.rules!;
  const { value } = pattern as { value: RegExp };
  const right = ['55501234', '97455501234', '+97455501234', '٥٥٥٠١٢٣٤', '+٩٧٤٥٥٥٠١٢٣٤'];
  expect(right.filter((number) => !value.test(number))).toEqual([]);
  expect(
    ['+974', '5550 1234', '+974٥٥٥٠١٢٣٤', '5550123', '+974555012345'].filter((number) => value.test(number)),
  ).toEqual([]);
});
