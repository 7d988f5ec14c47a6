import type { AdSection } from '@/components/myAds/MyAdsSectionList';
import { ENUM_USER_AD_SECTION_KEY } from '@/config/CommonEnums';
import type { OfferCardRecord } from '../store/offers';

const ROW = 10;

/** Offers as a section among the ads of the other back ends; without any there is none. */
export const offerSection = (offers: readonly OfferCardRecord[] = []): AdSection[] =>
  offers.length ? [{ title: ENUM_USER_AD_SECTION_KEY.ZELLORA_REWARDS, data: offers.slice(0, ROW) }] : [];
