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

type More = Partial<Omit<FormFieldSpec, 'type' | 'name'>>;

export const always = () => true;
export const trim = (text: string) => text.trim();
export const withoutCommas = (text: string) => removeComma(text) ?? '';

/** What a new choice takes away with it. */
export const emptying =
  (...names: string[]) =>
  (_: FormState) =>
    Object.fromEntries(names.map((name) => [name, undefined]));

// The name of each field stays known to the compiler: what fills a form names them all.

/** A row that opens a picker; with a message it has to be filled in. */
export const choice = <Name extends string>(
  name: Name,
  label: string,
  dataKey: string,
  required = '',
  more: More = {},
): FormFieldSpec<Name, 'button'> => ({
  type: IFieldTypes.BUTTON,
  name,
  label,
  rules: { required },
  navigate: NAVIGATION_SCREENS.formOptionListScreen,
  dataKey,
  ...more,
});

export const place = <Name extends string>(
  name: Name,
  label: string,
  dataKey: string,
  required = '',
  more: More = {},
) => choice(name, label, dataKey, required, { navigate: NAVIGATION_SCREENS.locationPicker, ...more });

/** The main site is told the name of a place, too, and where it lies. */
export const sentPlace =
  (name: string, placeName: string) =>
  (value: FormValue): SentValues => {
    const [place] = entriesOf(value);
    const [longitude, latitude] = place?.coordinates ?? [];
    return {
      [name]: place?.id,
      [placeName]: place?.value,
      lat: latitude ? Number(latitude) : undefined,
      longt: longitude ? Number(longitude) : undefined,
    };
  };

/** The map's screen adds the parts of an address to it. */
export const location = place('location', 'location', 'locations', 'missingLocation', {
  sets: emptying('zones', 'street', 'building', 'approximateLocation'),
  sends: sentPlace('location', 'map_location_name'),
});

export const typed = <Name extends string>(
  name: Name,
  label: string,
  rules: FieldRules = {},
  input: FormFieldSpec['input'] = {},
  more: More = {},
): FormFieldSpec<Name, 'input'> => ({ type: IFieldTypes.INPUT, name, label, rules, input, ...more });

export const tick = <Name extends string>(
  name: Name,
  label: string,
  more: More = {},
): FormFieldSpec<Name, 'checkbox'> => ({ type: IFieldTypes.CHECKBOX, name, label, ...more });

export const upload = <Name extends string>(
  name: Name,
  label: string,
  required: string,
  more: More = {},
): FormFieldSpec<Name, 'upload'> => ({ type: IFieldTypes.UPLOAD, name, label, rules: { required }, ...more });

export const NUMBERS = { keyboardType: 'decimal-pad', inputMode: 'decimal', returnKeyType: 'done' } as const;
const MAIL = {
  keyboardType: 'email-address',
  inputMode: 'email',
  textContentType: 'emailAddress',
  autoComplete: 'email',
  autoCapitalize: 'none',
  autoCorrect: false,
} as const;

export const seen = { iconType: ICON_TYPES.Custom, iconName: 'checked_dark-copy' };

const DONE = { returnKeyType: 'done' } as const;
export const LONG = { multiline: true } as const;

export const title = (rules: FieldRules = {}) =>
  typed('title', 'title', { required: 'titleError', validate: notBlank('titleError'), ...rules }, DONE, {
    setValueAs: trim,
  });
export const description = (rules: FieldRules = {}) =>
  typed('description', 'description', { required: 'descError', validate: notBlank('descError'), ...rules }, LONG, {
    setValueAs: trim,
  });

export const adType = choice('field_cl_type', 'ad_type', 'ad_type', 'adTypeError', {
  default_value: 'advert',
});

export const distance = <Name extends string>(name: Name, label: string, more: More = {}) =>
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
      ...more,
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
  typed(name, label, { required, pattern: { value: EMAIL, message: 'invalidEmail' } }, MAIL, {
    setValueAs: trim,
    rightIcon: required ? seen : undefined,
  });
