import { HIDE_DETAIL_VALUES, IFieldTypes } from '@/config/AdFormConstants';
import { plainText } from '@/forms/checkField';
import type { Form } from '@/forms/Form';
import { entriesOf } from '@/forms/formSpec';
import { t } from '@/i18n/translate';
import type { DetailTableRow } from '@/services/records/siteAds';

/** Choices that the page shows elsewhere. */
const NO_ROWS = [...HIDE_DETAIL_VALUES, 'location', 'field_cl_type', 'warrantyExpireMonth', 'warrantyExpireYear'];

/** The details of an ad: a row for each choice, and for each text that belongs there. */
export const rowsIn = ({ fields, state }: Form): DetailTableRow[] =>
  fields.flatMap((field) => {
    const { name } = field;
    const value = state.values[name];
    if (field.row)
      return typeof value === 'string' && value
        ? [{ label: t(`adForm:${field.row}`), id: name, value: plainText(field, value), field: name }]
        : [];
    if (field.type !== IFieldTypes.BUTTON || field.multiSelect || NO_ROWS.includes(name)) return [];
    // The ad's page knows its rows, and their names in Arabic, by the same words.
    return entriesOf(value).map((entry) => ({ ...entry, label: t(`adForm:${field.label}`), field: field.label }));
  });
