import { HIDE_DETAIL_VALUES, IFieldTypes } from '@/config/AdFormConstants';
import type { FormModel } from '@/forms/FormModel';
import { getSelectedOptions } from '@/forms/formSpec';
import { normalizeFieldText } from '@/forms/validateField';
import { t } from '@/i18n/translate';
import type { DetailTableRow } from '@/services/records/mainSiteAds';

const HIDDEN_FIELDS = [...HIDE_DETAIL_VALUES, 'location', 'field_cl_type', 'warrantyExpireMonth', 'warrantyExpireYear'];

/**
 * Returns the rows of the details table in an ad's preview. Fields with several selected options, such as a car's
 * features, aren't part of the table.
 */
export const getPreviewRows = ({ fields, state }: FormModel): DetailTableRow[] =>
  fields.flatMap((field): DetailTableRow[] => {
    const { name, label, previewLabel } = field;
    const value = state.values[name];
    if (previewLabel) {
      if (typeof value !== 'string' || !value) return [];
      return [{ label: t(`adForm:${previewLabel}`), id: name, value: normalizeFieldText(field, value), field: name }];
    }
    if (field.type !== IFieldTypes.BUTTON || field.multiSelect || HIDDEN_FIELDS.includes(name)) return [];
    // `field` is the key of the label, not the field's name, because the ad's page uses it to sort and translate the
    // rows.
    return getSelectedOptions(value).map((option) => ({ ...option, label: t(`adForm:${label}`), field: label }));
  });
