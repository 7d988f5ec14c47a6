import { phoneInputProps } from '@/components/inputs/phoneInputProps';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import {
  type FieldRules,
  type FieldValue,
  type FormFieldSpec,
  type FormModelState,
  type FormStepSpec,
  getSelectedId,
  getSelectedOptions,
} from '@/forms/formSpec';
import { createLocalPhoneValidator } from '@/utils/phoneNumber';
import {
  alwaysTrue,
  checkboxField,
  checkMarkIcon,
  clearFields,
  location,
  locationPickerField,
  mail,
  NUMERIC_INPUT_PROPS,
  pickerField,
  radioField,
  stripCommas,
  textField,
  trim,
} from './fields';
import { parsePropertyLocationId } from './locationFields';
import type { FormStepTree } from './lookupFormStep';
import { createNotBlankValidator, createPriceValidator, referenceNumber, squareMeters } from './validators';

const { BASIC, SUPER_USER } = PROPERTIES_USER_TYPE;

const getCoordinates = (value: FieldValue) => {
  const [longitude, latitude] = getSelectedOptions(value)[0]?.coordinates ?? [];
  return latitude && longitude ? { latitude: Number(latitude), longitude: Number(longitude) } : {};
};

/** Defines a picker with the options yes and no, whose ids are 1 and 0. Requests need a boolean instead. */
const yesNoField = <Name extends string>(name: Name, label: string) =>
  pickerField(name, {
    label,
    dataKey: label,
    toPayload: (value: FieldValue) => ({ [name]: Boolean(Number(getSelectedId(value))) }),
  });

const fieldsByName = {
  readyToMove: checkboxField('readyToMove', { label: 'property_readyToMove' }),
  location: {
    ...location,
    dataKey: 'location',
    toPayload: (value: FieldValue) => {
      const { areaId, zoneId, cityId } = parsePropertyLocationId(getSelectedId(value));
      return { ...getCoordinates(value), areaId, zoneId, cityId };
    },
  },
  country: pickerField('countryId', {
    label: 'country',
    dataKey: 'country',
    required: 'missingCountry',
    getDependentValues: clearFields('cityId'),
  }),
  city: locationPickerField('cityId', {
    label: 'city',
    dataKey: 'city',
    required: 'missingCity',
    parentFields: ['countryId'],
    dependency: { parentValues: [{ id: 'countryId', message: 'chooseCountry' }] },
    toPayload: (value: FieldValue) => ({ ...getCoordinates(value), cityId: getSelectedId(value) }),
  }),
  kind: pickerField('realEstateTypeId', {
    label: 'real_estate_type',
    dataKey: 'realEstateType',
    required: 'estateTypeError',
  }),
  furnishing: pickerField('furnishingId', {
    label: 'property_furnish',
    dataKey: 'furnishing',
    required: 'furnishTypeError',
  }),
  bedrooms: pickerField('bedroomId', { label: 'property_bedrooms', dataKey: 'bedroom', required: 'bedroomsError' }),
  bathrooms: pickerField('bathroomId', { label: 'property_bathrooms', dataKey: 'bathroom', required: 'bathroomError' }),

  features: pickerField('features', { label: 'property_features', dataKey: 'feature', multiSelect: true }),
  kitchen: pickerField('kitchenId', { label: 'kitchens', dataKey: 'kitchen' }),
  parking: pickerField('parkingId', { label: 'parking', dataKey: 'parking' }),
  ac: pickerField('acTypeId', { label: 'ac', dataKey: 'acType' }),
  kahramaa: yesNoField('hasKahramaa', 'kahramaa'),
  internet: yesNoField('hasInternet', 'internet'),
  gender: pickerField('genderId', { label: 'gender', dataKey: 'gender', required: 'missingGender' }),
  fittings: pickerField('fittingsId', { label: 'fittings', dataKey: 'fittings', required: 'missingFittings' }),
  freeMonth: pickerField('freeMonthId', { label: 'freeMonths', dataKey: 'freeMonth' }),
  size: textField('squareMeters', {
    label: 'square_meter',
    rules: {
      min: { value: 1, message: 'zeroSquareError' },
      pattern: { value: /^[\d,]*(\.\d{1,2})?$/, message: 'SquareMeterDecimalValue' },
      validate: squareMeters,
    },
    input: NUMERIC_INPUT_PROPS,
    rightText: 'sqm',
    thousandSeparator: true,
    setValueAs: stripCommas,
  }),
  reference: textField('referenceNumber', {
    label: 'referenceNumber',
    rules: {
      maxLength: { value: 30, message: 'referenceMaxMessage' },
      pattern: { value: /^[A-Z\d_-]*$/, message: 'referenceCapitalValue' },
      validate: referenceNumber,
    },
    input: { autoCapitalize: 'characters', autoCorrect: false, returnKeyType: 'done' },
    setValueAs: trim,
    shownIf: ({ userType }) => userType !== BASIC,
  }),

  period: pickerField('rentalPeriodId', { label: 'rental_period', dataKey: 'rentalPeriod', required: 'missingRental' }),
  deposit: pickerField('depositId', { label: 'deposit', dataKey: 'deposit' }),
  commission: pickerField('commissionId', { label: 'commission', dataKey: 'commission' }),
  downpayment: pickerField('downpaymentId', { label: 'downPayment', dataKey: 'downpayment' }),
  price: textField('price', {
    label: 'price',
    rules: {
      required: 'priceError',
      min: { value: 1, message: 'zeroPriceError' },
      validate: createPriceValidator({ maxLength: 10, tooLong: 'carMaxPriceChar' }),
    },
    input: { ...NUMERIC_INPUT_PROPS, keyboardType: 'number-pad', inputMode: 'numeric' },
    rightText: 'currency',
    thousandSeparator: true,
    setValueAs: stripCommas,
  }),
  frequency: radioField('priceFrequencyId', {
    label: '',
    dataKey: 'priceFrequency',
    required: 'missingPriceFrequency',
    default_value: 'first',
    allowsNoOptions: true,
  }),
} satisfies Record<string, FormFieldSpec>;

