import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { IFieldTypes } from '@/config/AdFormConstants';
import { isProperty } from '@/config/PropertiesConstants';
import { besideFields } from '@/forms/ads/tables';
import type { CreateAdState } from '@/forms/ads/writtenAd';
import type { Changes } from '@/forms/changes';
import { Form } from '@/forms/Form';
import { filesOf } from '@/forms/formSpec';
import { fillFrom } from '@/forms/heldValues';
import { useKeptForm } from '@/forms/useKeptForm';
import { optionName } from '@/i18n/optionName';
import { AdOptionsListSelector } from '@/store/adOptions/selectors';
import { AdOptionsActions } from '@/store/adOptions/slice';
import { UserInfoSelector } from '@/store/auth/selectors';
import {
  CreationChildrenSelector,
  PriceTagSelector,
  SubCategoryAdCreationSelector,
} from '@/store/categories/treeSelectors';
import { contactsOf, factsOf } from './adFacts';
import { allFields, sectionsOf } from './adSections';
import { converterOf } from './kinds/converterOf';
import { useAgent } from './useAgent';

/** The form of the type that was chosen before, and what drops what it keeps. */
export type LastForm = RefObject<{ form: Form; drop: () => void } | undefined>;

/** What was typed for another type of ad, and its pictures, serve for this one too; what was chosen does not. */
function takeOver(form: Form, { images, ...others }: Changes, mostPictures?: number) {
  const typed = form.fields.filter(({ type }) => type === IFieldTypes.INPUT).map(({ name }) => name);
  const texts = Object.entries(others).filter(([name, { to }]) => typed.includes(name) && typeof to === 'string');
  form.restore({ ...Object.fromEntries(texts), images: { to: filesOf(images?.to).slice(0, mostPictures) } });
}

/** The form of the ad, which lives as long as its type stays the same. */
export function useAdForm(ad: CreateAdState, last: LastForm) {
  const dispatch = useAppDispatch();
  const { categoryId = '', editedAd } = ad;
  const isCar = ad.zelNextCategory === 'vehicles';
  const { userInfo } = useAppSelector(UserInfoSelector);
  const { categoryData } = useAppSelector((state) => SubCategoryAdCreationSelector(state, categoryId));
  const { options } = useAppSelector((state) => AdOptionsListSelector(state, isCar, isProperty(ad.categoryId)));
  const isUnfinished = useAppSelector(
    (state) => !ad.editAdId && CreationChildrenSelector(state, [categoryId, ...ad.subCategoryId]),
  );

  // Whoever looks for another property meanwhile takes the lists away. Of the form's own, only the agents may change.
  const [first] = useState(options);
  const lists = isProperty(ad.categoryId) ? { ...first, agent: options?.agent ?? first?.agent } : options;
  const facts = factsOf(ad, lists, categoryData);
  const priceTypes = useAppSelector((state) => PriceTagSelector(state, categoryId, ad.subCategoryId.map(Number)));
  const category = categoryData && optionName(categoryData);
  const converter = converterOf({ kind: ad, user: userInfo, category, priceTypes }, editedAd);
  const [sections] = useState(() => sectionsOf(ad, isUnfinished));
  const [form] = useState(() => {
    const made = new Form(allFields(sections), facts, dispatch);
    made.fill(contactsOf(userInfo, ad));
    if (last.current) takeOver(made, last.current.form.changes, sections.images.maxImages);
    if (converter.values) fillFrom(made, converter.values, besideFields);
    return made;
  });
  const drop = useKeptForm(form);
  useEffect(() => {
    last.current?.drop();
    last.current = { form, drop };
  }, [last, form, drop]);
  const agent = useAgent(form, ad);
  useLayoutEffect(() => form.know({ ...facts, locked: [...facts.locked, ...agent.locked] }));
  // An edited thing says "I offer" in words alone. The list that turns them into a choice may come later.
  const findType = useEffectEvent(() => {
    const { field_cl_type } = converter.values ?? {};
    if (form.state.values.field_cl_type === undefined) fillFrom(form, { field_cl_type });
  });
  const areTypesKnown = facts.options?.ad_type !== undefined;
  useEffect(() => {
    if (areTypesKnown) findType();
  }, [areTypesKnown]);
  useEffect(() => {
    if (isCar) dispatch(AdOptionsActions.resetWarrantyOptions());
  }, [dispatch, isCar]);
  return { form, drop, sections, userInfo, agent, converter };
}
