import type { ZelNextBackEnd } from '@/config/BackEnds';
import {
  array,
  boolean,
  defaultToEmpty,
  type Infer,
  nullable,
  number,
  object,
  required,
  string,
  transform,
} from './schema';

/** A package of the main site. If its label or price is null, it isn't for sale. */
const mainSitePackageSchema = object({
  id: number,
  name: required(string),
  label: nullable(string),
  arabic: string,
  price: nullable(string),
  productType: number,
  heading: string,
  expire_after: string,
  isMandatory: boolean,
});
/** A package for publishing or promoting an ad, with the price in QAR. */
export interface PackageRecord extends Infer<typeof mainSitePackageSchema> {
  zelNextCategory?: ZelNextBackEnd;
}

export const packagesSchema = object({ packages: defaultToEmpty(array(mainSitePackageSchema)) });

/**
 * Response to a purchase. The URL of the payment page is in `gateway_url` (main site) or `checkout_url` (other back
 * ends).
 */
export const purchaseResponseSchema = object({
  status: string,
  message: string,
  gateway_url: string,
  result: object({ checkout_url: string }),
});
export type PurchaseResponse = Infer<typeof purchaseResponseSchema>;

const planSchema = object({
  id: required(number),
  name: string,
  title: string,
  description: string,
  fee: number,
  discountedPrice: number,
  subscriptionTypeId: number,
});

/** The rewards service sends amounts in thousandths of a riyal. */
const toQAR = (amount = 0) => (amount > 0 ? amount / 1000 : amount);

export const subscriptionPackageSchema = transform(planSchema, (plan) => ({
  ...plan,
  fee: toQAR(plan.fee),
  discountedPrice: toQAR(plan.discountedPrice),
}));
export type SubscriptionPackage = Infer<typeof subscriptionPackageSchema>;
