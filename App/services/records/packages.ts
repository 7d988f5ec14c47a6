import type { NewerBackEnd } from '@/config/BackEnds';
import { flag, list, needed, number, orEmpty, orNull, type Read, record, text, turned } from './readers';

/** A package that the main site offers. One whose label or price is null is not for sale. */
const sitePackage = record({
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
/** A package offered for publishing or promoting an ad; prices are QAR. */
export interface PackageRecord extends Read<typeof sitePackage> {
  zelNextCategory?: NewerBackEnd;
}

export const packages = record({ packages: orEmpty(list(sitePackage)) });

/** The page to pay at stands under one name on the main site, and under another on the newer back ends. */
export const payment = record({
  status: text,
  message: text,
  gateway_url: text,
  result: record({ checkout_url: text }),
});
export type Payment = Read<typeof payment>;

const sentPlan = record({
  id: needed(number),
  name: text,
  title: text,
  description: text,
  fee: number,
  discountedPrice: number,
  subscriptionTypeId: number,
});

/** Amounts come in thousandths. */
const inQAR = (amount = 0) => (amount > 0 ? amount / 1000 : amount);

/** A plan of the rewards programme. */
export const subscriptionPackage = turned(sentPlan, (plan) => ({
  ...plan,
  fee: inQAR(plan.fee),
  discountedPrice: inQAR(plan.discountedPrice),
}));
export type SubscriptionPackage = Read<typeof subscriptionPackage>;
