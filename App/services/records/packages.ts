import type { ZelNextBackEndId } from '@/config/BackEnds';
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

/** A package of the main site. A package whose `label` or `price` is null can't be bought. */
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
  zelNextCategory?: ZelNextBackEndId;
}

export const packagesSchema = object({ packages: defaultToEmpty(array(mainSitePackageSchema)) });

/**
 * Response to the purchase of a package. The main site sends the URL of the payment page as `gateway_url`, other back
 * ends as `checkout_url`.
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

/**
 * Converts an amount of the rewards service, which is in thousandths of a riyal. A negative number can't be an amount,
 * so it stays unchanged.
 */
const toQAR = (amount = 0) => (amount > 0 ? amount / 1000 : amount);

export const subscriptionPackageSchema = transform(planSchema, (plan) => ({
  ...plan,
  fee: toQAR(plan.fee),
  discountedPrice: toQAR(plan.discountedPrice),
}));
export type SubscriptionPlan = Infer<typeof subscriptionPackageSchema>;
