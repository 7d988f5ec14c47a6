import type { UnknownAction } from '@reduxjs/toolkit';
import type { IconProps } from '@/components/icons/VectorIcon';
import type { TextFieldProps } from '@/components/inputs/TextField';
import type { FormControlType } from '@/config/AdFormConstants';
import type { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import type { OptionDependent, OptionTree } from '@/services/records/options';
import type { FormFile } from '@/services/records/posting';
import type { Id } from '@/services/records/schema';

/**
 * Forms are defined as data: a form has pages, a page has sections, and a section has fields. The same components
 * render all fields, and `validateField` validates them. Labels, units and messages are translation keys. Properties
 * that depend on other fields are functions of the form's state.
 */

export interface SelectedOption {
  id: Id;
  /** The option's name in the language in which it was selected. */
  value?: string;
  label?: string;
  field?: string;
  /** The amount that the user entered for the option, without separators. */
  dependent?: Omit<OptionDependent, 'translation'> & { value?: string };
  /** Longitude, then latitude. */
  coordinates?: readonly string[] | null;
}

/** The selected options of a field. If `isConversion` is false, it only contains their ids: see `hasWholeOptions`. */
export type SelectedOptionsValue =
  | { isConversion: true; isMulti: boolean; dataArray: readonly SelectedOption[] }
  | { isConversion: false; isMulti: boolean; dataArray: readonly Id[] };

/** Null if the user has cleared the field, undefined if it has never been filled in. */
export type FieldValue =
  string | boolean | SelectedOptionsValue | readonly string[] | readonly FormFile[] | FormFile | null | undefined;
export type FormValues = Record<string, FieldValue>;

/** Option lists, keyed by the `dataKey` of their field. A list is missing until it has loaded. */
export type OptionListsByKey = Readonly<Record<string, OptionTree | undefined>>;

/** The part of a form's state that the user doesn't enter, such as option lists and locked fields. */
export interface FormModelConfig {
  /** Category ids, from the top-level category down to the ad's sub-category. */
  path: readonly Id[];
  isEditing: boolean;
  /** The user's role when posting properties, one of `PROPERTIES_USER_TYPE`. */
  userType?: number;
  lockedFields: readonly string[];
  options?: OptionListsByKey;
}

export type FormModelState = FormModelConfig & { values: FormValues };

/**
 * The rules of a field, in the order in which they are checked. Only the message of the first broken rule is shown. An
 * empty value is only checked against `required`.
 */
export interface FieldRules {
  required?: string | false;
  min?: { value: number; message: string };
  max?: { value: number; message: string };
  minLength?: { value: number; message: string };
  maxLength?: { value: number; message: string };
  pattern?: { value: RegExp; message: string };
  validate?: (text: string) => string | undefined;
}

export type PayloadValue = Id | boolean | null | undefined | readonly Id[] | FormFile | readonly (FormFile | string)[];
export type FormPayload = Readonly<Record<string, PayloadValue>>;

export interface FormFieldSpec<Name extends string = string, Type extends FormControlType = FormControlType> {
  type: Type;
  /** The field's name in the form and, unless `toPayload` is set, in requests. */
  name: Name;
  label: string;
  rules?: FieldRules;
  input?: Omit<TextFieldProps, 'label' | 'right' | 'render'>;
  /** Whether the limit in the character count is a maximum or a minimum, as in "12 / 50 max". */
  characterCountHelper?: 'max' | 'min';
  /** Allows up to three values, each in a row of its own. */
  appendable?: boolean;
  navigate?: typeof NAVIGATION_SCREENS.formOptionListScreen | typeof NAVIGATION_SCREENS.locationPicker;
  /** Key of the field's option list, see `OptionListsByKey`. */
  dataKey?: string;
  /**
   * For a nested option list: the names of the parent fields whose values select the nested list, such as the make for
   * its models. "type" stands for the ad's sub-category.
   */
  parentFields?: readonly ('type' | (string & {}))[];
  /** Fields that have to be filled in before this one, with the message that is shown if they are empty. */
  dependency?: { parentValues: readonly { id: string; message: string }[] };
  multiSelect?: boolean;
  /** The option that is selected in a new or cleared form: its id, or "first". */
  default_value?: string | 'first';
  mandatoryOption?: boolean;
  thousandSeparator?: boolean;
  rightText?: string;
  rightIcon?: IconProps;
  hint?: string;
  /** Converts the text before it is sent, for example by trimming it. */
  setValueAs?: (text: string) => string;

  shownIf?: (form: FormModelState) => boolean;
  lockedIf?: (form: FormModelState) => boolean;
  /** The last day that can be picked for a date range, as "2026-03-31". */
  lastDay?: (form: FormModelState) => string;
  /** Returns rules that override those in `rules`, depending on the form's state. */
  getRules?: (form: FormModelState) => FieldRules;
  /** Rules for the second and third row of an `appendable` field. */
  extraRowRules?: FieldRules;
  /**
   * Set for a field whose option list can be empty: some models have no trims, for example. With an empty list, the
   * field is locked and not required.
   */
  allowsNoOptions?: boolean;
  /** Returns new values for the fields that depend on this one. Called after a change: `form` has the changed value. */
  getDependentValues?: (form: FormModelState) => FormValues;
  /** Returns the action that loads data for the new value, such as the models of a make. */
  createLoadAction?: (form: FormModelState) => UnknownAction | undefined;
  /** Converts the value to request parameters. Without this function, the value is sent under the field's name. */
  toPayload?: (value: FieldValue, form: FormModelState) => FormPayload;
  /**
   * Translation key of a text field's label in the details table of the ad's preview. Text fields without this key
   * aren't listed in the table.
   */
  previewLabel?: string;
}

export type FieldName<Field extends FormFieldSpec> = Field['name'];

export interface FormStepSpec {
  title?: string;
  showTitleOnTop?: boolean;
  /** Whether the form has a second page with more fields. */
  additionalInfo?: boolean;
  minImages?: number;
  maxImages?: number;
  fields: readonly FormFieldSpec[];
}

export const isSelectedOptionsValue = (value: unknown): value is SelectedOptionsValue =>
  typeof value === 'object' && value !== null && 'dataArray' in value;

/** Whether a selection contains whole options, with their names. Otherwise, it only contains their ids. */
export const hasWholeOptions = (value: unknown): value is Extract<SelectedOptionsValue, { isConversion: true }> =>
  isSelectedOptionsValue(value) && value.isConversion;

export const getSelectedOptions = (value: FieldValue): readonly SelectedOption[] =>
  hasWholeOptions(value) ? value.dataArray : [];

export function getSelectedIds(value: FieldValue): readonly Id[] {
  if (hasWholeOptions(value)) return value.dataArray.map(({ id }) => id);
  return isSelectedOptionsValue(value) ? value.dataArray : [];
}

/** Returns the id of the selected option. If several are selected, that of the first one. */
export const getSelectedId = (value: FieldValue): Id | undefined => getSelectedIds(value)[0];

/** Creates a field's value. `isConversion` tells that it contains whole options instead of only their ids. */
export const toSelectedOptionsValue = (
  dataArray: readonly SelectedOption[],
  isMulti = false,
): SelectedOptionsValue => ({
  isConversion: true,
  isMulti,
  dataArray,
});

/** The first and the last day, in the format "2026-03-31". */
export type DateRange = readonly [start: string, end: string];

export function getDateRange(value: FieldValue): DateRange | undefined {
  const [start, end] = Array.isArray(value) ? value : [];
  return typeof start === 'string' && typeof end === 'string' ? [start, end] : undefined;
}

const isFormFile = (value: unknown): value is FormFile =>
  typeof value === 'object' && value !== null && !isSelectedOptionsValue(value);

export const getFiles = (value: FieldValue): readonly FormFile[] =>
  (Array.isArray(value) ? value : [value]).filter(isFormFile);
