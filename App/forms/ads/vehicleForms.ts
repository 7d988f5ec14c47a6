import { phoneLook } from '@/components/inputs/phoneLook';
import { BRAND_NEW_ENABLED_YEARS } from '@/config/VehiclesConstants';
import { type FormFieldSpec, type FormState, type FormValue, pickedId } from '@/forms/formSpec';
import { AdOptionsActions } from '@/store/adOptions/slice';
import { numberAbroad, numberOfQatar } from '@/utils/phoneNumber';
import { engineSize } from './checks';
import {
  adType,
  choice,
  distance,
  emptying,
  mail,
  NUMBERS,
  tick,
  trim,
  typed,
  upload,
  userName,
  withoutCommas,
} from './fields';

type Fields = readonly FormFieldSpec[];

const brandNewYears: readonly string[] = Object.values(BRAND_NEW_ENABLED_YEARS);
const allowsBrandNew = ({ values }: FormState) => brandNewYears.includes(String(pickedId(values.yearId)));

const requiresMake = { id: 'makeId', message: 'chooseMake' };
const requiresModel = { id: 'modelId', message: 'chooseModel' };

/** The fields of a car. Its models load when a make is selected, its trims when a model is selected. */
export const carFields = [
  choice('makeId', 'make', 'vehicleMakes', 'vehicleMake', {
    sets: emptying('modelId', 'trimId'),
    loads: ({ values }) => {
      const make = pickedId(values.makeId);
      return make === undefined ? undefined : AdOptionsActions.getZelNextCarOptionsRequest(String(make));
    },
  }),
  choice('modelId', 'model', 'vehicleModels', 'vehicleModal', {
    dependency: { parentValues: [requiresMake] },
    sets: emptying('trimId'),
    loads: ({ values }) => {
      const [make, model] = [pickedId(values.makeId), pickedId(values.modelId)];
      return make === undefined || model === undefined
        ? undefined
        : AdOptionsActions.getZelNextCarOptionsRequest(String(make), String(model));
    },
  }),
  choice('trimId', 'trim', 'vehicleTrims', 'vehicleTrim', {
    dependency: { parentValues: [requiresMake, requiresModel] },
    mayBeEmpty: true,
  }),
  choice('yearId', 'year', 'years', 'vehicleYear', {
    // If the new year doesn't allow "brand new", clear that checkbox and the mileage that it has set.
    sets: (form): FormState['values'] =>
      form.values.isBrandNew && !allowsBrandNew(form) ? { isBrandNew: false, milage: '' } : {},
  }),
  tick('isBrandNew', 'common:brand_new', {
    shownIf: allowsBrandNew,
    sets: ({ values }): FormState['values'] => (values.isBrandNew ? { milage: '0' } : {}),
  }),
  distance('milage', 'mileage', { lockedIf: (form) => form.values.isBrandNew === true && allowsBrandNew(form) }),
] satisfies Fields;

const isUnderWarranty = ({ values }: FormState) => values.underWarranty === true;
const hasInspection = ({ values }: FormState) => values.isComputerChecked === true;

export const carDetails = [
  choice('serviceHistoryId', 'serviceHistory', 'serviceHistory'),
  choice('doorId', 'door', 'door'),
  choice('seatsId', 'seat', 'seats'),
  choice('colorId', 'color', 'color'),
  choice('insideColorId', 'insideColor', 'insideColor'),
  choice('seatTypeId', 'seatType', 'seatType'),
  choice('fuelTypeId', 'fuelType', 'fuelType', '', { default_value: '1' }),
  choice('gearTypeId', 'gearType', 'gearType', '', { default_value: '1' }),
  choice('wheelDriveId', 'wheelDrive', 'wheelDrive'),
  choice('cylinderId', 'cylinder', 'cylinders'),
  typed(
    'engineSize',
    'engineSize',
    {
      min: { value: 1, message: 'carEngineSizeError' },
      max: { value: 8, message: 'carEngineSizeError' },
      validate: engineSize,
    },
    NUMBERS,
    { rightText: 'L', setValueAs: withoutCommas, row: 'engine_size' },
  ),
  choice('importedId', 'imported', 'imported', '', { default_value: '1' }),
  choice('carFeatures', 'car_features', 'carFeatures', '', { multiSelect: true }),
] satisfies Fields;

