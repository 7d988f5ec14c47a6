import { expect, test } from 'vitest';
import { carDocumentFields, carFirstPageFields } from '@/forms/ads/vehicleForms';
import { FormModel } from '@/forms/FormModel';
import { setInitialValues } from '@/forms/initialValues';
import { transformCarDetailAd } from '@/services/adapters/vehicles';
import { getCarInitialValues } from './car';

test.each([true, false])('the form of an edited car has its mileage of 0: brand new %s', (isBrandNew) => {
  const car = transformCarDetailAd({ adId: 1, isBrandNew, milage: 0, year: { yearId: 7, yearName: 2020 } });
  const form = new FormModel(carFirstPageFields, { path: [], isEditing: true, lockedFields: [] }, () => undefined);
  setInitialValues(form, getCarInitialValues(car));
  form.check(carFirstPageFields);
  expect([form.state.values.milage, form.errors.milage]).toEqual(['0', undefined]);
});

test('the month in which a warranty ends has a name before the option lists have loaded', () => {
  const car = transformCarDetailAd({ adId: 1, underWarranty: true, warrantyExpireDate: '2028-03' });
  const form = new FormModel(carDocumentFields, { path: [], isEditing: true, lockedFields: [] }, () => undefined);
  setInitialValues(form, getCarInitialValues(car));
  expect(form.state.values.warrantyExpireMonth).toMatchObject({ dataArray: [{ id: 3, value: 'March' }] });
});
