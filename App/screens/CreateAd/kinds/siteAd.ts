import { fieldsWithoutRows } from '@/forms/ads/formSteps';
import type { Form } from '@/forms/Form';
import { omitEmptyValues, toFormPayload } from '@/forms/formPayload';
import type { FormPayload } from '@/forms/formSpec';
import type { InitialValues } from '@/forms/initialValues';
import type { SiteAdDetail } from '@/services/records/adDetails';
import type { SiteAd } from '@/services/records/siteAds';
import { removeSpaces } from '@/services/sharedHelpers';
import {
  type AdConverter,
  type ConverterContext,
  createBasePayload,
  createBasePreview,
  getFormImages,
  getPreviewImages,
} from './converter';

/** What differs between classifieds, jobs and job seekers of the main site. */
interface SiteAdKind {
  valuesOf: (ad: SiteAd) => InitialValues;
  /** Request parameters that don't come from the form. */
  adds?: FormPayload;
  page: (form: Form) => Partial<SiteAdDetail>;
}

export function createSiteAdConverter(
  context: ConverterContext,
  edited: SiteAdDetail | undefined,
  adKind: SiteAdKind,
): AdConverter {
  const { user } = context;
  const poster = { uid: user?.uid, name: user?.name, phone: user?.phone, mail: user?.mail, picture: user?.picture };
  return {
    values: edited && adKind.valuesOf(edited.latest_revision ?? edited),
    payloadOf: (form) => ({
      ...adKind.adds,
      ...omitEmptyValues(toFormPayload(form, fieldsWithoutRows)),
      ...createBasePayload(context),
      images: getFormImages(form),
    }),
    previewOf(form) {
      const pictures = getPreviewImages(form);
      return {
        ...createBasePreview(context),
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
export function getSiteAdContacts({ posert_name, poster, phone = '', email_address }: SiteAd) {
  const { name, mail } = typeof poster === 'object' ? poster : {};
  return {
    name: (posert_name ?? name) || undefined,
    phone: removeSpaces(phone) || undefined,
    email: (email_address ?? mail) || undefined,
  };
}

/** In ads that come from lists, `location` is an object, not a name. */
export const getLocationName = ({ location }: SiteAd) => (typeof location === 'string' ? location : undefined);

/** Longitude, then latitude, out of "POINT (51.5 25.3)". */
export const parseWktPoint = (text?: string) => text?.match(/-?[\d.]+/g);
