import { expect, test } from 'vitest';
import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { FormModel } from '../FormModel';
import type { FieldValue } from '../formSpec';
import {
  BasicFields,
  CommonFields,
  ImageInfoFields,
  OptionalFields,
  PriceFrequencyFields,
  SellerInfoFields,
} from './formSteps';
import { lookupFormStep } from './lookupFormStep';

const { Vehicles, Properties, Items, MobileDevices, Services, Jobs, JobSeeker } = CATEGORIES_IDS;

/** Category ids, from the top-level category down to the sub-category. */
const CAR = [Vehicles, SUB_CATEGORIES_IDS.Cars];
const BOAT = [Vehicles, 103116];
const NUMBER_PLATE = [Vehicles, 106566];
const SPARE_PART = [Vehicles, 103101];
const APARTMENT = [Properties, 1, 1];
const SOFA = [Items, 103161];
const PHONE = [MobileDevices, 7272];
const PAINTER = [Services, 103021];
const ACCOUNTANT = [Jobs, 115636];
const ACCOUNTANT_LOOKING_FOR_WORK = [JobSeeker, 115636];
const NANNY_LOOKING_FOR_WORK = [JobSeeker, 126083];

const findSteps = ([categoryId = 0, ...subCategoryIds]: readonly number[]) => {
  const tables = [BasicFields, OptionalFields, PriceFrequencyFields, SellerInfoFields];
  const steps = tables.map((table) => lookupFormStep(table, categoryId, subCategoryIds));
  return [CommonFields[categoryId], ...steps];
};

function createForm(path: readonly number[]) {
  const fields = findSteps(path).flatMap((step) => step?.fields ?? []);
  return new FormModel(fields, { path, isEditing: false, lockedFields: [] }, () => undefined);
}

test.each<[path: readonly number[], field: string, ...values: [FieldValue, message: string | undefined][]]>([
  [
    CAR,
    'price',
    ['1', undefined],
    ['0', 'zeroPriceError'],
    ['1,000,000,000', 'carMaxPriceChar'],
    ['5x', 'invalidFormat'],
  ],
  [SPARE_PART, 'price', ['0', undefined], ['-1', 'zeroPriceError']],
  [
    SOFA,
    'price',
    ['9,999,999,999,999', undefined],
    ['10,000,000,000,000', 'maxPriceChar'],
    ['0', 'zeroPriceError'],
    ['', 'priceError'],
  ],
  [PAINTER, 'price', ['9,999,999,999,999', undefined], ['10,000,000,000,000', 'maxPriceChar']],
  [
    APARTMENT,
    'price',
    ['9,999,999,999', undefined],
    ['10,000,000,000', 'carMaxPriceChar'],
    ['0', 'zeroPriceError'],
    ['', 'priceError'],
  ],
  [CAR, 'milage', ['0', undefined], ['10,000,000', undefined], ['10,000,001', 'maxKMValue'], ['-1', 'invalidKM']],
  [
    CAR,
    'engineSize',
    ['1', undefined],
    ['8.0', undefined],
    ['8.1', 'carEngineSizeError'],
    ['0,8', 'invalidFormat'],
    ['2.55', 'carEngineSizeDecimalError'],
  ],
  [
    APARTMENT,
    'squareMeters',
    ['1', undefined],
    ['9,999.99', undefined],
    ['10,000', 'maxSquareMeterValue'],
    ['0.5', 'zeroSquareError'],
  ],
  [
    APARTMENT,
    'referenceNumber',
    ['AB_12-3 ', undefined],
    [' ', undefined],
    ['ab', 'referenceCapitalValue'],
    ['AB-', 'referenceUnderscore'],
  ],
  [
    APARTMENT,
    'contactEmail',
    [`${'n'.repeat(38)}@example.com `, undefined],
    [`${'n'.repeat(39)}@example.com`, 'invalidEmail'],
  ],
  [SOFA, 'title', ['Sofa', undefined], ['  ', 'titleError']],
  [SOFA, 'email', ['noor@example.com', undefined], ['noor@example', 'invalidEmail'], ['', 'emailMessage']],
  [ACCOUNTANT, 'email', ['noor@example', 'invalidEmail'], ['', undefined], [' ', undefined]],
  [
    ACCOUNTANT,
    'body',
    ['x'.repeat(150), undefined],
    ['x'.repeat(149), 'incMaxMessage'],
    [' '.repeat(150), 'invalidFormat'],
  ],
  [ACCOUNTANT_LOOKING_FOR_WORK, 'cv', [{ name: 'cv.pdf' }, undefined], [null, 'missingCV']],
  [NANNY_LOOKING_FOR_WORK, 'cv', [null, undefined]],
])('the form for %j checks the field "%s"', (path, name, ...cases) => {
  const form = createForm(path);
  const getError = (value: FieldValue) => {
    form.change(name, value);
    form.check(form.fields);
    return form.errors[name];
  };
  expect(cases.map(([value]) => [value, getError(value)])).toEqual(cases);
});

test('a service needs a starting price, even if buyers have to ask for the price', () => {
  const form = createForm(PAINTER);
  form.change('price_frequency', true);
  form.check(form.fields);
  expect(form.errors.price).toBe('startingPriceReq');
});

test('an ad needs a few pictures, and has a maximum that depends on its category', () => {
  const getLimits = ([categoryId, ...subCategoryIds]: readonly number[]) => {
    const { minImages, maxImages } = lookupFormStep(ImageInfoFields, categoryId, subCategoryIds) ?? {};
    return [minImages, maxImages];
  };
  const paths = [
    CAR,
    APARTMENT,
    BOAT,
    SOFA,
    NUMBER_PLATE,
    SPARE_PART,
    PHONE,
    PAINTER,
    ACCOUNTANT,
    NANNY_LOOKING_FOR_WORK,
  ];
  expect(paths.map(getLimits)).toEqual([
    [4, 25],
    [5, 25],
    [3, 20],
    [3, 20],
    [1, 20],
    [1, 20],
    [1, 20],
    [1, 20],
    [1, 1],
    [0, 1],
  ]);
});
