import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { IFieldTypes } from '@/config/AdFormConstants';
import { isPropertyCategory } from '@/config/PropertiesConstants';
import type { AdCreationState } from '@/forms/ads/createAdState';
import { addressAndImageFields } from '@/forms/ads/formSteps';
import { FormModel, isFieldVisible } from '@/forms/FormModel';
import { type FormChanges, isSameFieldValue } from '@/forms/formChanges';
import { type FormFieldSpec, getFiles } from '@/forms/formSpec';
import { setInitialValues } from '@/forms/initialValues';
import { useFormDraft } from '@/forms/useFormDraft';
import { isEmptyValue } from '@/forms/validateField';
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
import { type AdFormSections, getAdFormSections, getAllFields } from './adFormSections';
import { createFormToAdConverter } from './kinds/createFormToAdConverter';
import { useAgentContactAutofill } from './useAgentContactAutofill';

/** The form of the previously selected sub-category, and a function that deletes its draft from the phone. */
export type PreviousFormRef = RefObject<{ form: FormModel; deleteDraft: () => void } | undefined>;

/** The fields that tell what a price means: its unit, and whether buyers only learn it on request. */
const PRICE_DETAILS = ['price_type', 'priceFrequencyId', 'price_frequency'];

/**
 * Whether a field keeps its value in the form of another sub-category. The new form asks for selected options again.
 * Where it selects an option by itself instead, the user's choice is kept.
 */
const keepsValue = (field: FormFieldSpec, { state }: FormModel) =>
  field.type === IFieldTypes.INPUT ||
  // The agent of a property. If none was selected, the form selects one after its first render.
  field.name === 'userId' ||
  (field.type === IFieldTypes.CHECKBOX ? isFieldVisible(field, state) : state.values[field.name] !== undefined);

/** Copies pictures, texts and other values that the new form wouldn't ask for again. */
function copyEnteredValues(previousForm: FormModel, newForm: FormModel, sections: AdFormSections) {
  const { images, ...otherChanges } = previousForm.changes;
  const pictures = getFiles(images?.to).slice(0, sections.images.maxImages);
  // If only options were selected, leave the new form unchanged, so that an older draft of its type is restored.
  if (!pictures.length && !Object.values(otherChanges).some(({ to }) => typeof to === 'string')) return;

  const { values } = previousForm.state;
  const priceDetails = otherChanges.price ? PRICE_DETAILS.filter((name) => !isEmptyValue(values[name])) : [];
  // Also copy a unit that was selected by default, because the default can be another one in the new form.
  const changes: FormChanges = {
    ...otherChanges,
    ...Object.fromEntries(priceDetails.map((name) => [name, { to: values[name] }])),
  };
  const keptNames = newForm.fields.filter((field) => keepsValue(field, newForm)).map(({ name }) => name);
  // Until its last level is selected, a property's form lacks most fields. Keep their values for the next form, but not
  // the price: the next one could be a rent instead of a sales price.
  const isIncomplete = sections.missingLevel.length > 0;
  const isKept = (name: string) => keptNames.includes(name) || (isIncomplete && name !== 'price');
  // Null means that the user has cleared the field.
  const keptChanges = Object.entries(changes).filter(([name, { to }]) => to !== null && isKept(name));
  newForm.restore({ ...Object.fromEntries(keptChanges), images: { to: pictures } });

  // Ask for the price again if the new form doesn't offer its unit, or can't hide it from buyers.
  const hasOtherMeaning = priceDetails.some((name) => !isSameFieldValue(newForm.state.values[name], values[name]));
  if (hasOtherMeaning) newForm.change('price', undefined);
}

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
