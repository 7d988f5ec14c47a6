import { useEffect, useLayoutEffect, useState } from 'react';
import { choice } from '@/components/adForms/fields';
import { lookupFormStep } from '@/components/adForms/lookupFormStep';
import {
  BasicFields,
  CommonFields,
  ImageInfoFields,
  OptionalFields,
  PriceFrequencyFields,
  SellerInfoFields,
  UploadDocFields,
} from '@/components/adForms/tables';
import { Form } from '@/components/formPages/Form';
import type { FormStepSpec, FormValues, OptionSource } from '@/components/formPages/formSpec';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { PROPERTIES_RESTRICTED_EDIT_FORM_FIELDS, ZELNP_PROPERTIES_IDS } from '@/config/PropertiesConstants';
import { TO_BE_RESTRICTED_FIELDS } from '@/config/VehiclesConstants';
import { isRecord } from '@/services/params';
import type { CategoryNode } from '@/services/records/categories';
import { optionTree } from '@/services/records/options';
import type { Id } from '@/services/records/readers';
import type { UserRecord } from '@/services/records/users';
import { removeSpaces } from '@/services/sharedHelpers';
import { AdOptionsListSelector } from '@/store/adOptions/selectors';
import { AdOptionsActions } from '@/store/adOptions/slice';
import { UserInfoSelector } from '@/store/auth/selectors';
import { CreationChildrenSelector, SubCategoryAdCreationSelector } from '@/store/categories/treeSelectors';
import type { CreateAdState } from './adContexts';
import type { AdKind } from './adKind';
import { fillFrom } from './editedValues';
import { useAgent } from './useAgent';

const none: FormStepSpec = { fields: [] };
export const fieldsOf = (steps: readonly FormStepSpec[]) => steps.flatMap(({ fields }) => fields);

/** The sections of each page, out of the tables. */
export function sectionsOf({ categoryId, subCategoryId }: Pick<AdKind, 'categoryId' | 'subCategoryId'>) {
  const at = (table: Parameters<typeof lookupFormStep>[0]) => lookupFormStep(table, categoryId, subCategoryId);
  const own = at(BasicFields);
  return {
    basic: [CommonFields[categoryId ?? ''] ?? none, at(PriceFrequencyFields) ?? none, own ?? none],
    additional: own?.additionalInfo ? [at(OptionalFields) ?? none, at(UploadDocFields) ?? none] : [],
    images: at(ImageInfoFields) ?? none,
    seller: at(SellerInfoFields) ?? none,
  };
}

/** Nothing answers it: the chosen type has others below it, and ads are written for the last of them. */
const deeperType = choice('childSubcategory', '', '', 'selectSubCategory');

const isProperty = ({ categoryId }: AdKind) => ZELNP_PROPERTIES_IDS.includes(Number(categoryId));

/** What may not change any more once an ad has got so far. */
function lockedIn({ editedAd: ad, permission, zelNextCategory, ...kind }: CreateAdState): readonly string[] {
  if (!ad) return [];
  if (zelNextCategory === 'vehicles') return ad.isBasic === true ? TO_BE_RESTRICTED_FIELDS : [];
  if (!isProperty({ zelNextCategory, ...kind }) || !permission?.userType) return [];
  const byState = PROPERTIES_RESTRICTED_EDIT_FORM_FIELDS[permission.userType]?.[Number(Boolean(ad.isPublish))];
  return byState?.[String(ad.status)] ?? [];
}

/** Some categories bring option lists of their own. */
const listsOf = (category: CategoryNode | undefined, type: Id = ''): OptionSource =>
  Object.fromEntries(
    Object.entries({ ...category }).flatMap(([key, lists]: [string, unknown]) => {
      const options = isRecord(lists) && isRecord(lists[type]) ? ownOptions(lists[type]) : undefined;
      return options ? [[key, options]] : [];
    }),
  );
const ownOptions = (list: Readonly<Record<string, unknown>>) => optionTree(list.options);

/** A car's numbers carry the country's prefix. */
export const PREFIX = '+974';
const withPrefix = (phone: string) => (/^(974)?\d{8}$/.test(phone) ? PREFIX + phone.slice(-8) : phone);

/** How buyers reach the seller, as far as the account knows. */
function contactsOf(user: UserRecord | null, kind: AdKind): FormValues {
  const { name = '', mail = '', phone: typed = '' } = user ?? {};
  const phone = removeSpaces(typed);
  if (isProperty(kind))
    return { userName: name, contactEmail: mail, contactMobile: withPrefix(phone), contactWhatsapp: withPrefix(phone) };
  if (kind.zelNextCategory === 'vehicles')
    return { name, contactEmail: mail, contactMobile: [withPrefix(phone) || PREFIX], contactWhatsapp: [''] };
  return { name, phone, email: kind.isJob ? '' : mail };
}

/** The form of the ad, which lives as long as its type stays the same. */
export function useAdForm(ad: CreateAdState) {
  const dispatch = useAppDispatch();
  const { categoryId = '', subCategoryId, editedAd, permission } = ad;
  const isCar = ad.zelNextCategory === 'vehicles';
  const path = [categoryId, ...subCategoryId];
  const isEditing = ad.editAdId !== '';
  const { userInfo } = useAppSelector(UserInfoSelector);
  const { categoryData } = useAppSelector((state) => SubCategoryAdCreationSelector(state, categoryId));
  const { options } = useAppSelector((state) => AdOptionsListSelector(state, isCar, isProperty(ad)));
  const isUnfinished = useAppSelector((state) => !isEditing && CreationChildrenSelector(state, path));

  const facts = {
    path,
    isEditing,
    userType: permission?.userType,
    locked: lockedIn(ad),
    options: { ...options, ...listsOf(categoryData, subCategoryId[0]), priceType: categoryData?.priceType },
  };
  const [sections] = useState(() => ({ ...sectionsOf(ad), types: isUnfinished ? [deeperType] : [] }));
  const [form] = useState(() => {
    const { types, basic, additional, seller } = sections;
    const made = new Form([...types, ...fieldsOf([...basic, ...additional, seller])], facts, dispatch);
    made.fill(contactsOf(userInfo, ad));
    if (editedAd) fillFrom(made, editedAd, ad);
    return made;
  });
  const agent = useAgent(form, ad);
  useLayoutEffect(() => form.know({ ...facts, locked: [...facts.locked, ...agent.locked] }));
  useEffect(() => {
    if (isCar) dispatch(AdOptionsActions.resetWarrantyOptions());
  }, [dispatch, isCar]);
  return { form, sections, userInfo, agent };
}
