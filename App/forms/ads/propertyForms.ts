import { phoneLook } from '@/components/inputs/phoneLook';
import { IFieldTypes } from '@/config/AdFormConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { PROPERTIES_USER_TYPE } from '@/config/PropertiesConstants';
import {
  entriesOf,
  type FieldRules,
  type FormFieldSpec,
  type FormState,
  type FormStepSpec,
  type FormValue,
  pickedId,
} from '@/forms/formSpec';
import { numberOfQatar } from '@/utils/phoneNumber';
import { notBlank, price, referenceNumber, squareMeters } from './checks';
import {
  always,
  choice,
  emptying,
  location,
  mail,
  NUMBERS,
  place,
  seen,
  tick,
  trim,
  typed,
  withoutCommas,
} from './fields';
import { idsIn } from './locationFields';
import type { FormTable } from './lookupFormStep';

const { BASIC, SUPER_USER } = PROPERTIES_USER_TYPE;

/** Longitude comes before latitude. */
const pointOf = (value: FormValue) => {
  const [longitude, latitude] = entriesOf(value)[0]?.coordinates ?? [];
  return latitude && longitude ? { latitude: Number(latitude), longitude: Number(longitude) } : {};
};

/** A yes or no that is picked from a list: its ids are 1 and 0. */
const yesOrNo = <Name extends string>(name: Name, label: string) =>
  choice(name, label, label, '', {
    sends: (value: FormValue) => ({ [name]: Boolean(Number(pickedId(value))) }),
  });

const fields = {
  readyToMove: tick('readyToMove', 'property_readyToMove'),
  location: {
    ...location,
    dataKey: 'location',
    // The id of a place is made of three.
    sends: (value: FormValue) => {
      const { areaId, zoneId, cityId } = idsIn(pickedId(value));
      return { ...pointOf(value), areaId, zoneId, cityId };
    },
  },
  country: choice('countryId', 'country', 'country', 'missingCountry', { sets: emptying('cityId') }),
  city: place('cityId', 'city', 'city', 'missingCity', {
    under: ['countryId'],
    dependency: { parentValues: [{ id: 'countryId', message: 'chooseCountry' }] },
    sends: (value: FormValue) => ({ ...pointOf(value), cityId: pickedId(value) }),
  }),
  kind: choice('realEstateTypeId', 'real_estate_type', 'realEstateType', 'estateTypeError'),
  furnishing: choice('furnishingId', 'property_furnish', 'furnishing', 'furnishTypeError'),
  bedrooms: choice('bedroomId', 'property_bedrooms', 'bedroom', 'bedroomsError'),
  bathrooms: choice('bathroomId', 'property_bathrooms', 'bathroom', 'bathroomError'),

  features: choice('features', 'property_features', 'feature', '', { multiSelect: true }),
  kitchen: choice('kitchenId', 'kitchens', 'kitchen'),
  parking: choice('parkingId', 'parking', 'parking'),
  ac: choice('acTypeId', 'ac', 'acType'),
  kahramaa: yesOrNo('hasKahramaa', 'kahramaa'),
  internet: yesOrNo('hasInternet', 'internet'),
  gender: choice('genderId', 'gender', 'gender', 'missingGender'),
  fittings: choice('fittingsId', 'fittings', 'fittings', 'missingFittings'),
  freeMonth: choice('freeMonthId', 'freeMonths', 'freeMonth'),
  size: typed(
    'squareMeters',
    'square_meter',
    {
      min: { value: 1, message: 'zeroSquareError' },
      pattern: { value: /^[\d,]*(\.\d{1,2})?$/, message: 'SquareMeterDecimalValue' },
      validate: squareMeters,
    },
    NUMBERS,
    { rightText: 'sqm', setValueAs: withoutCommas },
  ),
  reference: typed(
    'referenceNumber',
    'referenceNumber',
    {
      maxLength: { value: 30, message: 'referenceMaxMessage' },
      pattern: { value: /^[A-Z\d_-]*$/, message: 'referenceCapitalValue' },
      validate: referenceNumber,
    },
    { autoCapitalize: 'characters', autoCorrect: false, returnKeyType: 'done' },
    { setValueAs: trim, shownIf: ({ userType }) => userType !== BASIC },
  ),

  period: choice('rentalPeriodId', 'rental_period', 'rentalPeriod', 'missingRental'),
  deposit: choice('depositId', 'deposit', 'deposit'),
  commission: choice('commissionId', 'commission', 'commission'),
  downpayment: choice('downpaymentId', 'downPayment', 'downpayment'),
  price: typed(
    'price',
    'price',
    {
      required: 'priceError',
      min: { value: 1, message: 'zeroPriceError' },
      validate: price(10, 'carMaxPriceChar'),
    },
    { ...NUMBERS, keyboardType: 'number-pad', inputMode: 'numeric' },
    { rightText: 'currency', thousandSeparator: true, setValueAs: withoutCommas },
  ),
  frequency: {
    ...choice('priceFrequencyId', '', 'priceFrequency', 'missingPriceFrequency', {
      default_value: 'first',
      mayBeEmpty: true,
    }),
    type: IFieldTypes.RADIO,
  },
} satisfies Record<string, FormFieldSpec>;

