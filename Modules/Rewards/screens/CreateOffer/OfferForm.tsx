import { useNavigation } from '@react-navigation/native';
import { useContext, useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { LightButton } from '@/components/buttons/LightButton';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { CreateAdStateContext } from '@/forms/ads/writtenAd';
import { FieldsPage } from '@/forms/FieldsPage';
import { Form } from '@/forms/Form';
import { FormContext } from '@/forms/FormContext';
import { FormPager, type FormPagerPage, useFormPager } from '@/forms/FormPager';
import { type FormValues, filesOf, pick } from '@/forms/formSpec';
import { ImagePage } from '@/forms/ImagePage';
import { SellerPage } from '@/forms/SellerPage';
import { useAnswers } from '@/forms/useAnswers';
import { useExitGuard } from '@/forms/useExitGuard';
import { useFieldPicker } from '@/forms/useFieldPicker';
import { useKeptForm } from '@/forms/useKeptForm';
import { t } from '@/i18n/translate';
import { UserInfoSelector } from '@/store/auth/selectors';
import { getRewardForms } from '../../components/offerForm/getRewardForms';
import { contactsOf, previewOf, valuesOf } from '../../components/offerForm/offerValues';
import { plansOf } from '../../components/offerForm/plans';
import { MAX_OFFER_IMAGES, MIN_OFFER_IMAGES, REWARD_CATEGORY, REWARD_CATEGORY_ID } from '../../config/RewardsConstants';
import type { OfferStart } from './index';
import { useOfferLists } from './useOfferLists';
import { useOfferSubmit } from './useOfferSubmit';

const { ZelloraRewards } = REWARD_CATEGORY_ID;
const label = (key: string) => key && t(key.includes(':') ? key : `offerForm:${key}`);
const message = (key: string) => t(`formErrors:${key}`);
const clearButton = { headerButton: ICONS_NAME.CLEAR_ALL } as const;

export function OfferForm(formData: OfferStart) {
  const { offer, plans, agency } = formData;
  const isEditing = offer !== undefined;
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { userInfo } = useAppSelector(UserInfoSelector);
  const { subCategoryId, subCategoryName } = useContext(CreateAdStateContext);
  const lists = useOfferLists(formData);
  const { regular, dorar } = plansOf(plans);
  // With only one plan there is no choice, so a stored form must not change `isDorar`.
  const locked = regular && dorar ? [] : ['isDorar'];
  const config = { path: [ZelloraRewards], isEditing, locked, options: lists.options };

  const [fieldsByPage] = useState(() => getRewardForms(plans));
  const basic = Object.entries(fieldsByPage.BASIC_INFO).map(([title, fields]) => ({ title, fields }));
  const basicFields = basic.flatMap(({ fields }) => fields);
  const { seller } = fieldsByPage.SELLER_INFO;

  const [initialValues] = useState((): FormValues => {
    const category = subCategoryId.at(-1);
    const newOfferValues = {
      isDorar: !regular && dorar !== undefined,
      category: category ? pick([{ id: category, value: subCategoryName.at(-1) }]) : undefined,
    };
    return {
      ...(offer ? valuesOf(offer) : newOfferValues),
      ...contactsOf(offer, agency),
      user: userInfo?.name,
      email: userInfo?.mail,
    };
  });
  const [form] = useState(() => {
    const newForm = new Form([...basicFields, ...seller], config, dispatch);
    newForm.fill(initialValues);
    return newForm;
  });
  useLayoutEffect(() => form.know(config));
  useAnswers(form);
  const drop = useKeptForm(form);
  const picker = useFieldPicker(form, ZelloraRewards, label, lists);
  const { submitOffer, isSending, isSent } = useOfferSubmit(form, drop, offer);

  /**
   * Clears the first page. Pictures have their own page, so they stay, and so do an edited offer's terms and
   * conditions.
   */
  const clearBasic = () => {
    const { images } = form.state.values;
    form.clear(basicFields);
    const { termsAndConditions } = initialValues;
    form.fill(isEditing ? { termsAndConditions } : { isDorar: !regular });
    form.change('images', images);
  };
  const pages: FormPagerPage[] = [
    {
      key: 'basic',
      submitAction: () => form.check(basicFields),
      ...clearButton,
      headerAction: clearBasic,
      content: <FieldsPage steps={basic} />,
    },
    {
      key: 'images',
      submitAction: () => filesOf(form.state.values.images).length >= MIN_OFFER_IMAGES,
      problem: t('alertZel:imagesAlert', { count: MIN_OFFER_IMAGES }),
      ...clearButton,
      headerAction: () => form.change('images', []),
      content: <ImagePage maxImages={MAX_OFFER_IMAGES} takesWholePick />,
    },
    {
      key: 'seller',
      submitAction: () => form.check(seller),
      content: <SellerPage step={{ fields: seller }} isWarned={false} clear={() => form.clear(seller)} />,
    },
  ];
  const pager = useFormPager(pages, isEditing);

  useExitGuard({
    isSending,
    isSent,
    back: pager.back,
    isEmpty: () => false,
    drop,
  });

  const whenValid = (action: () => unknown) => () => {
    Keyboard.dismiss();
    pager.finish(action);
  };
  const preview = () =>
    navigation.navigate(NAVIGATION_SCREENS.previewAdScreen, {
      offer: previewOf(form, offer, agency),
      publishOffer: () => submitOffer(ANALYTICS_EVENT_PARAM.PREVIEW),
    });
  return (
    <FormContext value={{ form, label, message, open: picker.open, wait: picker.wait }}>
      <FormPager
        pager={pager}
        pages={pages}
        title={t(isEditing ? 'offerForm:editOffer' : 'offerForm:createOffer')}
        heading={REWARD_CATEGORY[ZelloraRewards]}
        busy={isSending || picker.isWaiting}
      >
        {pager.isLast ? (
          <>
            <LightButton title={t('offerForm:previewOffer')} onPress={whenValid(preview)} />
            <ColoredButton
              title={t(isEditing ? 'offerForm:updateOffer' : 'offerForm:publishOffer')}
              onPress={whenValid(() => submitOffer())}
            />
          </>
        ) : (
          <ColoredButton title={t('adForm:next')} onPress={pager.next} />
        )}
      </FormPager>
    </FormContext>
  );
}
