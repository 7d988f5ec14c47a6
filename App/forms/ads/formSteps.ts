import { CATEGORIES_IDS, SERVICE_POR_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { FieldRules, FormFieldSpec, FormStepSpec } from '@/forms/formSpec';
import {
  adType,
  checkboxField,
  description,
  location,
  mail,
  mileageField,
  NUMERIC_INPUT_PROPS,
  phone,
  radioField,
  stripCommas,
  textField,
  title,
  uploadField,
  userName,
} from './fields';
import {
  employerFields,
  jobApplicationFields,
  jobFields,
  jobSeekerFirstPageFields,
  jobSeekerSecondPageFields,
} from './jobForms';
import { addressFields } from './locationFields';
import type { FormStepTree } from './lookupFormStep';
import { ML_PROPERTY, type PropertySpecificField } from './propertyForms';
import { createPriceValidator } from './validators';
import {
  carAdditionalInfoFields,
  carContactFields,
  carDocumentFields,
  carFirstPageFields,
  mobileDeviceFields,
  motorcycleAndClassicCarFields,
} from './vehicleForms';

const { Vehicles, MobileDevices, Classifieds, Items, Services, Jobs, JobSeeker } = CATEGORIES_IDS;
const { Properties, CommercialProperties, InternationalProperties } = CATEGORIES_IDS;
const { Cars } = SUB_CATEGORIES_IDS;

// The next constants are ids of sub-categories. Those in one array have the same fields.
const MOTORCYCLES_AND_CLASSIC_CARS = [103001, 103006];
const HEAVY_VEHICLES = 106646;
const OTHER_VEHICLES = [106566, 103116, 115656, 103101, 125656];

const ITEMS = [
  103161, 106426, 103156, 103151, 103176, 103171, 103096, 103121, 103111, 103106, 103126, 103396, 103136, 103141,
  103146, 115291, 103166, 103181, 103186, 103201, 103191, 103196, 103206, 103211, 103216,
];
const SERVICES = [
  103011, 103016, 103021, 103026, 103031, 103036, 103041, 103046, 103051, 103056, 103061, 103066, 103071, 103076,
  103081, 103086, 103091, 114786, 114791, 114946, 115211, 118341, 118336, 114921, 123566, 126043, 125796,
];
/** IDs of the job roles: the sub-categories of the categories "Jobs" and "Job seekers". */
const ROLES = [
  115636, 115766, 115836, 115871, 116001, 116131, 116256, 116396, 116441, 116531, 116661, 116791, 116881, 116926,
  116956, 117341, 117471, 117516, 117591, 117596, 117736, 117821, 117996, 126078, 126079, 126080, 126081, 126082,
  126083,
];

type Fields = readonly FormFieldSpec[];

/** Creates a table that maps each of these sub-categories to the same form step. */
const assignTo = (subCategoryIds: readonly number[] | number, step: FormStepSpec): FormStepTree =>
  Object.fromEntries([subCategoryIds].flat().map((id) => [id, step]));

/** Vehicle parts: the only sub-category of vehicles that allows a price of 0. */
const PARTS = 103101;

interface PriceSettings {
  maxLength: number;
  /** The error message for a price with more characters. */
  tooLong: string;
  getRules?: FormFieldSpec['getRules'];
}

const priceField = ({ maxLength, tooLong, getRules }: PriceSettings) =>
  textField('price', {
    label: 'price',
    rules: {
      required: 'priceError',
      min: { value: 1, message: 'zeroPriceError' },
      validate: createPriceValidator({ maxLength, tooLong }),
    },
    input: NUMERIC_INPUT_PROPS,
    rightText: 'currency',
    thousandSeparator: true,
    setValueAs: stripCommas,
    getRules,
  });

/**
 * Lets the user select the unit of the price, such as "per hour". Only shown in sub-categories that have price units.
 */
const priceTypeField = radioField('price_type', {
  label: '',
  dataKey: 'priceType',
  parentFields: ['type'],
  default_value: 'first',
});

const priceOnRequest = checkboxField('price_frequency', {
  label: 'common:priceOnReq',
  shownIf: ({ path }) => SERVICE_POR_IDS.includes(Number(path.at(-1))),
});

const classifiedStep = {
  fields: [title(), description(), priceField({ maxLength: 13, tooLong: 'maxPriceChar' }), location, priceTypeField],
};
const textFields = [
  title({ maxLength: { value: 80, message: 'carTitleMessage' } }),
  description({ maxLength: { value: 5000, message: 'carDescMessage' } }),
] satisfies Fields;
const propertyStep = { fields: textFields };

/** The first section of the form's first page, keyed by category id. */
export const CommonFields: Readonly<Record<string, FormStepSpec>> = {
  [Vehicles]: {
    fields: [
      ...textFields,
      priceField({
        maxLength: 9,
        tooLong: 'carMaxPriceChar',
        getRules: ({ path }): FieldRules =>
          Number(path.at(-1)) === PARTS ? { min: { value: 0, message: 'zeroPriceError' } } : {},
      }),
      priceTypeField,
    ],
  },
  [Properties]: propertyStep,
  [CommercialProperties]: propertyStep,
  [InternationalProperties]: propertyStep,
  [Items]: classifiedStep,
  [MobileDevices]: classifiedStep,
  [Classifieds]: classifiedStep,
  [Services]: {
    fields: [
      title(),
      description(),
      priceField({
        maxLength: 13,
        tooLong: 'maxPriceChar',
        getRules: ({ values }): FieldRules => (values.price_frequency ? { required: 'startingPriceReq' } : {}),
      }),
      priceOnRequest,
      location,
      priceTypeField,
    ],
  },
};

const adTypeStep: FormStepSpec = { fields: [adType] };
const vehicleStep: FormStepSpec = { title: 'aboutVehicle', fields: motorcycleAndClassicCarFields };
const mobileStep: FormStepSpec = { title: 'aboutMobile', fields: mobileDeviceFields };

/** The section with the sub-category's own fields, on the form's first page. */
export const BasicFields: FormStepTree = {
  ...ML_PROPERTY.BASIC,
  [Vehicles]: {
    ...assignTo(Cars, { title: 'aboutVehicle', additionalInfo: true, fields: carFirstPageFields }),
    ...assignTo(MOTORCYCLES_AND_CLASSIC_CARS, vehicleStep),
    ...assignTo(HEAVY_VEHICLES, { fields: [mileageField('kilometre', { label: 'kilometers' }), adType] }),
    ...assignTo(OTHER_VEHICLES, adTypeStep),
  },
  [MobileDevices]: { ...assignTo([7272, 7273], mobileStep), ...assignTo([7274, 7275, MobileDevices], adTypeStep) },
  [Classifieds]: assignTo(Classifieds, adTypeStep),
  [Items]: assignTo(ITEMS, adTypeStep),
  [Services]: assignTo(SERVICES, adTypeStep),
  [Jobs]: assignTo(ROLES, { additionalInfo: true, fields: jobFields }),
  [JobSeeker]: assignTo(ROLES, { additionalInfo: true, fields: jobSeekerFirstPageFields }),
};

export const PriceFrequencyFields: FormStepTree = ML_PROPERTY.PRICE_FREQUENCY_FIELDS;

/** The fields of the second page, for sub-categories that have one. */
export const OptionalFields: FormStepTree = {
  ...ML_PROPERTY.OPTIONAL,
  [Vehicles]: assignTo(Cars, { title: 'additionalInfo', fields: carAdditionalInfoFields }),
  [Jobs]: assignTo(ROLES, { title: 'employerInfo', fields: employerFields }),
  [JobSeeker]: assignTo(ROLES, { title: 'jobSeekerInfo', fields: jobSeekerSecondPageFields }),
};

export const UploadDocFields: FormStepTree = {
  [Vehicles]: assignTo(Cars, { title: 'insuranceDetails', fields: carDocumentFields }),
};

const createPictureStep = ({ min, max = 20 }: { min: number; max?: number }): FormStepSpec => ({
  minImages: min,
  maxImages: max,
  fields: [],
});

export const ImageInfoFields: FormStepTree = {
  ...ML_PROPERTY.IMAGE,
  [Vehicles]: {
    ...assignTo(Cars, createPictureStep({ min: 4, max: 25 })),
    ...assignTo([...MOTORCYCLES_AND_CLASSIC_CARS, HEAVY_VEHICLES, ...OTHER_VEHICLES], createPictureStep({ min: 3 })),
    ...assignTo([106566, PARTS], createPictureStep({ min: 1 })),
  },
  [MobileDevices]: assignTo(MobileDevices, createPictureStep({ min: 1 })),
  [Classifieds]: assignTo(Classifieds, createPictureStep({ min: 1 })),
  [Items]: assignTo(ITEMS, createPictureStep({ min: 3 })),
  [Services]: assignTo(SERVICES, createPictureStep({ min: 1 })),
  [Jobs]: assignTo(ROLES, createPictureStep({ min: 1, max: 1 })),
  [JobSeeker]: assignTo(ROLES, createPictureStep({ min: 0, max: 1 })),
};

const contactFields = [userName, phone, mail('email')] satisfies Fields;
const contactStep: FormStepSpec = { title: 'contactInfo', fields: contactFields };
const contactStepWithTitleOnTop: FormStepSpec = { ...contactStep, showTitleOnTop: true };

export const SellerInfoFields: FormStepTree = {
  ...ML_PROPERTY.SELLER,
  [Vehicles]: {
    ...assignTo(Cars, { title: 'contactInfo', fields: carContactFields }),
    ...assignTo([...MOTORCYCLES_AND_CLASSIC_CARS, HEAVY_VEHICLES, ...OTHER_VEHICLES], {
      title: 'contactInfo',
      fields: [location, ...contactFields],
    }),
  },
  [MobileDevices]: assignTo(MobileDevices, contactStep),
  [Classifieds]: assignTo(Classifieds, contactStep),
  [Items]: assignTo(ITEMS, contactStepWithTitleOnTop),
  [Services]: assignTo(SERVICES, contactStepWithTitleOnTop),
  [Jobs]: assignTo(ROLES, { title: 'applyInfo', showTitleOnTop: true, fields: jobApplicationFields }),
  [JobSeeker]: assignTo(ROLES, contactStep),
};

/**
 * Fields without a row in the form: the address is entered on the map screen, and pictures are added on their own page.
 */
export const addressAndImageFields = [...addressFields, uploadField('images', { label: '' })] satisfies Fields;

// The types below list the fields of each kind of ad. With them, the compiler checks the field names in the code that
// fills and reads forms.

type FieldOf<Form extends Fields> = Form[number];
type TitleOrDescription = FieldOf<typeof textFields>;
type FieldWithoutRow = FieldOf<typeof addressAndImageFields>;
type ImagesField = Extract<FieldWithoutRow, FormFieldSpec<'images'>>;
type CarSpecificField =
  | FieldOf<typeof carFirstPageFields>
  | FieldOf<typeof carAdditionalInfoFields>
  | FieldOf<typeof carDocumentFields>
  | FieldOf<typeof carContactFields>;
type ClassifiedSpecificField =
  | FieldOf<typeof motorcycleAndClassicCarFields>
  | FieldOf<typeof mobileDeviceFields>
  | FieldOf<typeof contactFields>
  | typeof priceOnRequest;

export type CarField = TitleOrDescription | ReturnType<typeof priceField> | CarSpecificField | ImagesField;
export type PropertyField = TitleOrDescription | PropertySpecificField | FieldWithoutRow;
export type ClassifiedField = FieldOf<typeof classifiedStep.fields> | ClassifiedSpecificField | FieldWithoutRow;
export type JobField =
  FieldOf<typeof jobFields> | FieldOf<typeof employerFields> | FieldOf<typeof jobApplicationFields> | ImagesField;
export type JobSeekerField =
  | FieldOf<typeof jobSeekerFirstPageFields>
  | FieldOf<typeof jobSeekerSecondPageFields>
  | FieldOf<typeof contactFields>
  | ImagesField;
