import { KeyMapJobFormData } from '@/components/adForms/jobForms';
import { entryOf } from '@/components/formPages/Form';
import { optionsOf } from '@/components/formPages/fieldOptions';
import {
  type FormFieldSpec,
  type FormState,
  type FormValue,
  type FormValues,
  pick,
} from '@/components/formPages/formSpec';
import { IFieldTypes } from '@/config/AdFormConstants';
import { t } from '@/i18n/translate';
import { isRecord } from '@/services/params';
import { id, text } from '@/services/records/readers';
import { removeHtmlTags, removeSpaces } from '@/services/sharedHelpers';
import { detailRows, isInput, labelOf, lower, pickAll, picked, type Sent, typedText } from './editedParts';

/** Longitude, then latitude, out of "POINT (51.5 25.3)". */
const pointIn = (value: unknown) => text(value)?.match(/-?[\d.]+/g) ?? null;

/** Where a thing of the main site is, with the parts of its address that only the map screen asks for. */
export function sitePlace(
  field: FormFieldSpec,
  form: FormState,
  ad: Sent,
  idKey: string,
  pointKey: string,
): FormValues {
  const locationId = id(ad[idKey]);
  // 0 is no place.
  if (!locationId) return {};
  // A job's own "location" is the applicant's.
  const name = text(ad[idKey.replace(/_id$/, '')]);
  const entry = { ...picked(field, form, locationId, name), coordinates: pointIn(ad[pointKey]) };
  return { [field.props.name]: pick([entry]) };
}

export function siteAddress(ad: Sent, form: FormState): FormValues {
  const part = (name: string) => (isRecord(ad[name]) ? ad[name] : {});
  const zone = id(part('zones').id);
  const zones = { type: IFieldTypes.BUTTON, dataKey: 'zones', under: ['location'], props: { name: 'zones' } };
  return {
    zones: zone === undefined ? undefined : pick([picked(zones, form, zone, text(part('zones').value))]),
    street: text(part('street').value) ?? '',
    building: text(part('building').value) ?? '',
  };
}

/** The choices that a main-site ad has among its rows, whose fields hold the label of the form's own. */
export function siteValue(field: FormFieldSpec, form: FormState, ad: Sent): FormValue {
  const { name } = field.props;
  if (field.adKey === 'ad_type') {
    const isIt = (option: object) =>
      JSON.stringify(Object.values(option))
        .toLowerCase()
        .includes(`"${lower(ad.ad_type)}"`);
    const option = ad.ad_type ? optionsOf(field, form)?.find((one) => isIt({ ...one, ...one.translation })) : undefined;
    return option && pick([entryOf(field, option, t(`formOptionList:${name}`))]);
  }
  const rows = detailRows(ad.details) ?? [];
  if (name === 'kilometre') {
    const row = rows.find((one) => ['kilometre', 'kilometers', 'kilometres'].includes(lower(one.field)));
    return typedText(name, row?.value);
  }
  const found = rows.filter((row) => lower(row.field).includes(lower(labelOf(field))));
  return pickAll(
    field,
    found.flatMap((row) => (row.id === undefined ? [] : picked(field, form, row.id, row.value))),
  );
}

export function jobValue(field: FormFieldSpec, form: FormState, ad: Sent): FormValue {
  const { name } = field.props;
  const key = field.adKey ?? KeyMapJobFormData[name] ?? name;
  if (isInput(field)) return removeHtmlTags(text(ad[key]));
  if (field.type === IFieldTypes.UPLOAD) {
    const address = text(ad[key]);
    return address ? { name: address.split('/').at(-1), url: address, type: 'application/pdf' } : undefined;
  }
  const ids = [ad[key.endsWith('_id') ? key : `${key}_id`]].flat().flatMap((one) => id(one) || []);
  return pickAll(
    field,
    ids.map((one) => picked(field, form, one, text(ad[key]))),
  );
}

export const siteContactsOf = (ad: Sent): FormValues => {
  const poster = isRecord(ad.poster) ? ad.poster : {};
  const given = {
    name: text(ad.posert_name) ?? text(poster.name),
    phone: removeSpaces(text(ad.phone) ?? ''),
    email: text(ad.email_address) ?? text(poster.mail),
  };
  return Object.fromEntries(Object.entries(given).filter(([, value]) => value));
};
