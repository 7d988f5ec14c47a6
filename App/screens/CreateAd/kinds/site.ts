import { besideFields } from '@/forms/ads/tables';
import type { Form } from '@/forms/Form';
import type { SentValues } from '@/forms/formSpec';
import type { HeldValues } from '@/forms/heldValues';
import { filledIn, sentBy } from '@/forms/sentValues';
import type { SiteAdDetail } from '@/services/records/adDetails';
import type { SentSiteAd } from '@/services/records/siteAds';
import { removeSpaces } from '@/services/sharedHelpers';
import { type About, type AdConverter, factsFor, imagesIn, pageOf, shownImages } from './converter';

/** What a thing, a job and a job seeker of the main site differ in. */
interface Own {
  valuesOf: (ad: SentSiteAd) => HeldValues;
  /** What is sent beside what was filled in. */
  adds?: SentValues;
  page: (form: Form) => Partial<SiteAdDetail>;
}

export function siteConverter(about: About, edited: SiteAdDetail | undefined, own: Own): AdConverter {
  const { user } = about;
  const poster = { uid: user?.uid, name: user?.name, phone: user?.phone, mail: user?.mail, picture: user?.picture };
  return {
    values: edited && own.valuesOf(edited.latest_revision ?? edited),
    payloadOf: (form) => ({
      ...own.adds,
      ...filledIn(sentBy(form, besideFields)),
      ...factsFor(about),
      images: imagesIn(form),
    }),
    previewOf(form) {
      const pictures = shownImages(form);
      return {
        ...pageOf(about),
        id: edited?.id ?? 0,
        draft_id: edited?.draft_id,
        url: edited?.url,
        pictures,
        image_count: pictures.length,
        poster,
        user: poster,
        details: [],
        ...own.page(form),
      };
    },
  };
}

/** How buyers reach the seller. What the ad does not say, the account does. */
export function contactsIn({ posert_name, poster, phone = '', email_address }: SentSiteAd) {
  const { name, mail } = typeof poster === 'object' ? poster : {};
  return {
    name: (posert_name ?? name) || undefined,
    phone: removeSpaces(phone) || undefined,
    email: (email_address ?? mail) || undefined,
  };
}

/** Ads of lists tell more of a place than its name. */
export const placeName = ({ location }: SentSiteAd) => (typeof location === 'string' ? location : undefined);

/** Longitude, then latitude, out of "POINT (51.5 25.3)". */
export const pointIn = (text?: string) => text?.match(/-?[\d.]+/g);
