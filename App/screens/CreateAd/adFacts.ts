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

/** What may not change any more once an ad has got so far. */
function lockedIn({ editedAd, permission }: WrittenAd): readonly (NameOf<CarField | HomeField> | 'readyToMoveId')[] {
  if (editedAd?.zelNextCategory === 'vehicles') return editedAd.isBasic ? TO_BE_RESTRICTED_FIELDS : [];
  if (editedAd?.zelNextCategory !== 'properties' || !permission?.userType) return [];
  const byState = PROPERTIES_RESTRICTED_EDIT_FORM_FIELDS[permission.userType]?.[Number(Boolean(editedAd.isPublish))];
  return byState?.[String(editedAd.status)] ?? [];
}

/** Some categories bring option lists of their own. */
const listsOf = (category: CategoryNode | undefined, type: Id = ''): OptionSource =>
  Object.fromEntries(
    Object.entries({ ...category }).flatMap(([key, lists]: [string, unknown]) => {
      const list = isRecord(lists) && isRecord(lists[type]) ? optionTree(lists[type].options) : undefined;
      return list ? [[key, list]] : [];
    }),
  );

/** All that the form of an ad knows before anything is filled in. */
export const factsOf = (
  ad: WrittenAd,
  options: OptionSource | undefined,
  category: CategoryNode | undefined,
): FormFacts => ({
  path: [ad.categoryId ?? '', ...ad.subCategoryId],
  isEditing: ad.editAdId !== '',
  userType: ad.permission?.userType,
  locked: lockedIn(ad),
  options: { ...options, ...listsOf(category, ad.subCategoryId[0]), priceType: category?.priceType },
});

/** How buyers reach the seller, as far as the account knows. A car's and a property's numbers carry the country's code. */
export function contactsOf(user: UserRecord | null, kind: AdKind): FormValues {
  const { name = '', mail = '', phone: typed = '' } = user ?? {};
  const phone = removeSpaces(typed);
  if (isProperty(kind.categoryId))
    return { userName: name, contactEmail: mail, contactMobile: withPrefix(phone), contactWhatsapp: withPrefix(phone) };
  if (kind.zelNextCategory === 'vehicles')
    return { name, contactEmail: mail, contactMobile: [withPrefix(phone) || PREFIX], contactWhatsapp: [''] };
  return { name, phone, email: kind.isJob ? '' : mail };
}
