import { isProperty, PROPERTIES_RESTRICTED_EDIT_FORM_FIELDS } from '@/config/PropertiesConstants';
import { TO_BE_RESTRICTED_FIELDS } from '@/config/VehiclesConstants';
import type { AdKind } from '@/forms/ads/adKind';
import type { CarField, HomeField } from '@/forms/ads/tables';
import type { WrittenAd } from '@/forms/ads/writtenAd';
import type { FormFacts, FormValues, NameOf, OptionSource } from '@/forms/formSpec';
import { isRecord } from '@/services/params';
import type { CategoryNode } from '@/services/records/categories';
import { optionTree } from '@/services/records/options';
import type { Id } from '@/services/records/readers';
import type { UserRecord } from '@/services/records/users';
import { removeSpaces } from '@/services/sharedHelpers';
import { PREFIX, withPrefix } from '@/utils/phoneNumber';

/** Fields that can't be changed any more, depending on the ad's status. */
function getLockedFields({
  editedAd,
  permission,
}: WrittenAd): readonly (NameOf<CarField | HomeField> | 'readyToMoveId')[] {
  if (editedAd?.zelNextCategory === 'vehicles') return editedAd.isBasic ? TO_BE_RESTRICTED_FIELDS : [];
  if (editedAd?.zelNextCategory !== 'properties' || !permission?.userType) return [];
  const lockedByStatus =
    PROPERTIES_RESTRICTED_EDIT_FORM_FIELDS[permission.userType]?.[Number(Boolean(editedAd.isPublish))];
  return lockedByStatus?.[String(editedAd.status)] ?? [];
}

const getCategoryOptions = (category: CategoryNode | undefined, type: Id = ''): OptionSource =>
  Object.fromEntries(
    Object.entries({ ...category }).flatMap(([key, lists]: [string, unknown]) => {
      const list = isRecord(lists) && isRecord(lists[type]) ? optionTree(lists[type].options) : undefined;
      return list ? [[key, list]] : [];
    }),
  );

export const factsOf = (
  ad: WrittenAd,
  options: OptionSource | undefined,
  category: CategoryNode | undefined,
): FormFacts => ({
  path: [ad.categoryId ?? '', ...ad.subCategoryId],
  isEditing: ad.editAdId !== '',
  userType: ad.permission?.userType,
  locked: getLockedFields(ad),
  options: { ...options, ...getCategoryOptions(category, ad.subCategoryId[0]), priceType: category?.priceType },
});

/** The contact details in the user's account. Phone numbers of cars and properties need the country's calling code. */
export function contactsOf(user: UserRecord | null, target: AdKind): FormValues {
  const { name = '', mail = '', phone: accountPhone = '' } = user ?? {};
  const phone = removeSpaces(accountPhone);
  if (isProperty(target.categoryId))
    return { userName: name, contactEmail: mail, contactMobile: withPrefix(phone), contactWhatsapp: withPrefix(phone) };
  if (target.zelNextCategory === 'vehicles')
    return { name, contactEmail: mail, contactMobile: [withPrefix(phone) || PREFIX], contactWhatsapp: [''] };
  return { name, phone, email: target.isJob ? '' : mail };
}
