import { phoneInputProps } from '@/components/inputs/phoneInputProps';
import { BRAND_NEW_ENABLED_YEARS } from '@/config/VehiclesConstants';
import { type FieldValue, type FormFieldSpec, type FormModelState, getSelectedId } from '@/forms/formSpec';
import { AdOptionsActions } from '@/store/adOptions/slice';
import { createInternationalPhoneValidator, createLocalPhoneValidator } from '@/utils/phoneNumber';
import {
  adType,
  checkboxField,
  clearFields,
  mail,
  mileageField,
  NUMERIC_INPUT_PROPS,
  pickerField,
  textField,
  trim,
  uploadField,
  userName,
} from './fields';
import { engineSize } from './validators';

type Fields = readonly FormFieldSpec[];

const brandNewYears: readonly string[] = Object.values(BRAND_NEW_ENABLED_YEARS);
const allowsBrandNew = ({ values }: FormModelState) => brandNewYears.includes(String(getSelectedId(values.yearId)));

const requiresMake = { id: 'makeId', message: 'chooseMake' };
const requiresModel = { id: 'modelId', message: 'chooseModel' };

export const carFirstPageFields = [
  pickerField('makeId', {
    label: 'make',
    dataKey: 'vehicleMakes',
    required: 'vehicleMake',
    getDependentValues: clearFields('modelId', 'trimId'),
    createLoadAction: ({ values }) => {
      const make = getSelectedId(values.makeId);
      return make === undefined ? undefined : AdOptionsActions.getZelNextCarOptionsRequest(String(make));
    },
  }),
  pickerField('modelId', {
    label: 'model',
    dataKey: 'vehicleModels',
    required: 'vehicleModal',
    dependency: { parentValues: [requiresMake] },
    getDependentValues: clearFields('trimId'),
    createLoadAction: ({ values }) => {
      const make = getSelectedId(values.makeId);
      const model = getSelectedId(values.modelId);
      if (make === undefined || model === undefined) return undefined;
      return AdOptionsActions.getZelNextCarOptionsRequest(String(make), String(model));
    },
  }),
  pickerField('trimId', {
    label: 'trim',
    dataKey: 'vehicleTrims',
    required: 'vehicleTrim',
    dependency: { parentValues: [requiresMake, requiresModel] },
    allowsNoOptions: true,
  }),
  pickerField('yearId', {
    label: 'year',
    dataKey: 'years',
    required: 'vehicleYear',
    // If cars of the selected year can't be brand new, uncheck "brand new" and clear the mileage of 0 that the checkbox
    // has set.
    getDependentValues: (form): FormModelState['values'] =>
      form.values.isBrandNew && !allowsBrandNew(form) ? { isBrandNew: false, milage: '' } : {},
  }),
  checkboxField('isBrandNew', {
    label: 'common:brand_new',
    shownIf: allowsBrandNew,
    getDependentValues: ({ values }): FormModelState['values'] => (values.isBrandNew ? { milage: '0' } : {}),
  }),
  mileageField('milage', {
    label: 'mileage',
    lockedIf: (form) => form.values.isBrandNew === true && allowsBrandNew(form),
  }),
] satisfies Fields;

const isUnderWarranty = ({ values }: FormModelState) => values.underWarranty === true;
const hasInspection = ({ values }: FormModelState) => values.isComputerChecked === true;

export const carAdditionalInfoFields = [
  pickerField('serviceHistoryId', { label: 'serviceHistory', dataKey: 'serviceHistory' }),
  pickerField('doorId', { label: 'door', dataKey: 'door' }),
  pickerField('seatsId', { label: 'seat', dataKey: 'seats' }),
  pickerField('colorId', { label: 'color', dataKey: 'color' }),
  pickerField('insideColorId', { label: 'insideColor', dataKey: 'insideColor' }),
  pickerField('seatTypeId', { label: 'seatType', dataKey: 'seatType' }),
  pickerField('fuelTypeId', { label: 'fuelType', dataKey: 'fuelType', default_value: '1' }),
  pickerField('gearTypeId', { label: 'gearType', dataKey: 'gearType', default_value: '1' }),
  pickerField('wheelDriveId', { label: 'wheelDrive', dataKey: 'wheelDrive' }),
  pickerField('cylinderId', { label: 'cylinder', dataKey: 'cylinders' }),
  textField('engineSize', {
    label: 'engineSize',
    rules: {
      min: { value: 1, message: 'carEngineSizeError' },
      max: { value: 8, message: 'carEngineSizeError' },
      validate: engineSize,
    },
    input: NUMERIC_INPUT_PROPS,
    rightText: 'L',
    // Keeps the comma, so that "0,8" is refused instead of becoming 8 litres.
    setValueAs: trim,
    previewLabel: 'engine_size',
  }),
  pickerField('importedId', { label: 'imported', dataKey: 'imported', default_value: '1' }),
  pickerField('carFeatures', { label: 'car_features', dataKey: 'carFeatures', multiSelect: true }),
] satisfies Fields;

/** Returns the month in which the warranty ends, in the format "2027-03". */
export function getWarrantyEndMonth({ values }: FormModelState) {
  const year = getSelectedId(values.warrantyExpireYear);
  const month = getSelectedId(values.warrantyExpireMonth) ?? '';
  if (!values.underWarranty || year === undefined) return undefined;
  return `${year}-${String(month).padStart(2, '0')}`;
}

