import { useNavigation } from '@react-navigation/native';
import { useContext, useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { LightButton } from '@/components/buttons/LightButton';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { CreateAdStateContext } from '@/forms/ads/createAdState';
import { FormFieldsPage } from '@/forms/FormFieldsPage';
import { FormModel } from '@/forms/FormModel';
import { FormModelContext } from '@/forms/FormModelContext';
import { FormPager, type FormPagerPage, useFormPager } from '@/forms/FormPager';
import { type FormValues, getFiles, toSelectedOptionsValue } from '@/forms/formSpec';
import { PictureUploadPage } from '@/forms/PictureUploadPage';
import { SellerContactsPage } from '@/forms/SellerContactsPage';
import { useApplyScreenResults } from '@/forms/useApplyScreenResults';
import { useExitGuard } from '@/forms/useExitGuard';
import { useFieldPicker } from '@/forms/useFieldPicker';
import { useFormDraft } from '@/forms/useFormDraft';
import { t } from '@/i18n/translate';
import { UserInfoSelector } from '@/store/auth/selectors';
import { getRewardForms } from '../../components/offerForm/getRewardForms';
import { getPlansByType, needsDorar } from '../../components/offerForm/merchantPlans';
import { createOfferPreview, getOfferContactDetails, getOfferFormValues } from '../../components/offerForm/offerValues';
import { MAX_OFFER_IMAGES, MIN_OFFER_IMAGES, REWARD_CATEGORY, REWARD_CATEGORY_ID } from '../../config/RewardsConstants';
import type { OfferFormData } from './index';
import { useOfferFormOptions } from './useOfferFormOptions';
import { useOfferSubmit } from './useOfferSubmit';

const { ZelloraRewards } = REWARD_CATEGORY_ID;
const label = (key: string) => key && t(key.includes(':') ? key : `offerForm:${key}`);
const message = (key: string) => t(`formErrors:${key}`);
const clearButton = { headerButton: ICONS_NAME.CLEAR_ALL } as const;

export function OfferForm(formData: OfferFormData) {
  const { offer, plans, agency } = formData;
  const isEditing = offer !== undefined;
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { userInfo } = useAppSelector(UserInfoSelector);
  const { subCategoryId: categoryIds, subCategoryName: categoryNames } = useContext(CreateAdStateContext);
  const lists = useOfferFormOptions(formData);
  // With the regular plan, the merchant pays by the year. With the plan "Dorar", each offer has a fee. The field
  // `isDorar` selects the plan for this offer. If there is only one plan, the field is locked, so that a restored draft
  // can't select the other plan.
  const { regular, dorar } = getPlansByType(plans);
  const lockedFields = regular && dorar ? [] : ['isDorar'];
  const config = { path: [ZelloraRewards], isEditing, lockedFields, options: lists.options };

  const [fieldsByPage] = useState(() => getRewardForms(plans));
  const basic = Object.entries(fieldsByPage.BASIC_INFO).map(([title, fields]) => ({ title, fields }));
  const basicFields = basic.flatMap(({ fields }) => fields);
  const { seller } = fieldsByPage.SELLER_INFO;

  const [initialValues] = useState((): FormValues => {
    // For a new offer, the merchant has chosen the category on the previous screen.
    const categoryId = categoryIds.at(-1);
    const newOfferValues = {
      isDorar: needsDorar(plans),
      category: categoryId ? toSelectedOptionsValue([{ id: categoryId, value: categoryNames.at(-1) }]) : undefined,
    };
    return {
      ...(offer ? getOfferFormValues(offer) : newOfferValues),
      ...getOfferContactDetails(offer, agency),
      user: userInfo?.name,
      email: userInfo?.mail,
    };
  });
  const [form] = useState(() => {
    const newForm = new FormModel([...basicFields, ...seller], config, dispatch);
    newForm.fill(initialValues);
    return newForm;
  });
  useLayoutEffect(() => form.updateConfig(config));
  useApplyScreenResults(form);
  const deleteDraft = useFormDraft(form);
  const picker = useFieldPicker(form, ZelloraRewards, label, lists);
  const { submitOffer, isSending, isSent } = useOfferSubmit(form, deleteDraft, offer);

  /**
   * Clears the form's first page, except for the terms and conditions of an edited offer. Clearing the category also
   * removes the pictures on the second page, so they are put back.
   */
  const clearBasic = () => {
    const { images } = form.state.values;
    form.clear(basicFields);
    const { termsAndConditions } = initialValues;
    form.fill(isEditing ? { termsAndConditions } : { isDorar: needsDorar(plans) });
    form.change('images', images);
  };
  const pages: FormPagerPage[] = [
    {
      key: 'basic',
      submitAction: () => form.check(basicFields),
      ...clearButton,
      headerAction: clearBasic,
      content: <FormFieldsPage steps={basic} />,
    },
    {
      key: 'images',
      submitAction: () => getFiles(form.state.values.images).length >= MIN_OFFER_IMAGES,
      problem: t('alertZel:imagesAlert', { count: MIN_OFFER_IMAGES }),
      ...clearButton,
      headerAction: () => form.change('images', []),
      content: <PictureUploadPage maxImages={MAX_OFFER_IMAGES} addsAllOrNone />,
    },
    {
      key: 'seller',
      submitAction: () => form.check(seller),
      content: (
        <SellerContactsPage step={{ fields: seller }} showsNumberWarning={false} onClear={() => form.clear(seller)} />
      ),
    },
  ];
  const pager = useFormPager(pages, isEditing);

  useExitGuard({
    isSending,
    isSent,
    goBack: pager.goBack,
    // Always ask before closing the form, even if the merchant hasn't entered anything.
    isEmpty: () => false,
    deleteDraft,
  });

  const runIfValid = (action: () => unknown) => {
    Keyboard.dismiss();
    pager.finish(action);
  };
  const preview = () =>
    navigation.navigate(NAVIGATION_SCREENS.previewAdScreen, {
      offer: createOfferPreview(form, offer, agency),
      publishOffer: () => submitOffer(ANALYTICS_EVENT_PARAM.PREVIEW),
    });
  return (
    <FormModelContext value={{ form, label, message, openPicker: picker.openPicker, setPageBusy: picker.setPageBusy }}>
      <FormPager
        pager={pager}
        pages={pages}
        title={t(isEditing ? 'offerForm:editOffer' : 'offerForm:createOffer')}
        heading={REWARD_CATEGORY[ZelloraRewards]}
        busy={isSending || picker.isWaiting}
      >
        {pager.isLast ? (
          <>
            <LightButton title={t('offerForm:previewOffer')} onPress={() => runIfValid(preview)} />
            <ColoredButton
              title={t(isEditing ? 'offerForm:updateOffer' : 'offerForm:publishOffer')}
              onPress={() => runIfValid(() => submitOffer())}
            />
          </>
        ) : (
          <ColoredButton title={t('adForm:next')} onPress={pager.next} />
        )}
      </FormPager>
    </FormModelContext>
  );
}
