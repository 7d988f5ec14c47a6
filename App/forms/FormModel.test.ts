import { expect, test, vi } from 'vitest';
import { IFieldTypes } from '@/config/AdFormConstants';
import { AdOptionsActions } from '@/store/adOptions/slice';
import { LocationField } from './ads/locationFields';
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

const createOptions = (...ids: number[]) => ids.map((id) => ({ id, name: `No. ${id}` }));
const lists: OptionListsByKey = {
  vehicleMakes: createOptions(1, 2),
  vehicleModels: createOptions(11, 12),
  years: createOptions(1, 7),
};

function open(fields: readonly FormFieldSpec[], options: OptionListsByKey = lists, isEditing = false) {
  const dispatch = vi.fn();
  const config = { path: [100556, 11234], isEditing, lockedFields: [], options };
  const form = new FormModel(fields, config, dispatch);
  const field = (name: string) => {
    const found = fields.find((formField) => formField.name === name);
    if (!found) throw new Error(`There is no field ${name}`);
    return found;
  };
  const selectOption = (name: string, id: number) =>
    form.change(name, toSelectedOptionsValue([toSelectedOption(field(name), { id, name: '' })]));
  const addOptions = (more: OptionListsByKey) => form.updateConfig({ ...config, options: { ...options, ...more } });
  return {
    form,
    dispatch,
    field,
    selectOption,
    addOptions,
    getOptionId: (name: string) => getSelectedId(form.state.values[name]),
  };
}

test('selecting another make clears the model and loads new ones, selecting the same make again does not', () => {
  const { form, selectOption, dispatch, getOptionId } = open(carFirstPageFields);
  selectOption('makeId', 1);
  selectOption('modelId', 11);
  expect(dispatch.mock.calls.flat()).toEqual([
    AdOptionsActions.getZelNextCarOptionsRequest('1'),
    AdOptionsActions.getZelNextCarOptionsRequest('1', '11'),
  ]);
  selectOption('makeId', 1);
  expect(getOptionId('modelId')).toBe(11);
  selectOption('makeId', 2);
  expect(getOptionId('modelId')).toBeUndefined();
  // Selecting the make after the model would clear the model again.
  const select = (id: number) => toSelectedOptionsValue([{ id }]);
  form.applyResults({ modelId: select(12), makeId: select(1) });
  expect([getOptionId('makeId'), getOptionId('modelId')]).toEqual([1, 12]);
});

test('the trim is required until the trims have loaded, but not if the model has none', () => {
  const { form, field, addOptions, selectOption } = open(carFirstPageFields);
  selectOption('makeId', 1);
  selectOption('modelId', 11);
  const trim = field('trimId');
  form.check([trim]);
  expect([isFieldRequired(trim, form.state), isFieldLocked(trim, form.state), form.errors]).toEqual([
    true,
    false,
    { trimId: 'vehicleTrim' },
  ]);
  addOptions({ vehicleTrims: [] });
  expect([isFieldRequired(trim, form.state), isFieldLocked(trim, form.state), form.errors]).toEqual([false, true, {}]);
});

test('selecting a year that is too old for "brand new" clears the values that "brand new" has set', () => {
  const { form, field, selectOption } = open(carFirstPageFields);
  selectOption('yearId', 1);
  form.change('isBrandNew', true);
  expect([form.state.values.milage, isFieldLocked(field('milage'), form.state)]).toEqual(['0', true]);
  selectOption('yearId', 7);
  expect([form.state.values.isBrandNew, form.state.values.milage, isFieldLocked(field('milage'), form.state)]).toEqual([
    false,
    '',
    false,
  ]);
  selectOption('yearId', 1);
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
  const { form, addOptions, getOptionId } = open(carAdditionalInfoFields, {});
  expect(form.state.values.fuelTypeId).toBeUndefined();
  addOptions({ fuelType: createOptions(1, 2), gearType: createOptions(5) });
  expect([getOptionId('fuelTypeId'), form.state.values.gearTypeId]).toEqual([1, undefined]);
  form.change('fuelTypeId', null);
  addOptions({ fuelType: createOptions(1, 2, 3) });
  expect(form.state.values.fuelTypeId).toBeNull();
  form.clear(carAdditionalInfoFields);
  expect(getOptionId('fuelTypeId')).toBe(1);
});

test('an edited ad gets default options only when it is cleared, and only in fields that are not locked', () => {
  const options = { fuelType: createOptions(1, 2), gearType: createOptions(1, 2) };
  const { form, getOptionId } = open(carAdditionalInfoFields, options, true);
  form.updateConfig({ ...form.state, lockedFields: ['gearTypeId'] });
  expect(getOptionId('fuelTypeId')).toBeUndefined();
  form.clear(carAdditionalInfoFields);
  expect([getOptionId('fuelTypeId'), getOptionId('gearTypeId')]).toEqual([1, undefined]);
  // The default is stored with the other changes.
  expect(Object.keys(form.changes)).toEqual(['fuelTypeId']);
});

