import { useContext } from 'react';
import { Keyboard } from 'react-native';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { LightButton } from '@/components/buttons/LightButton';
import { LinkButton } from '@/components/buttons/LinkButton';
import { isEmpty } from '@/components/formPages/checkField';
import { isRequired } from '@/components/formPages/Form';
import { FormContext } from '@/components/formPages/FormContext';
import { FormPager, type FormPagerPage, useFormPager } from '@/components/formPages/FormPager';
import { filesOf, pickedId } from '@/components/formPages/formSpec';
import { OPTIONAL_COMPANY_LOGO } from '@/config/AdFormConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { type AdFormValues, CreateAdActionContext, type CreateAdState } from './adContexts';
import { isProperty as isPropertyAd, PREFIX } from './adFacts';
import { fieldsOf } from './adSections';
import { collectValues } from './collectValues';
import { FieldsPage } from './FieldsPage';
import { ImagePage } from './ImagePage';
import { SellerPage } from './SellerPage';
import { TypeRows } from './TypeRows';
import { useAdForm } from './useAdForm';
import { useAnswers } from './useAnswers';
import { useCancelledEvent, useExitGuard } from './useExitGuard';
import { useFieldPicker } from './useFieldPicker';

const label = (key: string) => key && t(key.includes(':') ? key : `adForm:${key}`);
const message = (key: string, values?: { number?: number }) => t(`formValidation:${key}`, values);

/** An ad is written on three or four pages, and posted from the last. */
export function AdForm({ ad }: { ad: CreateAdState }) {
  const { publishAd, saveDraft, previewAd, updateAgentContact } = useContext(CreateAdActionContext);
  const { form, sections, userInfo, agent } = useAdForm(ad);
  const picker = useFieldPicker(form, ad.categoryId, label);
  useAnswers(form);

  const isEditing = ad.editAdId !== '';
  const isCar = ad.zelNextCategory === 'vehicles';
  const isProperty = isPropertyAd(ad);
  const { types, basic, additional, images, seller } = sections;

  const collect = () => {
    Keyboard.dismiss();
    return collectValues(form, ad, ad.editedAd, userInfo);
  };
  const keepDraft = isEditing || isCar || isProperty ? undefined : () => saveDraft(collect());

  const basicFields = fieldsOf(basic);
  const additionalFields = fieldsOf(additional);
  const clearing = { headerButton: ICONS_NAME.CLEAR_ALL } as const;
  const details: FormPagerPage = {
    key: 'additional',
    submitAction: () => form.check(additionalFields),
    ...clearing,
    headerAction: () => form.clear(additionalFields),
    content: <FieldsPage steps={additional} />,
  };
  const { minImages = 0, maxImages } = images;
  const pages: FormPagerPage[] = [
    {
      key: 'basic',
      submitAction: () => form.check([...types, ...basicFields]),
      ...clearing,
      headerAction: () => form.clear(basicFields),
      content: (
        <FieldsPage steps={basic}>
          <TypeRows isUnfinished={types.length > 0} />
        </FieldsPage>
      ),
    },
    ...(additional.length ? [details] : []),
    {
      key: 'images',
      submitAction: () =>
        filesOf(form.state.values.images).length >= minImages ||
        OPTIONAL_COMPANY_LOGO.includes(String(pickedId(form.state.values.company_type))),
      problem: t('alertZel:imagesAlert', { count: minImages }),
      content: <ImagePage maxImages={maxImages} />,
    },
    {
      key: 'seller',
      submitAction: () => form.check(seller.fields),
      headerButton: keepDraft && ICONS_NAME.SAVE_DRAFT,
      headerAction: keepDraft,
      content: (
        <SellerPage
          step={seller}
          isWarned={agent.isIncomplete}
          clear={
            isProperty
              ? undefined
              : () => {
                  form.clear(seller.fields);
                  if (isCar) form.fill({ contactMobile: [PREFIX] });
                }
          }
        />
      ),
    },
  ];
  const pager = useFormPager(pages, isEditing);
  const isLast = pager.current === pages.length - 1;
  const canSkip =
    pager.current === 1 && additional.length > 0 && !additionalFields.some((field) => isRequired(field, form.state));

  const onDiscard = useCancelledEvent(ad);
  useExitGuard({
    isSending: ad.postingLoader,
    isSent: ad.hookSpinner,
    onDiscard,
    back: () => {
      if (pager.current === 0) return false;
      pager.show(pager.current - 1);
      return true;
    },
    isEmpty: () =>
      basicFields.every((field) => !isRequired(field, form.state) || isEmpty(form.state.values[field.props.name])),
    draft: () => (types.length || isEmpty(form.state.values.title) ? undefined : keepDraft),
  });

  const updateContact = () => {
    if (!form.check(seller.fields)) return;
    const { contactMobile, contactWhatsapp } = collect();
    updateAgentContact({
      userId: pickedId(form.state.values.userId) ?? userInfo?.zelnext_user_id ?? '',
      contactMobile_1: String(contactMobile),
      contactWhatsapp_1: String(contactWhatsapp),
    });
  };
  const next = () => void pager.goTo(pager.current + 1);
  const finished = (post: (values: AdFormValues) => void) => () => {
    if (pager.goTo(pages.length)) post(collect());
  };
  const main = !isLast
    ? { title: t('adForm:next'), onPress: next }
    : agent.isIncomplete
      ? { title: t('adForm:updateContact'), onPress: updateContact }
      : {
          title: t(isEditing && !ad.isDraft ? 'adForm:updateAd' : 'adForm:publishAd'),
          onPress: finished((values) => publishAd(values)),
        };
  return (
    <FormContext value={{ form, label, message, open: picker.open }}>
      <FormPager
        pager={pager}
        pages={pages}
        title={ad.categoryName}
        heading={ad.subCategoryName.at(-1) ?? ''}
        busy={ad.hookSpinner || picker.isWaiting}
      >
        {isLast && !agent.isIncomplete && <LightButton title={t('adForm:previewAd')} onPress={finished(previewAd)} />}
        <ColoredButton {...main} />
        {canSkip && <LinkButton title={t('adForm:skip')} onPress={next} />}
      </FormPager>
    </FormContext>
  );
}
