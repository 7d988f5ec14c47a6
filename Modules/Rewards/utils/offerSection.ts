import type { AdSection } from '@/components/myAds/MyAdsSectionList';
import { ENUM_USER_AD_SECTION_KEY } from '@/config/CommonEnums';
import { statusOf, textOf } from '@/services/queryFailures';
import type { OfferCardRecord } from '../store/offers';

const ROW = 10;

/** Offers as a section among the ads of the other back ends. Without any there is none; `error` tells if that is why. */
export function offerSection(offers: readonly OfferCardRecord[] = [], error?: unknown) {
  const section: AdSection = { title: ENUM_USER_AD_SECTION_KEY.ZELLORA_REWARDS, data: offers.slice(0, ROW) };
  if (offers.length) return { sections: [section], error: '' };
  // Who is no merchant has none.
  return { sections: [], error: error && statusOf(error) !== 404 ? textOf(error) : '' };
}
