import { isPropertyCategory } from '@/config/PropertiesConstants';
import { getAdIdAndCategory } from '@/forms/ads/adIdAndCategory';
import { addressAndImageFields } from '@/forms/ads/formSteps';
import { FormModel } from '@/forms/FormModel';
import { setInitialValues } from '@/forms/initialValues';
import { optionName } from '@/i18n/optionName';
import type { CreateAdParams } from '@/navigation/params';
import { SelfAdDetailSelector } from '@/store/adDetail/selectors';
import { AdOptionsListSelector } from '@/store/adOptions/selectors';
import { UserInfoSelector } from '@/store/auth/selectors';
import type { AppStore } from '@/store/configureStore';
import { getAccountContactDetails, getAdFormConfig } from './adFormConfig';
import { getAdFormSections, getAllFields } from './adFormSections';
import { createFormToAdConverter } from './kinds/createFormToAdConverter';

/** Creates the form of a new or edited ad as `useAdForm` does, but without rendering it. */
export function createTestAdForm(store: AppStore, params: CreateAdParams) {
  const state = store.getState();
  const { editId = '', zelNextCategory = '', isDraft = false } = params;
  const { itemDetail: editedAd } = SelfAdDetailSelector(state, editId, zelNextCategory, isDraft);
  const ad = {
    ...getAdIdAndCategory(params, editedAd),
    editedAd,
    permission: state.classifiedCreate.properties,
  };
  const category = state.categoryData.categories.find(({ id }) => id === ad.categoryId);
  const getConfig = () => {
    const isCar = ad.zelNextCategory === 'vehicles';
    const { options } = AdOptionsListSelector(store.getState(), isCar, isPropertyCategory(ad.categoryId));
    return getAdFormConfig(ad, options, category);
  };
  const sections = getAdFormSections(ad);
  const form = new FormModel(getAllFields(sections), getConfig(), store.dispatch);
  const { userInfo: user } = UserInfoSelector(state);
  const context = { ad, user, category: category && optionName(category), priceTypes: [] };
  const converter = createFormToAdConverter(context, editedAd);
  form.fill(getAccountContactDetails(user, ad));
  if (converter.values) setInitialValues(form, converter.values, addressAndImageFields);
  return { form, ad, editedAd, sections, converter, updateConfig: () => form.updateConfig(getConfig()) };
}
