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
  stripCommas,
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
  pickerField('makeId', 'make', 'vehicleMakes', 'vehicleMake', {
    getDependentValues: clearFields('modelId', 'trimId'),
    createLoadAction: ({ values }) => {
      const make = getSelectedId(values.makeId);
      return make === undefined ? undefined : AdOptionsActions.getZelNextCarOptionsRequest(String(make));
    },
  }),
  pickerField('modelId', 'model', 'vehicleModels', 'vehicleModal', {
    dependency: { parentValues: [requiresMake] },
    getDependentValues: clearFields('trimId'),
    createLoadAction: ({ values }) => {
      const [make, model] = [getSelectedId(values.makeId), getSelectedId(values.modelId)];
      return make === undefined || model === undefined
        ? undefined
        : AdOptionsActions.getZelNextCarOptionsRequest(String(make), String(model));
    },
  }),
  pickerField('trimId', 'trim', 'vehicleTrims', 'vehicleTrim', {
    dependency: { parentValues: [requiresMake, requiresModel] },
    allowsNoOptions: true,
  }),
  pickerField('yearId', 'year', 'years', 'vehicleYear', {
    // If cars of the selected year can't be brand new, uncheck "brand new" and clear the mileage of 0 that the checkbox
    // has set.
    getDependentValues: (form): FormModelState['values'] =>
      form.values.isBrandNew && !allowsBrandNew(form) ? { isBrandNew: false, milage: '' } : {},
  }),
  checkboxField('isBrandNew', 'common:brand_new', {
    shownIf: allowsBrandNew,
    getDependentValues: ({ values }): FormModelState['values'] => (values.isBrandNew ? { milage: '0' } : {}),
  }),
  mileageField('milage', 'mileage', { lockedIf: (form) => form.values.isBrandNew === true && allowsBrandNew(form) }),
] satisfies Fields;

const isUnderWarranty = ({ values }: FormModelState) => values.underWarranty === true;
const hasInspection = ({ values }: FormModelState) => values.isComputerChecked === true;

export const carAdditionalInfoFields = [
  pickerField('serviceHistoryId', 'serviceHistory', 'serviceHistory'),
  pickerField('doorId', 'door', 'door'),
  pickerField('seatsId', 'seat', 'seats'),
  pickerField('colorId', 'color', 'color'),
  pickerField('insideColorId', 'insideColor', 'insideColor'),
  pickerField('seatTypeId', 'seatType', 'seatType'),
  pickerField('fuelTypeId', 'fuelType', 'fuelType', '', { default_value: '1' }),
  pickerField('gearTypeId', 'gearType', 'gearType', '', { default_value: '1' }),
  pickerField('wheelDriveId', 'wheelDrive', 'wheelDrive'),
  pickerField('cylinderId', 'cylinder', 'cylinders'),
  textField(
    'engineSize',
    'engineSize',
    {
      min: { value: 1, message: 'carEngineSizeError' },
      max: { value: 8, message: 'carEngineSizeError' },
      validate: engineSize,
    },
    NUMERIC_INPUT_PROPS,
    { rightText: 'L', setValueAs: stripCommas, previewLabel: 'engine_size' },
  ),
  pickerField('importedId', 'imported', 'imported', '', { default_value: '1' }),
  pickerField('carFeatures', 'car_features', 'carFeatures', '', { multiSelect: true }),
] satisfies Fields;

/** Returns the month in which the warranty ends, in the format "2027-03". */
export function getWarrantyEndMonth({ values }: FormModelState) {
  const [year, month = ''] = [getSelectedId(values.warrantyExpireYear), getSelectedId(values.warrantyExpireMonth)];
  return values.underWarranty && year !== undefined ? `${year}-${String(month).padStart(2, '0')}` : undefined;
}

const createWarrantyOptions = (name: 'warrantyExpireMonth' | 'warrantyExpireYear') => ({
  shownIf: isUnderWarranty,
  toPayload: (_: FieldValue, form: FormModelState) => ({ warrantyExpireDate: getWarrantyEndMonth(form) }),
  createLoadAction: ({ values }: FormModelState) => {
    const id = getSelectedId(values[name]);
    return id === undefined ? undefined : AdOptionsActions.filterWarrantyOptions({ [name]: String(id) });
  },
});

