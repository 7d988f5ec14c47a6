import { phoneLook } from '@/components/inputs/phoneLook';
import { IFieldTypes } from '@/config/AdFormConstants';
import { ICON_TYPES } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import {
  entriesOf,
  type FieldRules,
  type FormFieldSpec,
  type FormState,
  type FormValue,
  type SentValues,
} from '@/forms/formSpec';
import { removeComma } from '@/services/sharedHelpers';
import { EMAIL } from '@/utils/checks';
import { LOCAL_PHONE } from '@/utils/phoneNumber';
import { mileage, notBlank } from './checks';

type FieldOptions = Partial<Omit<FormFieldSpec, 'type' | 'name'>>;

export const always = () => true;
export const trim = (text: string) => text.trim();
export const withoutCommas = (text: string) => removeComma(text) ?? '';

/** For the `sets` of a field: clears the fields that depend on it. */
export const emptying =
  (...names: string[]) =>
  (_: FormState) =>
    Object.fromEntries(names.map((name) => [name, undefined]));

// The functions below keep each field's name as a literal type, so that the compiler can check the names in forms.

/** A field whose options are picked on another screen. `required` is the error message if it is empty. */
export const choice = <Name extends string>(
  name: Name,
  label: string,
  dataKey: string,
  required = '',
  options: FieldOptions = {},
): FormFieldSpec<Name, 'button'> => ({
  type: IFieldTypes.BUTTON,
  name,
  label,
  rules: { required },
  navigate: NAVIGATION_SCREENS.formOptionListScreen,
  dataKey,
  ...options,
});

export const place = <Name extends string>(
  name: Name,
  label: string,
  dataKey: string,
  required = '',
  options: FieldOptions = {},
) => choice(name, label, dataKey, required, { navigate: NAVIGATION_SCREENS.locationPicker, ...options });

/** The main site also needs the name and the coordinates of a location. */
export const sentPlace =
  (name: string, placeName: string) =>
  (value: FormValue): SentValues => {
    const [selected] = entriesOf(value);
    const [longitude, latitude] = selected?.coordinates ?? [];
    return {
      [name]: selected?.id,
      [placeName]: selected?.value,
      lat: latitude ? Number(latitude) : undefined,
      longt: longitude ? Number(longitude) : undefined,
    };
  };

/** Selecting another location clears the rest of the address, which the user enters on the map screen. */
export const location = place('location', 'location', 'locations', 'missingLocation', {
  sets: emptying('zones', 'street', 'building', 'approximateLocation'),
  sends: sentPlace('location', 'map_location_name'),
});

export const typed = <Name extends string>(
  name: Name,
  label: string,
  rules: FieldRules = {},
  input: FormFieldSpec['input'] = {},
  options: FieldOptions = {},
): FormFieldSpec<Name, 'input'> => ({ type: IFieldTypes.INPUT, name, label, rules, input, ...options });

export const tick = <Name extends string>(
  name: Name,
  label: string,
  options: FieldOptions = {},
): FormFieldSpec<Name, 'checkbox'> => ({ type: IFieldTypes.CHECKBOX, name, label, ...options });

export const upload = <Name extends string>(
  name: Name,
  label: string,
  required: string,
  options: FieldOptions = {},
): FormFieldSpec<Name, 'upload'> => ({ type: IFieldTypes.UPLOAD, name, label, rules: { required }, ...options });

export const NUMBERS = { keyboardType: 'decimal-pad', inputMode: 'decimal', returnKeyType: 'done' } as const;
const EMAIL_INPUT_PROPS = {
  keyboardType: 'email-address',
  inputMode: 'email',
  textContentType: 'emailAddress',
  autoComplete: 'email',
  autoCapitalize: 'none',
  autoCorrect: false,
} as const;

export const seen = { iconType: ICON_TYPES.Custom, iconName: 'checked_dark-copy' };

const DONE_KEY_PROPS = { returnKeyType: 'done' } as const;
export const LONG = { multiline: true } as const;

export const title = (rules: FieldRules = {}) =>
  typed('title', 'title', { required: 'titleError', validate: notBlank('titleError'), ...rules }, DONE_KEY_PROPS, {
    setValueAs: trim,
  });
export const description = (rules: FieldRules = {}) =>
  typed('description', 'description', { required: 'descError', validate: notBlank('descError'), ...rules }, LONG, {
    setValueAs: trim,
  });

export const adType = choice('field_cl_type', 'ad_type', 'ad_type', 'adTypeError', {
  default_value: 'advert',
});

export const distance = <Name extends string>(name: Name, label: string, options: FieldOptions = {}) =>
  typed(
    name,
    label,
    { required: 'mileageError', min: { value: 0, message: 'invalidKM' }, validate: mileage },
    NUMBERS,
    {
      rightText: 'kilometre',
      thousandSeparator: true,
      setValueAs: withoutCommas,
      row: label,
      ...options,
    },
  );

export const userName = typed(
  'name',
  'user',
  { required: 'invalidUser', validate: notBlank('invalidUser') },
  {},
  { setValueAs: trim, lockedIf: always },
);
export const phone = typed(
  'phone',
  'phone',
  { required: 'phoneError', pattern: { value: LOCAL_PHONE, message: 'invalidPhone' } },
  phoneLook,
  { setValueAs: trim, rightIcon: seen },
);
export const mail = <Name extends string>(name: Name, label = 'email', required: string | false = 'emailMessage') =>
  typed(name, label, { required, pattern: { value: EMAIL, message: 'invalidEmail' } }, EMAIL_INPUT_PROPS, {
    setValueAs: trim,
    rightIcon: required ? seen : undefined,
  });
