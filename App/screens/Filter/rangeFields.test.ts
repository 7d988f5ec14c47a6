import { expect, it } from 'vitest';
import { parseRangeInputValues, RANGE_FIELDS, rangeError, toRangeInputValues } from './rangeFields';

it.each([
  ['priceMax', { priceMax: '9,999,999,999,999' }, undefined],
  ['priceMax', { priceMax: '99,999,999,999,999' }, 'Characters must be less than 13'],
  ['priceMin', { priceMin: '900', priceMax: '90' }, 'Max Price can not be less than min Price'],
  ['priceMin', { priceMin: '٩٠', priceMax: '٩٠٠' }, undefined],
  ['priceMin', { priceMin: '90.5.1' }, 'Invalid Format'],
  ['milageMin', { milageMin: '10,000,000' }, undefined],
  ['milageMax', { milageMax: '10,000,001' }, 'Kilometers should not be greater than 10 million'],
  ['milageMin', { milageMin: '900', milageMax: '90' }, 'Max Mileage can not be less than min Mileage'],
  ['engineSizeMin', { engineSizeMin: '0.5', engineSizeMax: '19' }, undefined],
  ['engineSizeMin', { engineSizeMin: '٢٫٥' }, undefined],
  ['engineSizeMin', { engineSizeMin: '0' }, 'Engine size value should be between 1-19L'],
  ['engineSizeMax', { engineSizeMax: '20' }, 'Engine size value should be between 1-19L'],
  ['engineSizeMax', { engineSizeMax: '-1' }, 'The value cannot be less than zero'],
])('the error of %s in %o is: %s', (key, inputValues, error) => {
  const range = RANGE_FIELDS.find((fields) => fields.some((field) => field.key === key))!;
  expect(rangeError(key, range, inputValues)).toBe(error);
});

it('a maximum without a minimum is sent with the minimum 0, which the field does not show', () => {
  const values = parseRangeInputValues({ priceMax: '٩,٠٠٠', cl_price_min: '5', mileage_min: '' });
  expect(values).toMatchObject({
    priceMin: '0',
    priceMax: '9000',
    cl_price_min: '5',
    cl_price_max: '',
    mileage_min: '',
  });
  expect(toRangeInputValues(values)).toMatchObject({ priceMin: '', priceMax: '9,000', cl_price_min: '5' });
});
