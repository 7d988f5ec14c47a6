import { phoneInputProps } from '@/components/inputs/phoneInputProps';
import { IFieldTypes } from '@/config/AdFormConstants';
import { ICON_TYPES } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import {
  type FieldRules,
  type FieldValue,
  type FormFieldSpec,
  type FormPayload,
  type FormValues,
  getSelectedOptions,
} from '@/forms/formSpec';
import { removeComma } from '@/services/sharedHelpers';
import { EMAIL } from '@/utils/checks';
import { LOCAL_PHONE_PATTERN } from '@/utils/phoneNumber';
import { createNotBlankValidator, mileage } from './validators';

type FieldSettings = Omit<FormFieldSpec, 'type' | 'name'>;

export const alwaysTrue = () => true;
export const trim = (text: string) => text.trim();
export const stripCommas = (text: string) => removeComma(text) ?? '';

/** Creates a field's `getDependentValues` function, which clears the fields that depend on it. */
export function clearFields(...names: string[]) {
  const emptyValues: FormValues = Object.fromEntries(names.map((name) => [name, undefined]));
  return () => emptyValues;
}

// The functions below keep each field's name as a literal type, so that the compiler can check the names in forms.

/**
 * Defines a field whose options are picked on another screen. `required` is the error message if nothing is selected.
 */
export const pickerField = <Name extends string>(
  name: Name,
  { required = '', ...settings }: FieldSettings & { required?: string },
): FormFieldSpec<Name, 'button'> => ({
  type: IFieldTypes.BUTTON,
  name,
  rules: { required },
  navigate: NAVIGATION_SCREENS.formOptionListScreen,
  ...settings,
});

/** Defines a field whose options are shown as radio buttons in the form itself. */
export const radioField = <Name extends string>(name: Name, settings: FieldSettings & { required?: string }) => ({
  ...pickerField(name, settings),
  type: IFieldTypes.RADIO,
});

export const locationPickerField = <Name extends string>(name: Name, settings: FieldSettings & { required?: string }) =>
  pickerField(name, { navigate: NAVIGATION_SCREENS.locationPicker, ...settings });

/** Creates a `toPayload` function for a location field. The main site needs the location's id, name and coordinates. */
export function createLocationSerializer(idParam: string, nameParam: string) {
  return (value: FieldValue): FormPayload => {
    const [selected] = getSelectedOptions(value);
    const [longitude, latitude] = selected?.coordinates ?? [];
    return {
      [idParam]: selected?.id,
      [nameParam]: selected?.value,
      lat: latitude ? Number(latitude) : undefined,
      longt: longitude ? Number(longitude) : undefined,
    };
  };
}

/** Selecting another location clears the address, because it belongs to the previous location. */
export const location = locationPickerField('location', {
  label: 'location',
  dataKey: 'locations',
  required: 'missingLocation',
  getDependentValues: clearFields('zones', 'street', 'building', 'approximateLocation'),
  toPayload: createLocationSerializer('location', 'map_location_name'),
});

export const textField = <Name extends string>(name: Name, settings: FieldSettings): FormFieldSpec<Name, 'input'> => ({
  type: IFieldTypes.INPUT,
  name,
  ...settings,
});

export const checkboxField = <Name extends string>(
  name: Name,
  settings: FieldSettings,
): FormFieldSpec<Name, 'checkbox'> => ({ type: IFieldTypes.CHECKBOX, name, ...settings });

export const uploadField = <Name extends string>(
  name: Name,
  { required = '', ...settings }: FieldSettings & { required?: string },
): FormFieldSpec<Name, 'upload'> => ({ type: IFieldTypes.UPLOAD, name, rules: { required }, ...settings });

export const NUMERIC_INPUT_PROPS = {
  keyboardType: 'decimal-pad',
  inputMode: 'decimal',
  returnKeyType: 'done',
} as const;
const EMAIL_INPUT_PROPS = {
  keyboardType: 'email-address',
  inputMode: 'email',
  textContentType: 'emailAddress',
  autoComplete: 'email',
  autoCapitalize: 'none',
  autoCorrect: false,
} as const;

export const checkMarkIcon = { iconType: ICON_TYPES.Custom, iconName: 'checked_dark-copy' };

const DONE_KEY_PROPS = { returnKeyType: 'done' } as const;
export const MULTILINE_INPUT_PROPS = { multiline: true } as const;

export const title = (rules: FieldRules = {}) =>
  textField('title', {
    label: 'title',
    rules: { required: 'titleError', validate: createNotBlankValidator('titleError'), ...rules },
    input: DONE_KEY_PROPS,
    setValueAs: trim,
  });
export const description = (rules: FieldRules = {}) =>
  textField('description', {
    label: 'description',
    rules: { required: 'descError', validate: createNotBlankValidator('descError'), ...rules },
    input: MULTILINE_INPUT_PROPS,
    setValueAs: trim,
  });

export const adType = pickerField('field_cl_type', {
  label: 'ad_type',
  dataKey: 'ad_type',
  required: 'adTypeError',
  default_value: 'advert',
});

export const mileageField = <Name extends string>(name: Name, settings: FieldSettings) =>
  textField(name, {
    rules: { required: 'mileageError', min: { value: 0, message: 'invalidKM' }, validate: mileage },
    input: NUMERIC_INPUT_PROPS,
    rightText: 'kilometre',
    thousandSeparator: true,
    setValueAs: stripCommas,
    previewLabel: settings.label,
    ...settings,
  });

export const userName = textField('name', {
  label: 'user',
  rules: { required: 'invalidUser', validate: createNotBlankValidator('invalidUser') },
  setValueAs: trim,
  lockedIf: alwaysTrue,
});
export const phone = textField('phone', {
  label: 'phone',
  rules: { required: 'phoneError', pattern: { value: LOCAL_PHONE_PATTERN, message: 'invalidPhone' } },
  input: phoneInputProps,
  setValueAs: trim,
  rightIcon: checkMarkIcon,
});
export const mail = <Name extends string>(name: Name, label = 'email', required: string | false = 'emailMessage') =>
  textField(name, {
    label,
    rules: { required, pattern: { value: EMAIL, message: 'invalidEmail' } },
    input: EMAIL_INPUT_PROPS,
    setValueAs: trim,
    rightIcon: required ? checkMarkIcon : undefined,
  });
