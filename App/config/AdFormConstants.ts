/** The `type` of a main-site ad. */
export const AdType = { JOB: 'job', JOBSEEKER: 'jobseeker', CLASSIFIED: 'classified', DRAFT: 'drafts' } as const;

/** The family of packages that an ad is offered. */
export const PackagesType = {
  JOB: 'job',
  JOBSEEKER: 'jobseeker',
  PROPERTIES: 'properties',
  REWARDS: 'rewards',
  CLASSIFIED: 'classified',
} as const;

/** Paying to publish an ad, or to promote a published one. */
export const PackageTransaction = { PUBLISH: 'publish', PIN: 'pin' } as const;

/** The steps of the posting wizard that hand over a result. */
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
export type FieldType = (typeof IFieldTypes)[keyof typeof IFieldTypes];

/** The glyph beside a package, by the label shown; any other label has the monthly one. */
export const Packages_Icon = { Day: 'promo-daily', Week: 'promo-weekly', Month: 'promo-monthly' } as const;

/** Numbers that are shown with thousands separators and sent without. */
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

/** Typed fields that become rows of the detail table. */
export const INPUT_FIELDS_DETAIL_ARRAY: readonly string[] = ['referenceNumber', 'squareMeters', 'kilometre', 'milage'];

/** Fields that an ad carries beside its detail rows, and under which name. */
export const FIELDS_OUTSIDE_DETAIL: readonly string[] = ['field_cl_type'];
export const FIELDS_OUTSIDE_DETAIL_ID = { field_cl_type: 'ad_type' } as const;

/** Choices that get no row in the detail table. */
export const HIDE_DETAIL_VALUES: readonly string[] = ['price_visibility', 'price_frequency', 'country', 'locationId'];

/** Detail rows, in lower case, that show their whole value; the others stop after two lines. */
export const NO_ELLIPSE: readonly string[] = ['email', 'cv', 'make', 'model'];

/** Job seekers' categories in which the CV may be missing. */
export const CV_OPTIONAL_ARRAY: readonly number[] = [126079, 117996, 117516, 126083, 126081, 126080];

/** Who has all of these roles sees job seekers' CVs. */
export const CV_VISIBLE_ROLES: readonly string[] = ['authenticated user', 'administrator'];

/** Company types, as texts, whose job ads need no logo. */
export const OPTIONAL_COMPANY_LOGO: readonly string[] = ['114466'];

export const IMAGES_EXT: readonly string[] = [
  'image/jpeg',
  'image/jpg',
  'image/png',
  'image/heic',
  'image/heif',
  'image/gif',
];
