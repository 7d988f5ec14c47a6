export const AdType = { JOB: 'job', JOBSEEKER: 'jobseeker', CLASSIFIED: 'classified', DRAFT: 'drafts' } as const;

export const PackagesType = {
  JOB: 'job',
  JOBSEEKER: 'jobseeker',
  PROPERTIES: 'properties',
  REWARDS: 'rewards',
  CLASSIFIED: 'classified',
} as const;

export const PackageTransaction = { PUBLISH: 'publish', PIN: 'pin' } as const;

export const FORM_DATA = { BASIC: 'basic', ADDITIONAL: 'additional', IMAGE: 'image' } as const;

export const IFieldTypes = {
  INPUT: 'input',
  RADIO: 'radio',
  BUTTON: 'button',
  UPLOAD: 'upload',
  CHECKBOX: 'checkbox',
  DATE: 'date',
  SWITCH: 'switch',
} as const;
export type FormControlType = (typeof IFieldTypes)[keyof typeof IFieldTypes];

/** Maps the labels of packages to icons. A package with any other label gets the icon for `Month`. */
export const Packages_Icon = { Day: 'promo-daily', Week: 'promo-weekly', Month: 'promo-monthly' } as const;

/** Names of fields, and of units, whose numbers are shown with thousands separators and sent without them. */
export const COMMA_SEPARATED_FIELDS: readonly string[] = [
  'kilometres',
  'kilometre',
  'milage',
  'currency',
  'price',
  'commissionValue',
  'downpaymentValue',
  'squareMeters',
];

export const INPUT_FIELDS_DETAIL_ARRAY: readonly string[] = ['referenceNumber', 'squareMeters', 'kilometre', 'milage'];

/**
 * Form fields whose value isn't in an ad's `details`. `FIELDS_OUTSIDE_DETAIL_ID` maps each of them to the ad's field
 * that contains the value.
 */
export const FIELDS_OUTSIDE_DETAIL: readonly string[] = ['field_cl_type'];
export const FIELDS_OUTSIDE_DETAIL_ID = { field_cl_type: 'ad_type' } as const;

export const HIDE_DETAIL_VALUES: readonly string[] = ['price_visibility', 'price_frequency', 'country', 'locationId'];

/**
 * Lower-case names of the details that show their whole value. Others are cut off after two lines. A row without a
 * field name goes by its label.
 */
export const NO_ELLIPSE: readonly string[] = ['email', 'cv', 'make', 'model'];

/** Job seeker categories in which the CV is optional. */
export const CV_OPTIONAL_ARRAY: readonly number[] = [126079, 117996, 117516, 126083, 126081, 126080];

/** Only users with all of these roles see the CVs of job seekers. */
export const CV_VISIBLE_ROLES: readonly string[] = ['authenticated user', 'administrator'];

/** Ids of company types whose job ads need no logo. */
export const OPTIONAL_COMPANY_LOGO: readonly string[] = ['114466'];

export const IMAGES_EXT: readonly string[] = [
  'image/jpeg',
  'image/jpg',
  'image/png',
  'image/heic',
  'image/heif',
  'image/gif',
];
