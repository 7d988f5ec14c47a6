import { HIDE_DETAIL_VALUES, IFieldTypes } from '@/config/AdFormConstants';
import type { FormModel } from '@/forms/FormModel';
import { getSelectedOptions } from '@/forms/formSpec';
import { normalizeFieldText } from '@/forms/validateField';
import { t } from '@/i18n/translate';
import type { DetailTableRow } from '@/services/records/mainSiteAds';

const HIDDEN_FIELDS = [...HIDE_DETAIL_VALUES, 'location', 'field_cl_type', 'warrantyExpireMonth', 'warrantyExpireYear'];

export const getPreviewRows = ({ fields, state }: FormModel): DetailTableRow[] =>
  fields.flatMap((field) => {
    const { name } = field;
    const value = state.values[name];
    if (field.previewLabel)
      return typeof value === 'string' && value
        ? [{ label: t(`adForm:${field.previewLabel}`), id: name, value: normalizeFieldText(field, value), field: name }]
        : [];
    if (field.type !== IFieldTypes.BUTTON || field.multiSelect || HIDDEN_FIELDS.includes(name)) return [];
    // `field` is the key of the label, not the field's name, because the ad's page uses it to sort and translate the
    // rows.
    return getSelectedOptions(value).map((entry) => ({
      ...entry,
      label: t(`adForm:${field.label}`),
      field: field.label,
    }));
  });