test('warranty dates and reports are required only if their checkboxes are ticked', () => {
  const { form } = open(carDocumentFields, { insuranceTypes: createOptions(1) });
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
  first.selectOption('makeId', 1);
  first.selectOption('yearId', 7);
  first.form.change('milage', '60');
  first.form.change('images', [{ uri: 'new.jpg' }, { id: 2 }, { id: 3 }]);
  const { changes } = first.form;
  expect(Object.keys(changes)).toEqual(['images', 'makeId', 'yearId', 'milage']);

  const { form, dispatch, getOptionId } = open(carFirstPageFields, { ...lists, years: createOptions(1) });
  // Meanwhile picture 3 was removed from the ad, and picture 4 was added.
  form.fill({ title: 'Blue sofa', images: [{ id: 1 }, { id: 2 }, { id: 4 }] });
  form.change('milage', '70');
  const valuesBefore = form.state.values;
  form.restore(changes);
  expect([getOptionId('makeId'), getOptionId('yearId')]).toEqual([1, undefined]);
  expect(form.state.values.makeId).toMatchObject({ dataArray: [{ value: 'No. 1' }] });
  expect(dispatch).toHaveBeenCalledWith(AdOptionsActions.getZelNextCarOptionsRequest('1'));
  expect(form.state.values).toMatchObject({
    title: 'Blue sofa',
    milage: '70',
    images: [{ uri: 'new.jpg' }, { id: 2 }, { id: 4 }],
  });
  form.reset();
  expect(form.state.values).toEqual({ ...valuesBefore, milage: undefined });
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
  first.selectOption('makeId', 2);
  first.selectOption('modelId', 11);
  first.selectOption('yearId', 7);
  first.form.change('milage', '70');
  first.form.change('images', [{ uri: 'new.jpg' }]);
  const openAgain = (make: SelectedOption) => {
    const reopened = open(carFirstPageFields, lists, true);
    reopened.form.fill({
      makeId: toSelectedOptionsValue([make]),
      yearId: toSelectedOptionsValue([{ id: 8 }]),
      milage: '65',
      images: [{ id: 5 }],
    });
    reopened.form.restore(first.form.changes);
    return reopened;
  };

  const { form, dispatch, getOptionId } = openAgain({ id: 1, value: 'النوع' });
  expect([getOptionId('makeId'), getOptionId('modelId'), getOptionId('yearId'), form.state.values.milage]).toEqual([
    2,
    11,
    8,
    '65',
  ]);
  expect(form.state.values.images).toEqual([{ uri: 'new.jpg' }, { id: 5 }]);
  form.reset();
  expect(getOptionId('makeId')).toBe(1);
  expect(dispatch).toHaveBeenLastCalledWith(AdOptionsActions.getZelNextCarOptionsRequest('1'));
  const formOfOtherMake = openAgain({ id: 3 });
  expect([formOfOtherMake.getOptionId('makeId'), formOfOtherMake.getOptionId('modelId')]).toEqual([3, undefined]);
});

test('a cleared new form has its initial selections again when it is reopened, but no deleted text', () => {
  const fields = [...carFirstPageFields, ...carAdditionalInfoFields];
  const openWithValues = () => {
    const opened = open(fields);
    opened.form.fill({ makeId: toSelectedOptionsValue([{ id: 1 }]), engineSize: '2.0' });
    return opened;
  };
  const first = openWithValues();
  first.form.clear(fields);
  first.form.change('milage', '60');
  const { form, getOptionId } = openWithValues();
  form.restore(first.form.changes);
  expect(getOptionId('makeId')).toBe(1);
  expect(form.state.values).toMatchObject({ engineSize: null, milage: '60' });
});

test('clearing the location also clears the address, which has no row in the form', () => {
  const { form, selectOption } = open(LocationField, { locations: createOptions(102) });
  selectOption('location', 102);
  form.change('street', '340');
  form.change('approximateLocation', true);
  form.clear(LocationField);
  expect([form.state.values.location, form.state.values.street]).toEqual([undefined, undefined]);
  expect(form.isChanged).toBe(false);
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
  const restorePeriod = (start: string, isEditing: boolean) => {
    const { form } = open([{ type: IFieldTypes.DATE, name: 'period', label: '' }]);
    form.updateConfig({ ...form.state, isEditing });
    form.restore({ period: { to: [start, '2026-04-09'] } });
    return getDateRange(form.state.values.period)?.[0];
  };
  expect(restorePeriod('2026-03-30', false)).toBe('2026-03-30');
  expect(restorePeriod('2026-03-29', false)).toBeUndefined();
  expect(restorePeriod('2026-03-29', true)).toBe('2026-03-29');
  vi.useRealTimers();
});

test('locked fields are not required, cleared phone numbers are', () => {
  const { form } = open(carContactFields, {});
  form.fill({ contactMobile: ['+97455501234'], contactWhatsapp: ['+97455501234'] });
  expect(form.text('contactMobile')).toBe('+97455501234');
  form.clear(carContactFields);
  form.updateConfig({ ...form.state, lockedFields: ['locationId'] });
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