type FieldKey = keyof typeof fieldsByName;
const getFields = (...names: FieldKey[]) => names.map((name) => fieldsByName[name]);

const RENTED_HOME = getFields('location', 'kind', 'furnishing', 'bedrooms', 'bathrooms');
const SOLD_HOME = getFields('readyToMove', 'location', 'kind', 'furnishing', 'bedrooms', 'bathrooms');
const OFFICE = getFields('location', 'kind', 'furnishing', 'bathrooms');
const LAND = getFields('location');
const SOLD_PLACE = getFields('readyToMove', 'location');
const SOLD_SHOP = getFields('readyToMove', 'location', 'kind');
const HOME_ABROAD = getFields('readyToMove', 'country', 'city', 'kind', 'furnishing', 'bedrooms', 'bathrooms');

const SOLD_HOME_DETAILS = getFields('features', 'kitchen', 'parking', 'ac', 'size', 'reference');
const CAMP_DETAILS = getFields('features', 'ac', 'kahramaa', 'internet', 'size', 'reference', 'freeMonth');
const OFFICE_DETAILS = getFields('features', 'kitchen', 'parking', 'ac', 'kahramaa', 'internet', 'size', 'reference');
const HOME_DETAILS = [...OFFICE_DETAILS, ...getFields('freeMonth')];
const SOLD_OFFICE_DETAILS = getFields('features', 'parking', 'ac', 'fittings', 'size', 'reference');
const SOLD_HALL_DETAILS = getFields('ac', 'fittings', 'size', 'reference');
const BUSINESS_DETAILS = getFields('parking', 'ac', 'fittings', 'size', 'reference');
const SIZE = getFields('size', 'reference');

const RENT = getFields('period', 'deposit', 'commission', 'price', 'frequency');
const SALE = getFields('downpayment', 'commission', 'price');
const SALE_WITH_DEPOSIT = getFields('downpayment', 'deposit', 'commission', 'price');

const { Properties, CommercialProperties, InternationalProperties } = CATEGORIES_IDS;

type Fields = readonly FormFieldSpec[];

type PropertyFormFields = readonly [basic: Fields, additional: Fields, pricing: Fields];

/**
 * The fields of each property form. The nested levels are keyed by the id of the app's category, the id of the back
 * end's category (such as "for rent") and the id of the property type.
 */