/** Settings of the fields for the month and the year in which the warranty ends. Both send the whole date. */
const createWarrantySettings = (name: 'warrantyExpireMonth' | 'warrantyExpireYear') => ({
  shownIf: isUnderWarranty,
  toPayload: (_: FieldValue, form: FormModelState) => ({ warrantyExpireDate: getWarrantyEndMonth(form) }),
  // Selecting a month removes the years in which that month has already passed, and vice versa.
  createLoadAction: ({ values }: FormModelState) => {
    const id = getSelectedId(values[name]);
    return id === undefined ? undefined : AdOptionsActions.filterWarrantyOptions({ [name]: String(id) });
  },
});

export const carDocumentFields = [
  pickerField('insuranceTypeId', {
    label: 'insuranceType',
    dataKey: 'insuranceTypes',
    required: 'insuranceTypeRequired',
  }),
  checkboxField('underWarranty', {
    label: 'underWarranty',
    getDependentValues: clearFields('warrantyExpireMonth', 'warrantyExpireYear'),
    createLoadAction: () => AdOptionsActions.resetWarrantyOptions(),
  }),
  pickerField('warrantyExpireMonth', {
    label: 'month',
    dataKey: 'warrantyExpireMonths',
    required: 'warrantyExpireMonth',
    ...createWarrantySettings('warrantyExpireMonth'),
  }),
  pickerField('warrantyExpireYear', {
    label: 'year',
    dataKey: 'warrantyExpireYears',
    required: 'warrantyExpireYear',
    ...createWarrantySettings('warrantyExpireYear'),
  }),
  checkboxField('isComputerChecked', { label: 'checkReport', getDependentValues: clearFields('reports') }),
  uploadField('reports', { label: '', required: 'uploadFilesError', multiSelect: true, shownIf: hasInspection }),
] satisfies Fields;

type PhoneNumberMessages = Record<'required' | 'missingCode' | 'missingPlus' | 'invalid', string>;

/**
 * Defines a field for up to three phone numbers. The first has to be from Qatar, the others may be from any country.
 */
const phoneNumbersField = <Name extends string>(
  name: Name,
  label: string,
  { required, missingCode, missingPlus, invalid }: PhoneNumberMessages,
) =>
  textField(name, {
    label,
    rules: { required, validate: createLocalPhoneValidator({ missingCode, invalid }) },
    input: phoneInputProps,
    setValueAs: trim,
    appendable: true,
    extraRowRules: { required, validate: createInternationalPhoneValidator({ missingPlus, invalid }) },
  });

export const carContactFields = [
  pickerField('locationId', { label: 'location', dataKey: 'location', required: 'missingLocation' }),
  userName,
  phoneNumbersField('contactMobile', 'phone', {
    required: 'phoneError',
    missingCode: 'qatarPhonePrefixMissing',
    missingPlus: 'internationalPhoneError',
    invalid: 'invalidPhone',
  }),
  phoneNumbersField('contactWhatsapp', 'whatsApp', {
    required: 'whatsAppError',
    missingCode: 'qatarWhatsappPrefixMissing',
    missingPlus: 'internationalWhatsAppError',
    invalid: 'invalidWhatsApp',
  }),
  mail('contactEmail'),
] satisfies Fields;

/** All makes, models and trims of these vehicles are loaded when the app starts, so no `createLoadAction` is set. */
export const motorcycleAndClassicCarFields = [
  pickerField('vehicle_make', {
    label: 'make',
    dataKey: 'vehicle_makes',
    required: 'vehicleMake',
    parentFields: ['type'],
    getDependentValues: clearFields('vehicle_model', 'vehicle_trim'),
  }),
  pickerField('vehicle_model', {
    label: 'model',
    dataKey: 'vehicle_models',
    required: 'vehicleModal',
    parentFields: ['type', 'vehicle_make'],
    dependency: { parentValues: [{ id: 'vehicle_make', message: 'chooseMake' }] },
    getDependentValues: clearFields('vehicle_trim'),
  }),
  pickerField('vehicle_trim', {
    label: 'trim',
    dataKey: 'vehicle_trims',
    parentFields: ['type', 'vehicle_make', 'vehicle_model'],
    dependency: {
      parentValues: [
        { id: 'vehicle_make', message: 'chooseMake' },
        { id: 'vehicle_model', message: 'chooseModel' },
      ],
    },
  }),
  pickerField('vehicle_year', { label: 'year', dataKey: 'year_options', required: 'vehicleYear' }),
  mileageField('kilometre', { label: 'kilometers' }),
  adType,
] satisfies Fields;

export const mobileDeviceFields = [
  pickerField('device_make', {
    label: 'make',
    dataKey: 'makes',
    required: 'mobileMake',
    parentFields: ['type'],
    getDependentValues: clearFields('device_model'),
  }),
  pickerField('device_model', {
    label: 'model',
    dataKey: 'models',
    parentFields: ['type', 'device_make'],
    dependency: { parentValues: [{ id: 'device_make', message: 'chooseMake' }] },
  }),
  adType,
] satisfies Fields;
