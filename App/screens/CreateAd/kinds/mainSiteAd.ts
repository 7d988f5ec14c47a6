import { ZELLORA_WEB } from '@/config/WebLinks';
import { addressAndImageFields } from '@/forms/ads/formSteps';
import type { FormModel } from '@/forms/FormModel';
import { omitEmptyValues, toFormPayload } from '@/forms/formPayload';
import type { FormPayload } from '@/forms/formSpec';
import type { InitialValues } from '@/forms/initialValues';
import type { MainSiteAdDetail } from '@/services/records/adDetails';
import type { MainSiteAd } from '@/services/records/mainSiteAds';
import { removeSpaces } from '@/services/sharedHelpers';
import {
  type AdConverterContext,
  createBasePayload,
  createBasePreview,
  type FormToAdConverter,
  getFormImages,
  getPreviewImages,
} from './converter';

/** The parts of a main site ad's converter that differ between classifieds, jobs and job seekers. */
interface MainSiteAdKind {
  getInitialValues: (ad: MainSiteAd) => InitialValues;
  /** Request parameters that don't come from the form. */
  extraPayload?: FormPayload;
  /** Returns the fields of the ad's preview that come from the form. */
  getPreviewFields: (form: FormModel) => Partial<MainSiteAdDetail>;
}

export function createFormToMainSiteAdConverter(
  context: AdConverterContext,
  edited: MainSiteAdDetail | undefined,
  adKind: MainSiteAdKind,
): FormToAdConverter {
  const { user } = context;
  const poster = { uid: user?.uid, name: user?.name, phone: user?.phone, mail: user?.mail, picture: user?.picture };
  // If changes to a published ad still await approval, they are in `latest_revision`.
  const latestRevision = edited?.latest_revision ?? edited;
  return {
    values: latestRevision && adKind.getInitialValues(latestRevision),
    toPayload: (form) => ({
      ...adKind.extraPayload,
      ...omitEmptyValues(toFormPayload(form, addressAndImageFields)),
      ...createBasePayload(context),
      images: getFormImages(form),
    }),
    toPreview(form) {
      const pictures = getPreviewImages(form);
      return {
        ...createBasePreview(context),
        id: edited?.id ?? 0,
        draft_id: edited?.draft_id,
        // A new ad has no page yet.
        url: edited?.url ?? ZELLORA_WEB,
        pictures,
        image_count: pictures.length,
        poster,
        user: poster,
        details: [],
        ...adKind.getPreviewFields(form),
      };
    },
  };
}

/**
 * Returns the contact details of an ad. If the record has no field for the name or the email address, they are taken
 * from the owner's account. Empty details become undefined.
 */
export function getMainSiteContactDetails({ posert_name, poster, phone = '', email_address }: MainSiteAd) {
  const { name, mail } = typeof poster === 'object' ? poster : {};
  return {
    name: (posert_name ?? name) || undefined,
    phone: removeSpaces(phone) || undefined,
    email: (email_address ?? mail) || undefined,
  };
}

/**
 * Returns undefined for ads that were loaded as part of a list, because their `location` is an object without a name.
 */
export const getMainSiteLocationName = ({ location }: MainSiteAd) =>
  typeof location === 'string' ? location : undefined;

/** Parses coordinates such as "POINT (51.5 25.3)". Returns the longitude, then the latitude. */
export const parseWktPoint = (text?: string) => text?.match(/-?[\d.]+/g);
