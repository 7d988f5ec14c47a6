import { isEmpty, plainText } from '@/components/formPages/checkField';
import type { Form } from '@/components/formPages/Form';
import {
  entriesOf,
  type FormFieldSpec,
  type FormState,
  type FormValue,
  filesOf,
  isPicked,
  pickedId,
} from '@/components/formPages/formSpec';
import { IFieldTypes } from '@/config/AdFormConstants';
import { PROPERTIES_USER_TYPE, ZELNP_PROPERTIES_IDS } from '@/config/PropertiesConstants';
import { t } from '@/i18n/translate';
import { isRecord } from '@/services/params';
import { type Id, id, list, record } from '@/services/records/readers';
import type { UserRecord } from '@/services/records/users';
import type { AdFormValues } from './adContexts';
import type { AdKind } from './adKind';
import type { Sent } from './editedParts';
import { picturesOf } from './editedValues';

/** What an ad had goes out again, also where this user does not get to see it. */
function handedOn(field: FormFieldSpec, form: FormState): AdFormValues[string] {
  const value = form.values[field.props.name];
  if (field.props.name === 'price_type') return pickedId(value) === undefined ? undefined : String(pickedId(value));
  if (field.type !== IFieldTypes.INPUT || typeof value !== 'string') return value;
  const text = plainText(field, value);
  return field.row ? { isConversion: true, dataObj: { key: t(`adForm:${field.row}`), value: text } } : text;
}

/** Where a place on the map was given more exactly. */
const ADDRESS = ['zones', 'street', 'building', 'approximateLocation'];

/** All that the form holds, with what its back end needs beside the fields. */
export function collectValues(
  form: Form,
  kind: AdKind,
  edited: Sent | undefined,
  user: UserRecord | null,
): AdFormValues {
  const { state } = form;
  const { categoryId, subCategoryId, editAdId } = kind;
  const fields = form.fields.map((field) => [field.props.name, handedOn(field, state)] as const);
  const address = ADDRESS.flatMap((name) => (isEmpty(state.values[name]) ? [] : [[name, state.values[name]] as const]));
  const values: AdFormValues = {
    categoryId,
    subcategoryId: subCategoryId,
    ...(editAdId ? { nid: editAdId } : {}),
    ...Object.fromEntries([...fields, ...address]),
    images: filesOf(state.values.images),
  };
  if (ZELNP_PROPERTIES_IDS.includes(Number(categoryId))) return propertyValues(values, form, edited, user);
  if (kind.zelNextCategory === 'vehicles') return carValues(values, form, edited);
  const role = subCategoryId.at(-1);
  if (kind.isJob) return { name: user?.name, phone: user?.phone?.replaceAll(' ', ''), ...values, job_role: role };
  return kind.isJobSeeker ? { ...values, job_category: role } : values;
}

const idsIn = (value: FormValue): readonly Id[] => entriesOf(value).map((entry) => entry.id);
const same = (one: unknown, other: unknown) => String(one) === String(other);
const missingFrom = (others: readonly unknown[]) => (one: unknown) => !others.some((other) => same(one, other));
/** A list that says nothing is left out. */
const unlessEmpty = (name: string, items: readonly Id[] | readonly object[]): AdFormValues =>
  items.length ? { [name]: items } : {};

/** The stored pictures that the form has no more. */
function removedPictures({ state }: Form, edited: Sent | undefined) {
  const kept = filesOf(state.values.images).map((image) => image.id);
  const removed = edited ? picturesOf(edited).filter((image) => missingFrom(kept)(image.id)) : [];
  return unlessEmpty(
    'removeImages',
    removed.map((image) => Number(image.id)),
  );
}

const { SUPER_USER } = PROPERTIES_USER_TYPE;

function propertyValues(
  { userName: _, ...values }: AdFormValues,
  form: Form,
  edited: Sent | undefined,
  user: UserRecord | null,
): AdFormValues {
  const given: AdFormValues = {};
  for (const [name, value] of Object.entries(values)) {
    const dataKey = form.fields.find(({ props }) => props.name === name)?.dataKey ?? name;
    if (value || value === false) given[name] = value;
    // What the ad had, and the user has emptied.
    else if (edited && dataKey in edited) given[name] = null;
  }
  // Whoever changes an ad, it stays its seller's.
  const seller = id(Object(edited?.user).id) ?? user?.zelnext_user_id;
  const userId = form.state.userType === SUPER_USER ? given.userId : seller;
  if (!edited) return { ...given, userId };

  const { features, ...others } = given;
  const before = list(id)(edited.feature) ?? [];
  const now = isPicked(features) ? entriesOf(features) : [];
  return {
    ...others,
    userId,
    ...unlessEmpty(
      'addFeatures',
      now.filter((feature) => missingFrom(before)(feature.id)),
    ),
    ...unlessEmpty('removeFeatures', before.filter(missingFrom(now.map((feature) => feature.id)))),
    ...removedPictures(form, edited),
  };
}

const reports = list(record({ image: record({ imageId: id }) }));

function carValues(
  { warrantyExpireMonth, warrantyExpireYear, contactMobile, contactWhatsapp, ...values }: AdFormValues,
  form: Form,
  edited: Sent | undefined,
): AdFormValues {
  const { values: filled } = form.state;
  const month = String(pickedId(filled.warrantyExpireMonth) ?? '').padStart(2, '0');
  const year = pickedId(filled.warrantyExpireYear);
  const common = {
    ...values,
    ...numbered('contactMobile', form, edited),
    ...numbered('contactWhatsapp', form, edited),
    ...(filled.underWarranty && year !== undefined ? { warrantyExpireDate: `${year}-${month}` } : {}),
  };
  if (!edited) return common;

  const featuresNow = idsIn(filled.carFeatures).map(String);
  const featuresBefore = (list(record({ id }))(edited.featureArray) ?? []).map((feature) => String(feature.id));
  const reportsNow = filesOf(filled.reports).map((report) => report.id);
  const reportsBefore = (reports(edited.reports) ?? []).flatMap(({ image }) => String(image?.imageId ?? '') || []);
  return {
    ...common,
    ...unlessEmpty('addCarFeatures', featuresNow.filter(missingFrom(featuresBefore))),
    ...unlessEmpty('removeCarFeatures', featuresBefore.filter(missingFrom(featuresNow))),
    ...unlessEmpty('removeReports', reportsBefore.filter(missingFrom(reportsNow))),
    ...removedPictures(form, edited),
  };
}

/** One member for each number; those that an edited ad had beyond them are cleared. */
function numbered(name: string, { state, fields }: Form, edited: Sent | undefined): AdFormValues {
  const field = fields.find(({ props }) => props.name === name);
  const rows = state.values[name];
  const numbers = Array.isArray(rows) && field ? rows.map((row) => plainText(field, String(row))) : [];
  const had = Object.keys(isRecord(edited) ? edited : {}).filter((key) => key.startsWith(`${name}_`));
  return {
    ...Object.fromEntries(had.map((key) => [key, ''])),
    ...Object.fromEntries(numbers.map((number, row) => [`${name}_${row + 1}`, number])),
  };
}
