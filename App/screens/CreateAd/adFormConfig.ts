import { isPropertyCategory, PROPERTIES_RESTRICTED_EDIT_FORM_FIELDS } from '@/config/PropertiesConstants';
import { TO_BE_RESTRICTED_FIELDS } from '@/config/VehiclesConstants';
import type { AdIdAndCategory } from '@/forms/ads/adIdAndCategory';
import type { AdBeingWritten } from '@/forms/ads/createAdState';
import type { CarField, PropertyField } from '@/forms/ads/formSteps';
import type { FieldName, FormModelConfig, FormValues, OptionListsByKey } from '@/forms/formSpec';
import type { CategoryNode } from '@/services/records/categories';
import { optionTreeSchema } from '@/services/records/options';
import type { Id } from '@/services/records/schema';
import type { UserRecord } from '@/services/records/users';
import { isPlainObject } from '@/services/requestParams';
import { removeSpaces } from '@/services/sharedHelpers';
import { addCallingCode, COUNTRY_CALLING_CODE } from '@/utils/phoneNumber';

/**
 * Returns the fields of an edited ad that can no longer be changed. For a property, they depend on its status and on
 * the user's role.
 */
function getLockedFields({
  editedAd,
  permission,
}: AdBeingWritten): readonly (FieldName<CarField | PropertyField> | 'readyToMoveId')[] {
  if (editedAd?.zelNextCategory === 'vehicles') return editedAd.isBasic ? TO_BE_RESTRICTED_FIELDS : [];
  if (editedAd?.zelNextCategory !== 'properties' || !permission?.userType) return [];
  const isPublished = editedAd.isPublish ? 1 : 0;
  const lockedByStatus = PROPERTIES_RESTRICTED_EDIT_FORM_FIELDS[permission.userType]?.[isPublished];
  return lockedByStatus?.[String(editedAd.status)] ?? [];
}

/**
 * Returns the option lists that are part of a category's record. Each of them has a separate list for each sub-category
 * of the first level: `category[key][subCategoryId].options`.
 */
function getCategoryOptions(category: CategoryNode | undefined, subCategoryId: Id = ''): OptionListsByKey {
  const optionLists: Record<string, OptionListsByKey[string]> = {};
  for (const [key, member] of Object.entries<unknown>({ ...category })) {
    const entry = isPlainObject(member) ? member[subCategoryId] : undefined;
    const options = isPlainObject(entry) ? optionTreeSchema(entry.options) : undefined;
    if (options) optionLists[key] = options;
  }
  return optionLists;
}

export const getAdFormConfig = (
  ad: AdBeingWritten,
  options: OptionListsByKey | undefined,
  category: CategoryNode | undefined,
): FormModelConfig => ({
  path: [ad.categoryId ?? '', ...ad.subCategoryId],
  isEditing: ad.editAdId !== '',
  userType: ad.permission?.userType,
  lockedFields: getLockedFields(ad),
  options: { ...options, ...getCategoryOptions(category, ad.subCategoryId[0]), priceType: category?.priceType },
});

/**
 * The initial contact details, taken from the user's account. For cars and properties, phone numbers need the country's
 * calling code. A car can have several of them, so its fields contain lists.
 */
export function getAccountContactDetails(user: UserRecord | null, ad: AdIdAndCategory): FormValues {
  const { name = '', mail = '', phone: accountPhone = '' } = user ?? {};
  const phone = removeSpaces(accountPhone);
  if (isPropertyCategory(ad.categoryId))
    return {
      userName: name,
      contactEmail: mail,
      contactMobile: addCallingCode(phone),
      contactWhatsapp: addCallingCode(phone),
    };
  if (ad.zelNextCategory === 'vehicles')
    return {
      name,
      contactEmail: mail,
      contactMobile: [addCallingCode(phone) || COUNTRY_CALLING_CODE],
      // One empty row, in which the user can enter a number.
      contactWhatsapp: [''],
    };
  // A job needs no email address, so it isn't filled in.
  return { name, phone, email: ad.isJob ? '' : mail };
}
