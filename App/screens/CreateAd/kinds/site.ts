import { besideFields } from '@/forms/ads/tables';
import type { Form } from '@/forms/Form';
import type { SentValues } from '@/forms/formSpec';
import type { HeldValues } from '@/forms/heldValues';
import { filledIn, sentBy } from '@/forms/sentValues';
import type { SiteAdDetail } from '@/services/records/adDetails';
import type { SentSiteAd } from '@/services/records/siteAds';
import { removeSpaces } from '@/services/sharedHelpers';
import { type About, type AdConverter, factsFor, imagesIn, pageOf, shownImages } from './converter';

/** What differs between classifieds, jobs and job seekers of the main site. */
interface SiteAdKind {
  valuesOf: (ad: SentSiteAd) => HeldValues;
  /** Request parameters that don't come from the form. */
  adds?: SentValues;
  page: (form: Form) => Partial<SiteAdDetail>;
}

export function siteConverter(context: About, edited: SiteAdDetail | undefined, adKind: SiteAdKind): AdConverter {
  const { user } = context;
  const poster = { uid: user?.uid, name: user?.name, phone: user?.phone, mail: user?.mail, picture: user?.picture };
  return {
    values: edited && adKind.valuesOf(edited.latest_revision ?? edited),
    payloadOf: (form) => ({
      ...adKind.adds,
      ...filledIn(sentBy(form, besideFields)),
      ...factsFor(context),
      images: imagesIn(form),
    }),
    previewOf(form) {
      const pictures = shownImages(form);
      return {
        ...pageOf(context),
        id: edited?.id ?? 0,
        draft_id: edited?.draft_id,
        url: edited?.url,
        pictures,
        image_count: pictures.length,
        poster,
        user: poster,
        details: [],
        ...adKind.page(form),
      };
    },
  };
}

/** The contact details of an ad. The owner's account is the fallback for the name and the email address. */
export function contactsIn({ posert_name, poster, phone = '', email_address }: SentSiteAd) {
  const { name, mail } = typeof poster === 'object' ? poster : {};
  return {
    name: (posert_name ?? name) || undefined,
    phone: removeSpaces(phone) || undefined,
    email: (email_address ?? mail) || undefined,
  };
}

/** In ads that come from lists, `location` is an object, not a name. */
export const placeName = ({ location }: SentSiteAd) => (typeof location === 'string' ? location : undefined);

/** Longitude, then latitude, out of "POINT (51.5 25.3)". */
export const pointIn = (text?: string) => text?.match(/-?[\d.]+/g);
