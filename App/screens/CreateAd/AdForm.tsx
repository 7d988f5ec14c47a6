import { useContext } from 'react';
import { Keyboard } from 'react-native';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { LightButton } from '@/components/buttons/LightButton';
import { LinkButton } from '@/components/buttons/LinkButton';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { isPropertyCategory } from '@/config/PropertiesConstants';
import type { AdCreationState } from '@/forms/ads/createAdState';
import type { PropertyField } from '@/forms/ads/formSteps';
import { isFieldRequired } from '@/forms/FormModel';
import { FormModelContext } from '@/forms/FormModelContext';
import { FormPager, useFormPager } from '@/forms/FormPager';
import type { FormFieldSpec } from '@/forms/formSpec';
import { useApplyScreenResults } from '@/forms/useApplyScreenResults';
import { useAdDiscardedLogger, useExitGuard } from '@/forms/useExitGuard';
import { useFieldPicker } from '@/forms/useFieldPicker';
import { isEmptyValue } from '@/forms/validateField';
import { t } from '@/i18n/translate';
import { AgentUpdateContactLoaderSelector } from '@/store/posting/selectors';
import { getSectionFields } from './adFormSections';
import { CreateAdActionContext } from './createAdActions';
import { getAdFormPages } from './getAdFormPages';
import { createFormReader } from './kinds/converter';
import { type PreviousFormRef, useAdForm } from './useAdForm';

/** Labels are in the namespace "adForm", unless their key contains another one. */
const label = (key: string) => key && t(key.includes(':') ? key : `adForm:${key}`);
const message = (key: string, values?: { number?: number }) => t(`formValidation:${key}`, values);

export function AdForm({ ad, previousForm }: { ad: AdCreationState; previousForm: PreviousFormRef }) {
  const actions = useContext(CreateAdActionContext);
  const adForm = useAdForm(ad, previousForm);
  const { form, deleteDraft, sections, userInfo, agent, converter } = adForm;
  const picker = useFieldPicker(form, ad.categoryId, label);
  useApplyScreenResults(form);

  const createPayload = () => {
    Keyboard.dismiss();
    return converter.toPayload(form);
  };
  const isEditing = ad.editAdId !== '';
  const canSaveDraft = !isEditing && ad.zelNextCategory === '' && !isPropertyCategory(ad.categoryId);
  const saveDraft = canSaveDraft ? () => actions.saveDraft(createPayload()) : undefined;
  const pages = getAdFormPages(adForm, ad, saveDraft);
  const pager = useFormPager(pages, isEditing);

  const isRequiredNow = (field: FormFieldSpec) => isFieldRequired(field, form.state);
  const { general, subCategory } = sections.basic;
  // An edited ad is never empty, because its required fields have initial values.
  const isFormEmpty = () => {
    const newValues = Object.values(form.changes).map(({ to }) => to);
    // Not in the pricing section, where a required option is selected by default.
    const requiredFields = getSectionFields([general, subCategory]).filter(isRequiredNow);
    const requiredValues = requiredFields.map(({ name }) => form.state.values[name]);
    return [...newValues, ...requiredValues].every((value) => isEmptyValue(value));
  };
  useExitGuard({
    isSending: ad.postingLoader,
    isSent: ad.isSent,
    deleteDraft,
    onDiscard: useAdDiscardedLogger(ad),
    goBack: pager.goBack,
    isEmpty: isFormEmpty,
    // Only an ad with a title and a complete sub-category can be saved as a draft.
    draft: () => (sections.missingLevel.length || isEmptyValue(form.state.values.title) ? undefined : saveDraft),
  });

  const needsContact = pager.isLast && agent.isIncomplete;
  const isUpdatingContact = useAppSelector(AgentUpdateContactLoaderSelector);
  const updateContact = () => {
    Keyboard.dismiss();
    const { text, selectedOptions } = createFormReader<PropertyField>(form);
    actions.updateAgentContact({
      userId: selectedOptions('userId')[0]?.id ?? userInfo?.zelnext_user_id ?? '',
      contactMobile_1: text('contactMobile'),
      contactWhatsapp_1: text('contactWhatsapp'),
    });
  };

  const renderButtons = () => {
    if (!pager.isLast) return <ColoredButton title={t('adForm:next')} onPress={pager.next} />;
    if (needsContact)
      return <ColoredButton title={t('adForm:updateContact')} onPress={() => pager.finish(updateContact)} />;
    return (
      <>
        <LightButton
          title={t('adForm:previewAd')}
          onPress={() => pager.finish(() => actions.previewAd(converter.toPreview(form), createPayload()))}
        />
        <ColoredButton
          title={t(isEditing && !ad.isDraft ? 'adForm:updateAd' : 'adForm:publishAd')}
          onPress={() => pager.finish(() => actions.publishAd(createPayload()))}
        />
      </>
    );
  };
  const canSkip =
    pages[pager.current]?.key === 'additional' && !getSectionFields(sections.additional).some(isRequiredNow);
  return (
    <FormModelContext value={{ form, label, message, openPicker: picker.openPicker, setPageBusy: picker.setPageBusy }}>
      <FormPager
        pager={pager}
        pages={pages}
        title={ad.categoryName}
        heading={ad.subCategoryName.at(-1) ?? ''}
        busy={ad.hookSpinner || picker.isWaiting || (needsContact && isUpdatingContact)}
      >
        {renderButtons()}
        {canSkip && <LinkButton title={t('adForm:skip')} onPress={pager.next} />}
      </FormPager>
    </FormModelContext>
  );
}