type Name = keyof typeof fields;
const named = (...names: Name[]) => names.map((name) => fields[name]);

const RENTED_HOME = named('location', 'kind', 'furnishing', 'bedrooms', 'bathrooms');
const SOLD_HOME = named('readyToMove', 'location', 'kind', 'furnishing', 'bedrooms', 'bathrooms');
const OFFICE = named('location', 'kind', 'furnishing', 'bathrooms');
const LAND = named('location');
const SOLD_PLACE = named('readyToMove', 'location');
const SOLD_SHOP = named('readyToMove', 'location', 'kind');
const HOME_ABROAD = named('readyToMove', 'country', 'city', 'kind', 'furnishing', 'bedrooms', 'bathrooms');

const HOME_DETAILS = named(
  ...(['features', 'kitchen', 'parking', 'ac', 'kahramaa', 'internet', 'size', 'reference', 'freeMonth'] as const),
);
const SOLD_HOME_DETAILS = named('features', 'kitchen', 'parking', 'ac', 'size', 'reference');
const CAMP_DETAILS = named('features', 'ac', 'kahramaa', 'internet', 'size', 'reference', 'freeMonth');
const OFFICE_DETAILS = named('features', 'kitchen', 'parking', 'ac', 'kahramaa', 'internet', 'size', 'reference');
const SOLD_OFFICE_DETAILS = named('features', 'parking', 'ac', 'fittings', 'size', 'reference');
const SOLD_HALL_DETAILS = named('ac', 'fittings', 'size', 'reference');
const BUSINESS_DETAILS = named('parking', 'ac', 'fittings', 'size', 'reference');
const SIZE = named('size', 'reference');

const RENT = named('period', 'deposit', 'commission', 'price', 'frequency');
const SALE = named('downpayment', 'commission', 'price');
const SALE_WITH_DEPOSIT = named('downpayment', 'deposit', 'commission', 'price');

const { Properties, CommercialProperties, InternationalProperties } = CATEGORIES_IDS;

type Fields = readonly FormFieldSpec[];

/** By category, by the back end's own category, by type of property: what its three groups of fields ask for. */
const forms: Record<
  number,
  Record<number, Record<number, readonly [basic: Fields, additional: Fields, pricing: Fields]>>