const fieldsByCategory: Record<number, Record<number, Record<number, PropertyFormFields>>> = {
  [Properties]: {
    1: {
      1: [RENTED_HOME, HOME_DETAILS, RENT],
      2: [RENTED_HOME, HOME_DETAILS, RENT],
      3: [RENTED_HOME, HOME_DETAILS, getFields('period', 'deposit', 'price', 'frequency')],
      4: [
        RENTED_HOME,
        getFields('features', 'kitchen', 'parking', 'ac', 'kahramaa', 'internet', 'gender', 'size'),
        getFields('period', 'deposit', 'commission', 'price'),
      ],
    },
    3: {
      14: [SOLD_HOME, SOLD_HOME_DETAILS, SALE],
      15: [SOLD_HOME, SOLD_HOME_DETAILS, SALE],
      16: [getFields('readyToMove', 'location', 'furnishing'), getFields('parking', 'reference'), SALE_WITH_DEPOSIT],
      29: [SOLD_PLACE, SIZE, SALE],
    },
  },
  [CommercialProperties]: {
    2: {
      5: [getFields('location', 'kind', 'furnishing'), HOME_DETAILS, RENT],
      6: [
        getFields('location', 'furnishing'),
        getFields('features', 'kitchen', 'ac', 'kahramaa', 'internet', 'size', 'reference', 'freeMonth'),
        RENT,
      ],
      7: [getFields('location', 'furnishing', 'bedrooms', 'bathrooms'), CAMP_DETAILS, RENT],
      8: [LAND, SIZE, RENT],
      9: [getFields('location', 'bathrooms'), CAMP_DETAILS, getFields('period', 'price', 'frequency')],
      10: [RENTED_HOME, getFields('kitchen', 'parking', 'ac', 'kahramaa', 'internet', 'size', 'reference'), RENT],
      11: [OFFICE, OFFICE_DETAILS, RENT],
      12: [
        getFields('location', 'kind'),
        getFields('parking', 'ac', 'kahramaa', 'internet', 'fittings', 'size', 'reference'),
        RENT,
      ],
      13: [OFFICE, OFFICE_DETAILS, RENT],
    },
    4: {
      17: [SOLD_PLACE, SOLD_OFFICE_DETAILS, SALE],
      18: [SOLD_SHOP, SOLD_OFFICE_DETAILS, SALE],
      19: [SOLD_PLACE, SOLD_HALL_DETAILS, SALE],
      20: [getFields('readyToMove', 'location', 'bedrooms', 'bathrooms'), SOLD_HALL_DETAILS, SALE],
      21: [SOLD_PLACE, SIZE, SALE],
      22: [SOLD_SHOP, BUSINESS_DETAILS, SALE_WITH_DEPOSIT],
      23: [SOLD_SHOP, SOLD_OFFICE_DETAILS, SALE],
      24: [SOLD_SHOP, BUSINESS_DETAILS, SALE_WITH_DEPOSIT],
    },
  },
  [InternationalProperties]: {
    5: {
      25: [HOME_ABROAD, SOLD_HOME_DETAILS, SALE],
      27: [HOME_ABROAD, SOLD_HOME_DETAILS, SALE],
      28: [getFields('readyToMove', 'country', 'city'), SIZE, SALE],
    },
  },
};

/** A super user posts for the agents of a company, and selects whose contact details are shown. */
const isSuperUser = ({ userType }: FormModelState) => userType === SUPER_USER;

type PhoneMessages = Record<'required' | 'missingCode' | 'invalid', string>;

const createPhoneRules = ({ required, missingCode, invalid }: PhoneMessages): FieldRules => ({
  required,
  validate: createLocalPhoneValidator({ missingCode, invalid, firstDigit: '[03-7]' }),
});

const MAX_EMAIL_LENGTH = 50;

const contactFields = [
  pickerField('userId', {
    label: 'userAgent',
    dataKey: 'agent',
    required: 'agentError',
    mandatoryOption: true,
    shownIf: isSuperUser,
  }),
  textField('userName', {
    label: 'user',
    rules: { required: 'invalidUser', validate: createNotBlankValidator('invalidUser') },
    lockedIf: alwaysTrue,
    toPayload: () => ({}),
  }),
  textField('contactMobile', {
    label: 'phone',
    rules: createPhoneRules({
      required: 'phoneError',
      missingCode: 'qatarPhonePrefixMissing',
      invalid: 'invalidPhone',
    }),
    input: phoneInputProps,
    setValueAs: trim,
    rightIcon: checkMarkIcon,
  }),
  textField('contactWhatsapp', {
    label: 'whatsApp',
    rules: createPhoneRules({
      required: 'whatsAppError',
      missingCode: 'qatarWhatsappPrefixMissing',
      invalid: 'invalidWhatsApp',
    }),
    input: phoneInputProps,
    setValueAs: trim,
    rightIcon: checkMarkIcon,
  }),
  {
    ...mail('contactEmail'),
    getRules: (): FieldRules => ({
      validate: (address) => (address.length > MAX_EMAIL_LENGTH ? 'invalidEmail' : undefined),
    }),
  },
] satisfies Fields;

export type PropertySpecificField = (typeof fieldsByName)[FieldKey] | (typeof contactFields)[number];

const sellerStep: FormStepSpec = { title: 'contactInfo', fields: contactFields };
const pictureStep: FormStepSpec = { minImages: 5, maxImages: 25, fields: [] };

const mapValues = <Value, Result>(table: Record<number, Value>, convert: (value: Value) => Result) =>
  Object.fromEntries(Object.entries(table).map(([id, value]) => [id, convert(value)]));

/** Creates one step of each property form, in a table with the same ids as `fieldsByCategory`. */
function createStepTree(createStep: (form: PropertyFormFields) => FormStepSpec): FormStepTree {
  return mapValues(fieldsByCategory, (formsByBackEndCategory) =>
    mapValues(formsByBackEndCategory, (formsByPropertyType) => mapValues(formsByPropertyType, createStep)),
  );
}

export const ML_PROPERTY = {
  BASIC: createStepTree(([basic]) => ({ title: 'aboutProperty', additionalInfo: true, fields: basic })),
  OPTIONAL: createStepTree(([, additional]) => ({ title: 'additionalInfo', fields: additional })),
  PRICE_FREQUENCY_FIELDS: createStepTree(([, , pricing]) => ({ title: 'pricing', fields: pricing })),
  IMAGE: createStepTree(() => pictureStep),
  SELLER: createStepTree(() => sellerStep),
} satisfies Record<string, FormStepTree>;
