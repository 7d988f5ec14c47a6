import type { Form } from '@/components/formPages/Form';
import {
  type FormFieldSpec,
  type FormState,
  type FormValue,
  type FormValues,
  pick,
} from '@/components/formPages/formSpec';
import { isRecord } from '@/services/params';
import { id, list, number, record, text } from '@/services/records/readers';
import { removeSpaces } from '@/services/sharedHelpers';
import { detailRows, isInput, labelOf, lower, pickAll, picked, type Sent, typedText } from './editedParts';

export function carValue(field: FormFieldSpec, form: FormState, ad: Sent): FormValue {
  if (field.props.name === 'carFeatures')
    return pickAll(
      field,
      (detailRows(ad.featureArray) ?? []).flatMap((row) =>
        row.id === undefined ? [] : picked(field, form, row.id, row.value),
      ),
    );
  const row = detailRows(ad.details)?.find((one) => lower(one.field) === lower(field.adKey ?? labelOf(field)));
  if (isInput(field)) return typedText(field.props.name, row?.value);
  // A row without a choice has its own name for an id.
  if (row?.id === undefined || row.id === row.field) return undefined;
  return pick([picked(field, form, row.id, row.value)]);
}

/** A warranty that is over has a year that nobody can choose any more. */
function warranty(form: Form, ad: Sent): FormValues {
  const [year, month] = (text(ad.warrantyExpireDate) ?? '').split('-');
  if (!ad.underWarranty || !year || !month) return { underWarranty: Boolean(ad.underWarranty) };
  const chosen = { warrantyExpireMonth: Number(month), warrantyExpireYear: Number(year) };
  const fields = form.fields.flatMap((field) => {
    const wanted = new Map(Object.entries(chosen)).get(field.props.name);
    return wanted ? [[field.props.name, pick([picked(field, form.state, wanted, String(wanted))])]] : [];
  });
  return { underWarranty: true, ...Object.fromEntries(fields) };
}

const report = record({ image: record({ imageId: id, type: text, label: text, uri: text, size: number }) });

export const carPapersOf = (form: Form, ad: Sent): FormValues => ({
  ...warranty(form, ad),
  isBrandNew: Boolean(ad.isBrandNew),
  isComputerChecked: Boolean(ad.isComputerChecked),
  reports: (list(report)(ad.reports) ?? []).flatMap(({ image }) =>
    image ? [{ ...image, id: String(image.imageId ?? '') }] : [],
  ),
});

const numbersIn = (ad: Sent, name: string) =>
  [1, 2, 3].flatMap((row) => removeSpaces(text(ad[`${name}_${row}`]) ?? '') || []);

export function carContactsOf(ad: Sent): FormValues {
  const user = isRecord(ad.user) ? ad.user : {};
  const place = record({ locationId: id, locationName: text })(ad.location);
  const filled = (rows: string[]) => (rows.length ? rows : ['']);
  return {
    name: text(user.username) ?? '',
    contactEmail: text(ad.contactEmail) ?? text(user.email) ?? '',
    contactMobile: filled(numbersIn(ad, 'contactMobile')),
    contactWhatsapp: filled(numbersIn(ad, 'contactWhatsapp')),
    locationId:
      place?.locationId === undefined
        ? undefined
        : pick([{ id: place.locationId, value: place.locationName, field: 'locationId' }]),
  };
}