export const carDocumentFields = [
  pickerField('insuranceTypeId', 'insuranceType', 'insuranceTypes', 'insuranceTypeRequired'),
  checkboxField('underWarranty', 'underWarranty', {
    getDependentValues: clearFields('warrantyExpireMonth', 'warrantyExpireYear'),
    createLoadAction: () => AdOptionsActions.resetWarrantyOptions(),
  }),
  pickerField(
    'warrantyExpireMonth',
    'month',
    'warrantyExpireMonths',
    'warrantyExpireMonth',
    createWarrantyOptions('warrantyExpireMonth'),
  ),
  pickerField(
    'warrantyExpireYear',
    'year',
    'warrantyExpireYears',
    'warrantyExpireYear',
    createWarrantyOptions('warrantyExpireYear'),
  ),
  checkboxField('isComputerChecked', 'checkReport', { getDependentValues: clearFields('reports') }),
  uploadField('reports', '', 'uploadFilesError', { multiSelect: true, shownIf: hasInspection }),
] satisfies Fields;

/**
 * Defines a field for up to three phone numbers. The first has to be from Qatar, the others may be from any country.
 */
const phoneNumbersField = <Name extends string>(
  name: Name,
  label: string,
  required: string,
  noPrefix: string,
  noPlus: string,
  invalid: string,
) =>
  textField(name, label, { required, validate: createLocalPhoneValidator(noPrefix, invalid) }, phoneInputProps, {
    setValueAs: trim,
    appendable: true,
    extraRowRules: { required, validate: createInternationalPhoneValidator(noPlus, invalid) },
  });

export const carContactFields = [
  pickerField('locationId', 'location', 'location', 'missingLocation'),
  userName,
  phoneNumbersField(
    'contactMobile',
    'phone',
    'phoneError',
    'qatarPhonePrefixMissing',
    'internationalPhoneError',
    'invalidPhone',
  ),
  phoneNumbersField(
    'contactWhatsapp',
    'whatsApp',
    'whatsAppError',
    'qatarWhatsappPrefixMissing',
    'internationalWhatsAppError',
    'invalidWhatsApp',
  ),
  mail('contactEmail'),
] satisfies Fields;

/** All makes, models and trims of these vehicles are loaded when the app starts, so no `createLoadAction` is set. */
export const motorcycleAndClassicCarFields = [
  pickerField('vehicle_make', 'make', 'vehicle_makes', 'vehicleMake', {
    parentFields: ['type'],
    getDependentValues: clearFields('vehicle_model', 'vehicle_trim'),
  }),
  pickerField('vehicle_model', 'model', 'vehicle_models', 'vehicleModal', {
    parentFields: ['type', 'vehicle_make'],
    dependency: { parentValues: [{ id: 'vehicle_make', message: 'chooseMake' }] },
    getDependentValues: clearFields('vehicle_trim'),
  }),
  pickerField('vehicle_trim', 'trim', 'vehicle_trims', '', {
    parentFields: ['type', 'vehicle_make', 'vehicle_model'],
    dependency: {
      parentValues: [
        { id: 'vehicle_make', message: 'chooseMake' },
        { id: 'vehicle_model', message: 'chooseModel' },
      ],
    },
  }),
  pickerField('vehicle_year', 'year', 'year_options', 'vehicleYear'),
  mileageField('kilometre', 'kilometers'),
  adType,
] satisfies Fields;

export const mobileDeviceFields = [
  pickerField('device_make', 'make', 'makes', 'mobileMake', {
    parentFields: ['type'],
    getDependentValues: clearFields('device_model'),
  }),
  pickerField('device_model', 'model', 'models', '', {
    parentFields: ['type', 'device_make'],
    dependency: { parentValues: [{ id: 'device_make', message: 'chooseMake' }] },
  }),
  adType,
] satisfies Fields;
