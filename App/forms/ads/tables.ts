import { IFieldTypes } from '@/config/AdFormConstants';
import { CATEGORIES_IDS, SERVICE_POR_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { FieldRules, FormFieldSpec, FormStepSpec } from '@/forms/formSpec';
import { price } from './checks';
import {
  adType,
  choice,
  description,
  distance,
  location,
  mail,
  NUMBERS,
  phone,
  tick,
  title,
  typed,
  upload,
  userName,
  withoutCommas,
} from './fields';
import { applyFields, employerFields, jobFields, seekerDetails, seekerFields } from './jobForms';
import { addressFields } from './locationFields';
import type { FormTable } from './lookupFormStep';
import { ML_PROPERTY, type PropertyField } from './propertyForms';
import { carContacts, carDetails, carFields, carPapers, deviceFields, otherVehicleFields } from './vehicleForms';

// Each form is written once, and hangs on the paths of all types that it serves.

const { Vehicles, MobileDevices, Classifieds, Items, Services, Jobs, JobSeeker } = CATEGORIES_IDS;
const { Properties, CommercialProperties, InternationalProperties } = CATEGORIES_IDS;
const { Cars } = SUB_CATEGORIES_IDS;

const MOTORCYCLES = [103001, 103006];
const HEAVY = 106646;
const OTHERS = [106566, 103116, 115656, 103101, 125656];

const ITEMS = [
  103161, 106426, 103156, 103151, 103176, 103171, 103096, 103121, 103111, 103106, 103126, 103396, 103136, 103141,
  103146, 115291, 103166, 103181, 103186, 103201, 103191, 103196, 103206, 103211, 103216,
];
const SERVICES = [
  103011, 103016, 103021, 103026, 103031, 103036, 103041, 103046, 103051, 103056, 103061, 103066, 103071, 103076,
  103081, 103086, 103091, 114786, 114791, 114946, 115211, 118341, 118336, 114921, 123566, 126043, 125796,
];
/** Of jobs, and of those who look for one. */
const ROLES = [
  115636, 115766, 115836, 115871, 116001, 116131, 116256, 116396, 116441, 116531, 116661, 116791, 116881, 116926,
  116956, 117341, 117471, 117516, 117591, 117596, 117736, 117821, 117996, 126078, 126079, 126080, 126081, 126082,
  126083,
];

type Fields = readonly FormFieldSpec[];

const on = (types: readonly number[] | number, form: FormStepSpec): FormTable =>
  Object.fromEntries([types].flat().map((type) => [type, form]));

/** The one type of vehicles whose price may be 0. */
const PARTS = 103101;

const priced = (mostCharacters: number, tooLong: string, rulesIn?: FormFieldSpec['rulesIn']) =>
  typed(
    'price',
    'price',
    {
      required: 'priceError',
      min: { value: 1, message: 'zeroPriceError' },
      validate: price(mostCharacters, tooLong),
    },
    NUMBERS,
    { rightText: 'currency', thousandSeparator: true, setValueAs: withoutCommas, rulesIn },
  );

/** What a price is for, as an hour or the whole job, where a type has several. */
const priceType = {
  ...choice('price_type', '', 'priceType', '', { under: ['type'], default_value: 'first' }),
  type: IFieldTypes.RADIO,
} satisfies FormFieldSpec;

const onRequest = tick('price_frequency', 'common:priceOnReq', {
  shownIf: ({ path }) => SERVICE_POR_IDS.includes(Number(path.at(-1))),
});

const plain = { fields: [title(), description(), priced(13, 'maxPriceChar'), location, priceType] };
const words = [
  title({ maxLength: { value: 80, message: 'carTitleMessage' } }),
  description({ maxLength: { value: 5000, message: 'carDescMessage' } }),
] satisfies Fields;
const home = { fields: words };

/** The fields that head the first page, by category. */
export const CommonFields: Readonly<Record<string, FormStepSpec>> = {
  [Vehicles]: {
    fields: [
      ...words,
      priced(
        9,
        'carMaxPriceChar',
        ({ path }): FieldRules =>
          Number(path.at(-1)) === PARTS ? { min: { value: 0, message: 'zeroPriceError' } } : {},
      ),
      priceType,
    ],
  },
  [Properties]: home,
  [CommercialProperties]: home,
  [InternationalProperties]: home,
  [Items]: plain,
  [MobileDevices]: plain,
  [Classifieds]: plain,
  [Services]: {
    fields: [
      title(),
      description(),
      priced(
        13,
        'maxPriceChar',
        ({ values }): FieldRules => (values.price_frequency ? { required: 'startingPriceReq' } : {}),
      ),
      onRequest,
      location,
      priceType,
    ],
  },
};

const justType: FormStepSpec = { fields: [adType] };
const aboutVehicle: FormStepSpec = { title: 'aboutVehicle', fields: otherVehicleFields };
const aboutMobile: FormStepSpec = { title: 'aboutMobile', fields: deviceFields };

/** The fields that a type has of its own on the first page. */
export const BasicFields: FormTable = {
  ...ML_PROPERTY.BASIC,
  [Vehicles]: {
    ...on(Cars, { title: 'aboutVehicle', additionalInfo: true, fields: carFields }),
    ...on(MOTORCYCLES, aboutVehicle),
    ...on(HEAVY, { fields: [distance('kilometre', 'kilometers'), adType] }),
    ...on(OTHERS, justType),
  },
  [MobileDevices]: { ...on([7272, 7273], aboutMobile), ...on([7274, 7275, MobileDevices], justType) },
  [Classifieds]: on(Classifieds, justType),
  [Items]: on(ITEMS, justType),
  [Services]: on(SERVICES, justType),
  [Jobs]: on(ROLES, { additionalInfo: true, fields: jobFields }),
  [JobSeeker]: on(ROLES, { additionalInfo: true, fields: seekerFields }),
};

export const PriceFrequencyFields: FormTable = ML_PROPERTY.PRICE_FREQUENCY_FIELDS;

/** The second page, for the types that have more to tell. */
export const OptionalFields: FormTable = {
  ...ML_PROPERTY.OPTIONAL,
  [Vehicles]: on(Cars, { title: 'additionalInfo', fields: carDetails }),
  [Jobs]: on(ROLES, { title: 'employerInfo', fields: employerFields }),
  [JobSeeker]: on(ROLES, { title: 'jobSeekerInfo', fields: seekerDetails }),
};

export const UploadDocFields: FormTable = {
  [Vehicles]: on(Cars, { title: 'insuranceDetails', fields: carPapers }),
};

const pictures = (minImages: number, maxImages = 20): FormStepSpec => ({ minImages, maxImages, fields: [] });

export const ImageInfoFields: FormTable = {
  ...ML_PROPERTY.IMAGE,
  [Vehicles]: {
    ...on(Cars, pictures(4, 25)),
    ...on([...MOTORCYCLES, HEAVY, ...OTHERS], pictures(3)),
    ...on([106566, PARTS], pictures(1)),
  },
  [MobileDevices]: on(MobileDevices, pictures(1)),
  [Classifieds]: on(Classifieds, pictures(1)),
  [Items]: on(ITEMS, pictures(3)),
  [Services]: on(SERVICES, pictures(1)),
  [Jobs]: on(ROLES, pictures(1, 1)),
  [JobSeeker]: on(ROLES, pictures(0, 1)),
};

const reached = [userName, phone, mail('email')] satisfies Fields;
const contacts: FormStepSpec = { title: 'contactInfo', fields: reached };
const contactsOnTop: FormStepSpec = { ...contacts, showTitleOnTop: true };

export const SellerInfoFields: FormTable = {
  ...ML_PROPERTY.SELLER,
  [Vehicles]: {
    ...on(Cars, { title: 'contactInfo', fields: carContacts }),
    ...on([...MOTORCYCLES, HEAVY, ...OTHERS], {
      title: 'contactInfo',
      fields: [location, ...reached],
    }),
  },
  [MobileDevices]: on(MobileDevices, contacts),
  [Classifieds]: on(Classifieds, contacts),
  [Items]: on(ITEMS, contactsOnTop),
  [Services]: on(SERVICES, contactsOnTop),
  [Jobs]: on(ROLES, { title: 'applyInfo', showTitleOnTop: true, fields: applyFields }),
  [JobSeeker]: on(ROLES, contacts),
};

/** What the form of an ad holds beside its rows: the address, which the map asks for, and the pictures. */
export const besideFields = [...addressFields, upload('images', '', '')] satisfies Fields;

// All fields that the form of each kind of ad may have. The code that fills and reads forms is typed by these.

type Of<Form extends Fields> = Form[number];
type Words = Of<typeof words>;
type Beside = Of<typeof besideFields>;
type Images = Extract<Beside, FormFieldSpec<'images'>>;
type CarOwn = Of<typeof carFields> | Of<typeof carDetails> | Of<typeof carPapers> | Of<typeof carContacts>;
type ThingOwn = Of<typeof otherVehicleFields> | Of<typeof deviceFields> | Of<typeof reached> | typeof onRequest;

export type CarField = Words | ReturnType<typeof priced> | CarOwn | Images;
export type HomeField = Words | PropertyField | Beside;
export type ThingField = Of<typeof plain.fields> | ThingOwn | Beside;
export type JobField = Of<typeof jobFields> | Of<typeof employerFields> | Of<typeof applyFields> | Images;
export type SeekerField = Of<typeof seekerFields> | Of<typeof seekerDetails> | Of<typeof reached> | Images;
