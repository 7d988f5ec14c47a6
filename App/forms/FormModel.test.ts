import { expect, test, vi } from 'vitest';
import { IFieldTypes } from '@/config/AdFormConstants';
import { AdOptionsActions } from '@/store/adOptions/slice';
import { carAdditionalInfoFields, carContactFields, carDocumentFields, carFirstPageFields } from './ads/vehicleForms';
import { FormModel, isFieldLocked, isFieldRequired, toSelectedOption } from './FormModel';
import {
  type FormFieldSpec,
  getDateRange,
  getSelectedId,
  type OptionListsByKey,
  type SelectedOption,
  toSelectedOptionsValue,
} from './formSpec';

const named = (...ids: number[]) => ids.map((id) => ({ id, name: `No. ${id}` }));
const lists: OptionListsByKey = { vehicleMakes: named(1, 2), vehicleModels: named(11, 12), years: named(1, 7) };

function open(fields: readonly FormFieldSpec[], options: OptionListsByKey = lists, isEditing = false) {
  const dispatch = vi.fn();
  const facts = { path: [100556, 11234], isEditing, locked: [], options };
  const form = new FormModel(fields, facts, dispatch);
  const field = (name: string) => {
    const found = fields.find((one) => one.name === name);
    if (!found) throw new Error(`There is no field ${name}`);
    return found;
  };
  const choose = (name: string, id: number) =>
    form.change(name, toSelectedOptionsValue([toSelectedOption(field(name), { id, name: '' })]));
  const know = (more: OptionListsByKey) => form.know({ ...facts, options: { ...options, ...more } });
  return { form, dispatch, field, choose, know, idOf: (name: string) => getSelectedId(form.state.values[name]) };
}

test('selecting another make clears the model and loads new ones, selecting the same make again does not', () => {
  const { choose, dispatch, idOf } = open(carFirstPageFields);
  choose('makeId', 1);
  choose('modelId', 11);
  expect(dispatch.mock.calls.flat()).toEqual([
    AdOptionsActions.getZelNextCarOptionsRequest('1'),
    AdOptionsActions.getZelNextCarOptionsRequest('1', '11'),
  ]);
  choose('makeId', 1);
  expect(idOf('modelId')).toBe(11);
  choose('makeId', 2);
  expect(idOf('modelId')).toBeUndefined();
});

test('the trim is required until the trims have loaded, but not if the model has none', () => {
  const { form, field, know, choose } = open(carFirstPageFields);
  choose('makeId', 1);
  choose('modelId', 11);
  const trim = field('trimId');
  form.check([trim]);
  expect([isFieldRequired(trim, form.state), isFieldLocked(trim, form.state), form.errors]).toEqual([
    true,
    false,
    { trimId: 'vehicleTrim' },
  ]);
  know({ vehicleTrims: [] });
  form.check([trim]);
  expect([isFieldRequired(trim, form.state), isFieldLocked(trim, form.state), form.errors]).toEqual([false, true, {}]);
});

test('selecting a year that is too old for "brand new" clears the values that "brand new" has set', () => {
  const { form, field, choose } = open(carFirstPageFields);
  choose('yearId', 1);
  form.change('isBrandNew', true);
  expect([form.state.values.milage, isFieldLocked(field('milage'), form.state)]).toEqual(['0', true]);
  choose('yearId', 7);
  expect([form.state.values.isBrandNew, form.state.values.milage, isFieldLocked(field('milage'), form.state)]).toEqual([
    false,
    '',
    false,
  ]);
  choose('yearId', 1);
  form.change('isBrandNew', true);
  form.clear(carFirstPageFields);
  expect([form.state.values.isBrandNew, form.state.values.milage]).toEqual([undefined, undefined]);
  // An older ad may be marked as brand new although its year doesn't allow it.
  form.fill({ isBrandNew: true });
  expect(isFieldLocked(field('milage'), form.state)).toBe(false);
});

test('an engine size can be typed with Arabic digits and the Arabic decimal separator', () => {
  const { form } = open(carAdditionalInfoFields);
  form.change('engineSize', '٢٫٥');
  expect([form.check(carAdditionalInfoFields), form.text('engineSize')]).toEqual([true, '2.5']);
});

test('a default option is selected once its list has loaded, and not again after the user has cleared it', () => {
  const { form, know, idOf } = open(carAdditionalInfoFields, {});
  expect(form.state.values.fuelTypeId).toBeUndefined();
  know({ fuelType: named(1, 2), gearType: named(5) });
  expect([idOf('fuelTypeId'), form.state.values.gearTypeId]).toEqual([1, undefined]);
  form.change('fuelTypeId', null);
  know({ fuelType: named(1, 2, 3) });
  expect(form.state.values.fuelTypeId).toBeNull();
  form.clear(carAdditionalInfoFields);
  expect(idOf('fuelTypeId')).toBe(1);
});

test('warranty dates and reports are required only if their checkboxes are ticked', () => {
  const { form } = open(carDocumentFields, { insuranceTypes: named(1) });
  form.change('underWarranty', true);
  form.change('isComputerChecked', true);
  form.check(carDocumentFields);
  expect(Object.keys(form.errors)).toEqual(['insuranceTypeId', 'warrantyExpireMonth', 'warrantyExpireYear', 'reports']);
  form.change('reports', [{ name: 'check.pdf' }]);
  form.change('isComputerChecked', false);
  form.change('underWarranty', false);
  form.check(carDocumentFields);
  expect([Object.keys(form.errors), form.state.values.reports]).toEqual([['insuranceTypeId'], undefined]);
});

