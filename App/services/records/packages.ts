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
  withoutReport,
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
  // The app only needs the texts "error" and "SUCCESS".
  status: withoutReport(string),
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

/** The rewards service sends prices in thousandths of a riyal. A missing price becomes 0. */
function toQAR(price = 0) {
  const isFree = price <= 0;
  return isFree ? price : price / 1000;
}

export const subscriptionPackageSchema = transform(planSchema, (plan) => ({
  ...plan,
  fee: toQAR(plan.fee),
  discountedPrice: toQAR(plan.discountedPrice),
}));
export type SubscriptionPlan = Infer<typeof subscriptionPackageSchema>;
