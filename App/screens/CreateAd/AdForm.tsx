import { useContext } from 'react';
import { Keyboard } from 'react-native';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { LightButton } from '@/components/buttons/LightButton';
import { LinkButton } from '@/components/buttons/LinkButton';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { isProperty } from '@/config/PropertiesConstants';
import type { HomeField } from '@/forms/ads/tables';
import type { CreateAdState } from '@/forms/ads/writtenAd';
import { isEmpty } from '@/forms/checkField';
import { isRequired } from '@/forms/Form';
import { FormContext } from '@/forms/FormContext';
import { FormPager, useFormPager } from '@/forms/FormPager';
import type { FormFieldSpec } from '@/forms/formSpec';
import { useAnswers } from '@/forms/useAnswers';
import { useCancelledEvent, useExitGuard } from '@/forms/useExitGuard';
import { useFieldPicker } from '@/forms/useFieldPicker';
import { t } from '@/i18n/translate';
import { AgentUpdateContactLoaderSelector } from '@/store/posting/selectors';
import { CreateAdActionContext } from './adContexts';
import { adPages } from './adPages';
import { fieldsOf } from './adSections';
import { answersIn } from './kinds/converter';
import { type LastForm, useAdForm } from './useAdForm';

const label = (key: string) => key && t(key.includes(':') ? key : `adForm:${key}`);
const message = (key: string, values?: { number?: number }) => t(`formValidation:${key}`, values);

/** An ad is written on three or four pages, and posted from the last. */
export function AdForm({ ad, last }: { ad: CreateAdState; last: LastForm }) {
  const actions = useContext(CreateAdActionContext);
  const written = useAdForm(ad, last);
  const { form, drop, sections, userInfo, agent, converter } = written;
  const picker = useFieldPicker(form, ad.categoryId, label);
  useAnswers(form);

  const collect = () => {
    Keyboard.dismiss();
    return converter.payloadOf(form);
  };
  const isEditing = ad.editAdId !== '';
  const hasDrafts = !isEditing && ad.zelNextCategory === '' && !isProperty(ad.categoryId);
  const saveDraft = hasDrafts ? () => actions.saveDraft(collect()) : undefined;
  const pages = adPages(written, ad, saveDraft);
  const pager = useFormPager(pages, isEditing);

  const isAsked = (field: FormFieldSpec) => isRequired(field, form.state);
  const [common, , own] = sections.basic;
  useExitGuard({
    isSending: ad.postingLoader,
    isSent: ad.isSent,
    drop,
    onDiscard: useCancelledEvent(ad),
    back: pager.back,
    // What is not asked for is not lost without a question either.
    isEmpty: () =>
      Object.values(form.changes).every(({ to }) => isEmpty(to)) &&
      fieldsOf([common, own]).every((field) => !isAsked(field) || isEmpty(form.state.values[field.name])),
    draft: () => (sections.types.length || isEmpty(form.state.values.title) ? undefined : saveDraft),
  });

  const needsContact = pager.isLast && agent.isIncomplete;
  const isUpdatingContact = useAppSelector(AgentUpdateContactLoaderSelector);
  const updateContact = () => {
    Keyboard.dismiss();
    const { typed, picked } = answersIn<HomeField>(form);
    actions.updateAgentContact({
      userId: picked('userId')[0]?.id ?? userInfo?.zelnext_user_id ?? '',
      contactMobile_1: typed('contactMobile'),
      contactWhatsapp_1: typed('contactWhatsapp'),
    });
  };

  const canSkip = pages[pager.current]?.key === 'additional' && !fieldsOf(sections.additional).some(isAsked);
  return (
    <FormContext value={{ form, label, message, open: picker.open, wait: picker.wait }}>
      <FormPager
        pager={pager}
        pages={pages}
        title={ad.categoryName}
        heading={ad.subCategoryName.at(-1) ?? ''}
        busy={ad.hookSpinner || picker.isWaiting || (needsContact && isUpdatingContact)}
      >
        {!pager.isLast ? (
          <ColoredButton title={t('adForm:next')} onPress={pager.next} />
        ) : needsContact ? (
          <ColoredButton title={t('adForm:updateContact')} onPress={() => pager.finish(updateContact)} />
        ) : (
          <>
            <LightButton
              title={t('adForm:previewAd')}
              onPress={() => pager.finish(() => actions.previewAd(converter.previewOf(form), collect()))}
            />
            <ColoredButton
              title={t(isEditing && !ad.isDraft ? 'adForm:updateAd' : 'adForm:publishAd')}
              onPress={() => pager.finish(() => actions.publishAd(collect()))}
            />
          </>
        )}
        {canSkip && <LinkButton title={t('adForm:skip')} onPress={pager.next} />}
      </FormPager>
    </FormContext>
  );
}
