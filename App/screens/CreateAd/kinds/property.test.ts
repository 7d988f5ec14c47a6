import { expect, test } from 'vitest';
import { getAdIdAndCategory } from '@/forms/ads/adIdAndCategory';
import { FormModel } from '@/forms/FormModel';
import { getSelectedOptions, toSelectedOptionsValue } from '@/forms/formSpec';
import { setInitialValues } from '@/forms/initialValues';
import { transformPropertiesPreviewDetail } from '@/services/adapters/propertyEdit';
import { getAdFormSections, getAllFields } from '../adFormSections';
import { createFormToPropertyConverter, getPropertyInitialValues } from './property';

const compoundIds = { adId: 1, purpose: { id: 1 }, category: { id: 2 }, propertyType: { id: 10 } };

function openCompound(more = {}) {
  const where = { area: { id: 101, name: 'The Pearl' }, zone: { id: 66, name: '66' }, city: { id: 1, name: 'Doha' } };
  const features = [{ id: 7, name: 'Covered parking' }];
  const home = transformPropertiesPreviewDetail({
    ...compoundIds,
    features,
    ...where,
    ...more,
  });
  const ad = getAdIdAndCategory({ editId: 1 }, home);
  const form = new FormModel(
    getAllFields(getAdFormSections(ad)),
    { path: [], isEditing: true, lockedFields: [] },
    () => undefined,
  );
  const { values = {}, ...converter } = createFormToPropertyConverter({ ad, user: null, priceTypes: [] }, home);
  setInitialValues(form, values);
  return { form, ...converter };
}

test.each([{}, { latitude: 0, longitude: 0 }])(
  'editing a property without coordinates does not add any: %j',
  (point) => {
    const { form, toPayload } = openCompound(point);
    expect(getSelectedOptions(form.state.values.location)[0]?.coordinates).toBeUndefined();
    expect(toPayload(form)).toMatchObject({ areaId: 101, zoneId: 66 });
    expect(toPayload(form)).not.toHaveProperty('latitude');
  },
);

test('a property keeps its features if its form has no field for them', () => {
  const { form, toPayload, toPreview } = openCompound();
  expect(toPayload(form)).not.toHaveProperty('removeFeatures');
  expect(toPreview(form).featureArray).toMatchObject([{ value: 'Covered parking' }]);
});

test('the preview shows an amount that was typed with the Arabic decimal separator', () => {
  const { form, toPreview } = openCompound();
  const dependent = { name: 'commissionValue', value: '2٫5', suffix: '%' };
  form.change('commissionId', toSelectedOptionsValue([{ id: 3, value: 'Percentage', dependent }]));
  expect(toPreview(form).details).toMatchObject([{ label: 'Commission', value: '2.5 %' }]);
});

test("the form keeps the seller's own phone number if the edited property has none", () => {
  const { form } = openCompound();
  form.fill({ contactMobile: '+97455501234' });
  const property = transformPropertiesPreviewDetail({ ...compoundIds, contactMobile: ' ' });
  setInitialValues(form, getPropertyInitialValues(property));
  expect(form.state.values.contactMobile).toBe('+97455501234');
});