/** The selected month, such as "2027-03". */
export function warrantyEnd({ values }: FormState) {
  const [year, month = ''] = [pickedId(values.warrantyExpireYear), pickedId(values.warrantyExpireMonth)];
  return values.underWarranty && year !== undefined ? `${year}-${String(month).padStart(2, '0')}` : undefined;
}

const createWarrantyOptions = (name: 'warrantyExpireMonth' | 'warrantyExpireYear') => ({
  shownIf: isUnderWarranty,
  sends: (_: FormValue, form: FormState) => ({ warrantyExpireDate: warrantyEnd(form) }),
  loads: ({ values }: FormState) => {
    const id = pickedId(values[name]);
    return id === undefined ? undefined : AdOptionsActions.filterWarrantyOptions({ [name]: String(id) });
  },
});

export const carPapers = [
  choice('insuranceTypeId', 'insuranceType', 'insuranceTypes', 'insuranceTypeRequired'),
  tick('underWarranty', 'underWarranty', {
    sets: emptying('warrantyExpireMonth', 'warrantyExpireYear'),
    loads: () => AdOptionsActions.resetWarrantyOptions(),
  }),
  choice(
    'warrantyExpireMonth',
    'month',
    'warrantyExpireMonths',
    'warrantyExpireMonth',
    createWarrantyOptions('warrantyExpireMonth'),
  ),
  choice(
    'warrantyExpireYear',
    'year',
    'warrantyExpireYears',
    'warrantyExpireYear',
    createWarrantyOptions('warrantyExpireYear'),
  ),
  tick('isComputerChecked', 'checkReport', { sets: emptying('reports') }),
  upload('reports', '', 'uploadFilesError', { multiSelect: true, shownIf: hasInspection }),
] satisfies Fields;

/** Phone numbers: the first one has to be from Qatar, the others may be from any country. */
const phoneNumbersField = <Name extends string>(
  name: Name,
  label: string,
  required: string,
  noPrefix: string,
  noPlus: string,
  invalid: string,
) =>
  typed(name, label, { required, validate: numberOfQatar(noPrefix, invalid) }, phoneLook, {
    setValueAs: trim,
    appendable: true,
    rulesOfMore: { required, validate: numberAbroad(noPlus, invalid) },
  });

export const carContacts = [
  choice('locationId', 'location', 'location', 'missingLocation'),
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

/** Vehicles other than cars. Their makes, models and trims are loaded when the app starts. */
export const otherVehicleFields = [
  choice('vehicle_make', 'make', 'vehicle_makes', 'vehicleMake', {
    under: ['type'],
    sets: emptying('vehicle_model', 'vehicle_trim'),
  }),
  choice('vehicle_model', 'model', 'vehicle_models', 'vehicleModal', {
    under: ['type', 'vehicle_make'],
    dependency: { parentValues: [{ id: 'vehicle_make', message: 'chooseMake' }] },
    sets: emptying('vehicle_trim'),
  }),
  choice('vehicle_trim', 'trim', 'vehicle_trims', '', {
    under: ['type', 'vehicle_make', 'vehicle_model'],
    dependency: {
      parentValues: [
        { id: 'vehicle_make', message: 'chooseMake' },
        { id: 'vehicle_model', message: 'chooseModel' },
      ],
    },
  }),
  choice('vehicle_year', 'year', 'year_options', 'vehicleYear'),
  distance('kilometre', 'kilometers'),
  adType,
] satisfies Fields;

export const deviceFields = [
  choice('device_make', 'make', 'makes', 'mobileMake', { under: ['type'], sets: emptying('device_model') }),
  choice('device_model', 'model', 'models', '', {
    under: ['type', 'device_make'],
    dependency: { parentValues: [{ id: 'device_make', message: 'chooseMake' }] },
  }),
  adType,
] satisfies Fields;
