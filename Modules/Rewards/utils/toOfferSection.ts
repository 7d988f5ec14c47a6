import type { AdSection } from '@/components/myAds/MyAdsSectionList';
import { ENUM_USER_AD_SECTION_KEY } from '@/config/CommonEnums';
import { getQueryErrorMessage, getQueryErrorStatus } from '@/services/queryErrors';
import type { OfferCardRecord } from '../store/offers';

const MAX_OFFERS = 10;

/** Returns a section of an ad list with the offers, or no section and an error message if loading them has failed. */
export function toOfferSection(offers: readonly OfferCardRecord[] = [], error?: unknown) {
  const section: AdSection = { title: ENUM_USER_AD_SECTION_KEY.ZELLORA_REWARDS, data: offers.slice(0, MAX_OFFERS) };
  if (offers.length) return { sections: [section], error: '' };
  // The status 404 means that the user isn't a merchant. This isn't an error.
  if (!error || getQueryErrorStatus(error) === 404) return { sections: [], error: '' };
  return { sections: [], error: getQueryErrorMessage(error) };
}
