import type { NewerBackEnd } from '@/config/BackEnds';
import { flag, list, needed, number, orEmpty, orNull, type Read, record, text, turned } from './readers';

/** A package of the main site. If its label or price is null, it isn't for sale. */
const sitePackageSchema = record({
  id: number,
  name: needed(text),
  label: orNull(text),
  arabic: text,
  price: orNull(text),
  productType: number,
  heading: text,
  expire_after: text,
  isMandatory: flag,
});
/** A package for publishing or promoting an ad, with the price in QAR. */
export interface PackageRecord extends Read<typeof sitePackageSchema> {
  zelNextCategory?: NewerBackEnd;
}

export const packages = record({ packages: orEmpty(list(sitePackageSchema)) });

/**
 * Response to a purchase. The URL of the payment page is in `gateway_url` (main site) or `checkout_url` (newer back
 * ends).
 */
export const payment = record({
  status: text,
  message: text,
  gateway_url: text,
  result: record({ checkout_url: text }),
});
export type Payment = Read<typeof payment>;

const planResponseSchema = record({
  id: needed(number),
  name: text,
  title: text,
  description: text,
  fee: number,
  discountedPrice: number,
  subscriptionTypeId: number,
});

/** The rewards service sends amounts in thousandths. */
const toQAR = (amount = 0) => (amount > 0 ? amount / 1000 : amount);

export const subscriptionPackage = turned(planResponseSchema, (plan) => ({
  ...plan,
  fee: toQAR(plan.fee),
  discountedPrice: toQAR(plan.discountedPrice),
}));
export type SubscriptionPackage = Read<typeof subscriptionPackage>;