test('stored changes to a new ad are restored, except those that are no longer possible', () => {
  const first = open(carFirstPageFields);
  first.form.fill({ title: 'Sofa', images: [{ id: 1 }, { id: 2 }, { id: 3 }] });
  first.choose('makeId', 1);
  first.choose('yearId', 7);
  first.form.change('milage', '60');
  first.form.change('images', [{ uri: 'new.jpg' }, { id: 2 }, { id: 3 }]);
  const { changes } = first.form;
  expect(Object.keys(changes)).toEqual(['images', 'makeId', 'yearId', 'milage']);

  const { form, dispatch, idOf } = open(carFirstPageFields, { ...lists, years: named(1) });
  // Meanwhile picture 3 was removed from the ad, and picture 4 was added.
  form.fill({ title: 'Blue sofa', images: [{ id: 1 }, { id: 2 }, { id: 4 }] });
  form.change('milage', '70');
  const before = form.state.values;
  form.restore(changes);
  expect([idOf('makeId'), idOf('yearId')]).toEqual([1, undefined]);
  expect(form.state.values.makeId).toMatchObject({ dataArray: [{ value: 'No. 1' }] });
  expect(dispatch).toHaveBeenCalledWith(AdOptionsActions.getZelNextCarOptionsRequest('1'));
  expect(form.state.values).toMatchObject({
    title: 'Blue sofa',
    milage: '70',
    images: [{ uri: 'new.jpg' }, { id: 2 }, { id: 4 }],
  });
  form.reset();
  expect(form.state.values).toEqual({ ...before, milage: undefined });
  expect(form.changes).toEqual({});
});

test('newer values of an edited ad win over stored changes, and a reset loads the option lists of the original values', () => {
  const first = open(carFirstPageFields, lists, true);
  const ad = {
    makeId: toSelectedOptionsValue([{ id: 1, value: 'Make' }]),
    yearId: toSelectedOptionsValue([{ id: 1 }]),
    milage: '60',
  };
  first.form.fill(ad);
  first.choose('makeId', 2);
  first.choose('modelId', 11);
  first.choose('yearId', 7);
  first.form.change('milage', '70');
  first.form.change('images', [{ uri: 'new.jpg' }]);
  const openAgain = (make: SelectedOption) => {
    const again = open(carFirstPageFields, lists, true);
    again.form.fill({
      makeId: toSelectedOptionsValue([make]),
      yearId: toSelectedOptionsValue([{ id: 8 }]),
      milage: '65',
      images: [{ id: 5 }],
    });
    again.form.restore(first.form.changes);
    return again;
  };

  const { form, dispatch, idOf } = openAgain({ id: 1, value: 'النوع' });
  expect([idOf('makeId'), idOf('modelId'), idOf('yearId'), form.state.values.milage]).toEqual([2, 11, 8, '65']);
  expect(form.state.values.images).toEqual([{ uri: 'new.jpg' }, { id: 5 }]);
  form.reset();
  expect(idOf('makeId')).toBe(1);
  expect(dispatch).toHaveBeenLastCalledWith(AdOptionsActions.getZelNextCarOptionsRequest('1'));
  const other = openAgain({ id: 3 });
  expect([other.idOf('makeId'), other.idOf('modelId')]).toEqual([3, undefined]);
});

test('a stored value is not restored if its field has another type now', () => {
  const { form } = open([...carFirstPageFields, ...carContactFields]);
  const choice = toSelectedOptionsValue([{ id: 1, value: 'Toyota' }]);
  form.restore({
    makeId: { to: 'Toyota' },
    milage: { to: choice },
    contactMobile: { to: '1' },
    isBrandNew: { to: '1' },
  });
  expect(form.changes).toEqual({});
});

test('a stored period that starts in the past is restored only for an existing offer', () => {
  vi.useFakeTimers({ now: new Date(2026, 2, 30, 12) });
  const given = (start: string, isEditing: boolean) => {
    const { form } = open([{ type: IFieldTypes.DATE, name: 'period', label: '' }]);
    form.know({ ...form.state, isEditing });
    form.restore({ period: { to: [start, '2026-04-09'] } });
    return getDateRange(form.state.values.period)?.[0];
  };
  expect(given('2026-03-30', false)).toBe('2026-03-30');
  expect(given('2026-03-29', false)).toBeUndefined();
  expect(given('2026-03-29', true)).toBe('2026-03-29');
  vi.useRealTimers();
});

test('locked fields are not required, cleared phone numbers are', () => {
  const { form } = open(carContactFields, {});
  form.fill({ contactMobile: ['+97455501234'], contactWhatsapp: ['+97455501234'] });
  form.clear(carContactFields);
  form.know({ ...form.state, locked: ['locationId'] });
  form.check(carContactFields);
  expect(form.errors).toEqual({
    'contactMobile.0': 'phoneError',
    'contactWhatsapp.0': 'whatsAppError',
    contactEmail: 'emailMessage',
  });
});

test.each([
  ['+97455501234', undefined],
  ['+٩٧٤٥٥٥٠١٢٣٤', undefined],
  ['55501234', 'qatarPhonePrefixMissing'],
  ['+974555o1234', 'invalidPhone'],
])(
  'the first phone number of a car has to be from Qatar, the others may be from any country: %s',
  (number, message) => {
    const { form, field } = open(carContactFields, {});
    form.change('contactMobile', [number, '+4915112345678', '0151']);
    form.check([field('contactMobile')]);
    expect(form.errors).toEqual({
      ...(message && { 'contactMobile.0': message }),
      'contactMobile.2': 'internationalPhoneError',
    });
  },
);
