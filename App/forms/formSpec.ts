import type { UnknownAction } from '@reduxjs/toolkit';
import type { IconProps } from '@/components/icons/VectorIcon';
import type { TextFieldProps } from '@/components/inputs/TextField';
import type { FieldType } from '@/config/AdFormConstants';
import type { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import type { OptionDependent, OptionTree } from '@/services/records/options';
import type { FormFile } from '@/services/records/posting';
import type { Id } from '@/services/records/readers';

/**
 * A form is data: pages of sections of fields, which one renderer draws and one set of rules checks. Labels, units and
 * messages are keys of the texts of the form that they belong to. What depends on the rest of the form is a function of
 * it, so that no page has code of its own for a field.
 */

/** One picked option, as forms hold it and as the screens of places hand it over. */
export interface PickedOption {
  id: Id;
  /** Its name in the language in which it was picked. */
  value?: string;
  label?: string;
  field?: string;
  /** The amount typed for it, without separators. */
  dependent?: Omit<OptionDependent, 'translation'> & { value?: string };
  /** Longitude, then latitude. */
  coordinates?: readonly string[] | null;
}

/** The value of a field with options. `isConversion` is false where bare ids were asked for. */
export type SelectedOptionsValue =
  | { isConversion: true; isMulti: boolean; dataArray: readonly PickedOption[] }
  | { isConversion: false; isMulti: boolean; dataArray: readonly Id[] };

/** Null is a choice that was taken back; a field that nobody touched has no value. */
export type FormValue =
  string | boolean | SelectedOptionsValue | readonly string[] | readonly FormFile[] | FormFile | null | undefined;
export type FormValues = Record<string, FormValue>;

/** Option lists by their key; a list that has not come is missing. */
export type OptionSource = Readonly<Record<string, OptionTree | undefined>>;

/** What a form knows beside what is filled in. */
export interface FormFacts {
  /** From the category down to the type of the ad. */
  path: readonly Id[];
  isEditing: boolean;
  /** As whom the user offers properties. */
  userType?: number;
  /** Fields that the user may not change now. */
  locked: readonly string[];
  options?: OptionSource;
}

export type FormState = FormFacts & { values: FormValues };

/** Checked in this order; the first that fails gives the message. Without a value only `required` counts. */
export interface FieldRules {
  required?: string | false;
  min?: { value: number; message: string };
  max?: { value: number; message: string };
  minLength?: { value: number; message: string };
  maxLength?: { value: number; message: string };
  pattern?: { value: RegExp; message: string };
  /** The message of what is wrong, if anything. */
  validate?: (text: string) => string | undefined;
}

/** What a server is told of a field; null where it is empty. */
export type SentValue = Id | boolean | null | undefined | readonly Id[] | FormFile | readonly (FormFile | string)[];
export type SentValues = Readonly<Record<string, SentValue>>;

export interface FormFieldSpec<Name extends string = string, Type extends FieldType = FieldType> {
  type: Type;
  /** Its server's own name for the value, which is sent under it. */
  name: Name;
  label: string;
  rules?: FieldRules;
  /** The keyboard and the look of a typed text. */
  input?: Omit<TextFieldProps, 'label' | 'right' | 'render'>;
  /** Says after a counter whether the number is the most or the least. */
  characterCountHelper?: 'max' | 'min';
  /** Up to three values, each in a row of its own. */
  appendable?: boolean;
  /** The picker that a row opens. */
  navigate?: typeof NAVIGATION_SCREENS.formOptionListScreen | typeof NAVIGATION_SCREENS.locationPicker;
  /** The list of its options. */
  dataKey?: string;
  /** Where in that list they stand: below the type of the ad, and below what other fields hold ("true" for a tick). */
  under?: readonly ('type' | (string & {}))[];
  /** Fields to fill in first, and what to say while they are empty. */
  dependency?: { parentValues: readonly { id: string; message: string }[] };
  multiSelect?: boolean;
  /** Chosen at first in a new form: an option's id, or whichever comes first. */
  default_value?: string | 'first';
  /** Its picker does not close without a choice. */
  mandatoryOption?: boolean;
  thousandSeparator?: boolean;
  rightText?: string;
  rightIcon?: IconProps;
  /** What a tick means, below it. */
  hint?: string;
  /** What is handed on of a typed text. */
  setValueAs?: (text: string) => string;

  shownIf?: (form: FormState) => boolean;
  lockedIf?: (form: FormState) => boolean;
  /** Of a period: the last day that it may reach, as "2026-03-31". */
  lastDay?: (form: FormState) => string;
  /** Rules in the place of others, for some forms. */
  rulesIn?: (form: FormState) => FieldRules;
  /** What the further rows of a field with several values are checked by. */
  rulesOfMore?: FieldRules;
  /** A list that came empty leaves nothing to choose, and nothing to ask for. */
  mayBeEmpty?: boolean;
  /** What a new value changes in other fields; it sees the form with that value. */
  sets?: (form: FormState) => FormValues;
  /** What a new value asks the store for. */
  loads?: (form: FormState) => UnknownAction | undefined;
  /** What a value sends, where that is not the value under the field's name. */
  sends?: (value: FormValue, form: FormState) => SentValues;
  /** Its text is a row of the ad's details, under the label of this key. */
  row?: string;
}

export type NameOf<Field extends FormFieldSpec> = Field['name'];

export interface FormStepSpec {
  title?: string;
  showTitleOnTop?: boolean;
  /** Whether the form has a page for more details. */
  additionalInfo?: boolean;
  minImages?: number;
  maxImages?: number;
  fields: readonly FormFieldSpec[];
}

export const isPicked = (value: unknown): value is SelectedOptionsValue =>
  typeof value === 'object' && value !== null && 'dataArray' in value;

export const entriesOf = (value: FormValue): readonly PickedOption[] =>
  isPicked(value) && value.isConversion ? value.dataArray : [];

/** The id of a single choice. */
export const pickedId = (value: FormValue): Id | undefined =>
  isPicked(value) && !value.isConversion ? value.dataArray[0] : entriesOf(value)[0]?.id;

export const pick = (dataArray: readonly PickedOption[], isMulti = false): SelectedOptionsValue => ({
  isConversion: true,
  isMulti,
  dataArray,
});

/** The first and the last day of a period, as "2026-03-31". */
export type DayRange = readonly [start: string, end: string];

export function rangeOf(value: FormValue): DayRange | undefined {
  const [start, end] = Array.isArray(value) ? value : [];
  return typeof start === 'string' && typeof end === 'string' ? [start, end] : undefined;
}

const isFile = (value: unknown): value is FormFile => typeof value === 'object' && value !== null && !isPicked(value);

/** The files of a value: pictures, documents, or one of them. */
export const filesOf = (value: FormValue): readonly FormFile[] =>
  (Array.isArray(value) ? value : [value]).filter(isFile);