> = {
  [Properties]: {
    1: {
      1: [RENTED_HOME, HOME_DETAILS, RENT],
      2: [RENTED_HOME, HOME_DETAILS, RENT],
      3: [RENTED_HOME, HOME_DETAILS, named('period', 'deposit', 'price', 'frequency')],
      4: [
        RENTED_HOME,
        named('features', 'kitchen', 'parking', 'ac', 'kahramaa', 'internet', 'gender', 'size'),
        named('period', 'deposit', 'commission', 'price'),
      ],
    },
    3: {
      14: [SOLD_HOME, SOLD_HOME_DETAILS, SALE],
      15: [SOLD_HOME, SOLD_HOME_DETAILS, SALE],
      16: [named('readyToMove', 'location', 'furnishing'), named('parking', 'reference'), SALE_WITH_DEPOSIT],
      29: [SOLD_PLACE, SIZE, SALE],
    },
  },
  [CommercialProperties]: {
    2: {
      5: [named('location', 'kind', 'furnishing'), HOME_DETAILS, RENT],
      6: [
        named('location', 'furnishing'),
        named('features', 'kitchen', 'ac', 'kahramaa', 'internet', 'size', 'reference', 'freeMonth'),
        RENT,
      ],
      7: [named('location', 'furnishing', 'bedrooms', 'bathrooms'), CAMP_DETAILS, RENT],
      8: [LAND, SIZE, RENT],
      9: [named('location', 'bathrooms'), CAMP_DETAILS, named('period', 'price', 'frequency')],
      10: [RENTED_HOME, named('kitchen', 'parking', 'ac', 'kahramaa', 'internet', 'size', 'reference'), RENT],
      11: [OFFICE, OFFICE_DETAILS, RENT],
      12: [
        named('location', 'kind'),
        named('parking', 'ac', 'kahramaa', 'internet', 'fittings', 'size', 'reference'),
        RENT,
      ],
      13: [OFFICE, OFFICE_DETAILS, RENT],
    },
    4: {
      17: [SOLD_PLACE, SOLD_OFFICE_DETAILS, SALE],
      18: [SOLD_SHOP, SOLD_OFFICE_DETAILS, SALE],
      19: [SOLD_PLACE, SOLD_HALL_DETAILS, SALE],
      20: [named('readyToMove', 'location', 'bedrooms', 'bathrooms'), SOLD_HALL_DETAILS, SALE],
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
      28: [named('readyToMove', 'country', 'city'), SIZE, SALE],
    },
  },
};

/** Who posts for a company picks whose profile buyers are given. */
const isForOthers = ({ userType }: FormState) => userType === SUPER_USER;

const numbers = (noNumber: string, noPrefix: string, invalid: string): FieldRules => ({
  required: noNumber,
  validate: numberOfQatar(noPrefix, invalid, '[03-7]'),
});

const LONGEST_ADDRESS = 50;

const contacts = [
  choice('userId', 'userAgent', 'agent', 'agentError', { mandatoryOption: true, shownIf: isForOthers }),
  typed(
    'userName',
    'user',
    { required: 'invalidUser', validate: notBlank('invalidUser') },
    {},
    // Its server has it from the account.
    { lockedIf: always, sends: () => ({}) },
  ),
  typed('contactMobile', 'phone', numbers('phoneError', 'qatarPhonePrefixMissing', 'invalidPhone'), phoneLook, {
    setValueAs: trim,
    rightIcon: seen,
  }),
  typed(
    'contactWhatsapp',
    'whatsApp',
    numbers('whatsAppError', 'qatarWhatsappPrefixMissing', 'invalidWhatsApp'),
    phoneLook,
    { setValueAs: trim, rightIcon: seen },
  ),
  {
    ...mail('contactEmail'),
    rulesIn: (): FieldRules => ({
      validate: (address) => (address.length > LONGEST_ADDRESS ? 'invalidEmail' : undefined),
    }),
  },
] satisfies Fields;

/** What the form of a property may ask for, beside what all ads have. */
export type PropertyField = (typeof fields)[Name] | (typeof contacts)[number];

const seller: FormStepSpec = { title: 'contactInfo', fields: contacts };
const pictures: FormStepSpec = { minImages: 5, maxImages: 25, fields: [] };

const sectionOf = (make: (form: readonly [Fields, Fields, Fields]) => FormStepSpec): FormTable =>
  Object.fromEntries(
    Object.entries(forms).map(([category, kinds]) => [
      category,
      Object.fromEntries(
        Object.entries(kinds).map(([kind, types]) => [
          kind,
          Object.fromEntries(Object.entries(types).map(([type, form]) => [type, make(form)])),
        ]),
      ),
    ]),
  );

export const ML_PROPERTY = {
  BASIC: sectionOf(([basic]) => ({ title: 'aboutProperty', additionalInfo: true, fields: basic })),
  OPTIONAL: sectionOf(([, additional]) => ({ title: 'additionalInfo', fields: additional })),
  PRICE_FREQUENCY_FIELDS: sectionOf(([, , pricing]) => ({ title: 'pricing', fields: pricing })),
  IMAGE: sectionOf(() => pictures),
  SELLER: sectionOf(() => seller),
} satisfies Record<string, FormTable>;
