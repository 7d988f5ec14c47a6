import { expect, it } from 'vitest';
import type { AdCardRecord } from '@/services/records/adCards';
import { formatOfferPrice, formatOfferType, formattedLocationNames, getPriceParts } from './cardTexts';

const toBranches = (...names: string[]) => names.map((locationName) => ({ branch: { locationName } }));

it.each<[AdCardRecord, string | undefined, string?]>([
  [{ price: 12500, price_measure: 'QAR / Month' }, '12,500 QAR', '/Month'],
  [{ price: '1200000', price_measure: 'QAR' }, '1,200,000 QAR', undefined],
  [{ price: 0 }, '0 QAR', undefined],
  [{ price: 'Make an offer', price_measure: 'QAR' }, 'Make an offer', undefined],
  [{ price: '' }, undefined],
  [{}, undefined],
])('formats the price of %o as %s', (card, amount, period) => {
  expect(getPriceParts(card)).toEqual(amount && { amount, period });
});

it('formats the type, price and branches of an offer', () => {
  const discount = { id: 1, name: 'Discount' };
  const voucher = { id: 3, name: 'Voucher' };
  expect(formatOfferType({ offerType: discount, discountPercentage: 20 })).toBe('20% Discount');
  expect(formatOfferType({ offerType: voucher, discountPercentage: 20 })).toBe('Voucher');
  expect(formatOfferPrice({ offerType: voucher, voucherPrice: 1500 })).toBe('1,500 QAR');
  expect(formatOfferPrice({ offerType: voucher })).toBeUndefined();
  expect(formatOfferPrice({ offerType: voucher, voucherPrice: 1500, isMultiItems: true })).toBe('Multiple Items');
  expect(formatOfferPrice({ offerType: discount, voucherPrice: 1500 })).toBeUndefined();
  expect(
    [[], ['A'], ['A', 'B'], ['A', 'B', 'C', 'D', 'E']].map((names) => formattedLocationNames(toBranches(...names))),
  ).toEqual(['', 'A', 'A, B', 'A, B +3']);
});
