import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { isPropertyCategory } from '@/config/PropertiesConstants';
import type { AdCreationState } from '@/forms/ads/createAdState';
import { addressAndImageFields } from '@/forms/ads/formSteps';
import { FormModel } from '@/forms/FormModel';
import { setInitialValues } from '@/forms/initialValues';
import { useFormDraft } from '@/forms/useFormDraft';
import { optionName } from '@/i18n/optionName';
import { AdOptionsListSelector } from '@/store/adOptions/selectors';
import { AdOptionsActions } from '@/store/adOptions/slice';
import { UserInfoSelector } from '@/store/auth/selectors';
import {
  CreationChildrenSelector,
  PriceTagSelector,
  SubCategoryAdCreationSelector,
} from '@/store/categories/treeSelectors';
import { getAccountContactDetails, getAdFormConfig } from './adFormConfig';
import { getAdFormSections, getAllFields } from './adFormSections';
import { copyEnteredValues } from './copyEnteredValues';
import { createFormToAdConverter } from './kinds/createFormToAdConverter';
import { useAgentContactAutofill } from './useAgentContactAutofill';

/** The form of the previously selected sub-category, and a function that deletes its draft from the phone. */
export type PreviousFormRef = RefObject<{ form: FormModel; deleteDraft: () => void } | undefined>;

export function useAdForm(ad: AdCreationState, previousForm: PreviousFormRef) {
  const dispatch = useAppDispatch();
  const { categoryId = '', editedAd } = ad;
  const isCar = ad.zelNextCategory === 'vehicles';
  const { userInfo } = useAppSelector(UserInfoSelector);
  const { categoryData } = useAppSelector((state) => SubCategoryAdCreationSelector(state, categoryId));
  const { options } = useAppSelector((state) => AdOptionsListSelector(state, isCar, isPropertyCategory(ad.categoryId)));
  const needsNextLevel = useAppSelector(
    (state) => !ad.editAdId && CreationChildrenSelector(state, [categoryId, ...ad.subCategoryId]),
  );

  // A search for another type of property replaces the option lists in the store. Keep the lists that the form was
  // opened with, and update only the agents.
  const [initialOptions] = useState(options);
  const optionLists = isPropertyCategory(ad.categoryId)
    ? { ...initialOptions, agent: options?.agent ?? initialOptions?.agent }
    : options;
  const config = getAdFormConfig(ad, optionLists, categoryData);
  const priceTypes = useAppSelector((state) => PriceTagSelector(state, categoryId, ad.subCategoryId.map(Number)));
  const category = categoryData && optionName(categoryData);
  const converter = createFormToAdConverter({ ad, user: userInfo, category, priceTypes }, editedAd);
  const [sections] = useState(() => getAdFormSections(ad, needsNextLevel));
  const [form] = useState(() => {
    const newForm = new FormModel(getAllFields(sections), config, dispatch);
    newForm.fill(getAccountContactDetails(userInfo, ad));
    if (previousForm.current) copyEnteredValues(previousForm.current.form, newForm, sections);
    if (converter.values) setInitialValues(newForm, converter.values, addressAndImageFields);
    return newForm;
  });
  const deleteDraft = useFormDraft(form);
  useEffect(() => {
    previousForm.current?.deleteDraft();
    previousForm.current = { form, deleteDraft };
  }, [previousForm, form, deleteDraft]);
  const agent = useAgentContactAutofill(form, ad);
  // After every render, because the option lists, the user's permission and the agent's profile may load later.
  useLayoutEffect(() =>
    form.updateConfig({ ...config, lockedFields: [...config.lockedFields, ...agent.lockedFields] }),
  );
  // An edited classified ad has only the name of its type ("I offer"), so the option can't be selected until the list
  // of types has loaded.
  const selectAdType = useEffectEvent(() => {
    const { field_cl_type } = converter.values ?? {};
    if (form.state.values.field_cl_type === undefined) setInitialValues(form, { field_cl_type });
  });
  const hasLoadedTypes = config.options?.ad_type !== undefined;
  useEffect(() => {
    if (hasLoadedTypes) selectAdType();
  }, [hasLoadedTypes]);
  useEffect(() => {
    if (isCar) dispatch(AdOptionsActions.resetWarrantyOptions());
  }, [dispatch, isCar]);
  return { form, deleteDraft, sections, userInfo, agent, converter };
}
