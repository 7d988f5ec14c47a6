import { nameOfOption, optionsOf } from '@/components/formPages/fieldOptions';
import {
  type FormFieldSpec,
  type FormState,
  type FormValue,
  type FormValues,
  pick,
} from '@/components/formPages/formSpec';
import { isRecord } from '@/services/params';
import { filterOption } from '@/services/records/options';
import { id, list, record, text } from '@/services/records/readers';
import { removeSpaces } from '@/services/sharedHelpers';
import { isInput, pickAll, picked, type Sent, typedText } from './editedParts';

const amount = record({ name: text, label: text, suffix: text });

export function propertyValue(field: FormFieldSpec, form: FormState, ad: Sent): FormValue {
  const { dataKey = '', multiSelect, props } = field;
  if (isInput(field)) return typedText(props.name, ad[props.name]);
  const sent = ad[dataKey];
  if (multiSelect)
    return pickAll(
      field,
      (list(id)(sent) ?? []).map((one) => picked(field, form, one)),
    );
  const choice = filterOption(isRecord(sent) ? { name: '', ...sent } : undefined);
  if (!choice) return undefined;
  const entry = picked(field, form, choice.id, nameOfOption(choice));
  const asked = optionsOf(field, form)?.find((one) => String(one.id) === String(choice.id))?.dependent;
  const value = text(ad[`${dataKey}Value`]);
  const dependent = asked && value !== undefined ? { ...amount(asked), name: asked.name, value } : undefined;
  const coordinates = isRecord(sent) ? list(text)(sent.coordinates) : undefined;
  return pick([{ ...entry, ...(dependent && { dependent }), ...(coordinates && { coordinates }), field: props.name }]);
}

/** What the map's screen has asked for, and how buyers reach the seller. */
export function propertyAddress(ad: Sent): FormValues {
  const contacts = ['contactMobile', 'contactWhatsapp', 'contactEmail'].flatMap((name) => {
    const given = removeSpaces(text(ad[name]) ?? '');
    return given ? [[name, given]] : [];
  });
  return {
    ...Object.fromEntries(contacts),
    street: text(ad.street) ?? '',
    building: text(ad.building) ?? '',
    approximateLocation: Boolean(ad.approximateLocation),
  };
}
