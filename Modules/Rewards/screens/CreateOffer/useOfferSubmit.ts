import { useNavigation } from '@react-navigation/native';
import { useContext, useState } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { ANALYTICS_EVENT, ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { ENUM_USER_AD_LISTING } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import type { FormModel } from '@/forms/FormModel';
import { getFiles, getSelectedOptions } from '@/forms/formSpec';
import { t } from '@/i18n/translate';
import { RootNavigation } from '@/services/navigation';
import type { Id } from '@/services/records/schema';
import { runWhenScreenFocused } from '@/services/runWhenScreenFocused';
import { getStore } from '@/services/storeHolder';
import { UserInfoSelector } from '@/store/auth/selectors';
import { firebaseAnalyticsEvent, toCategoryEventParams, valueOrDash } from '@/utils/analytics';
import { toOfferCreateBody, toOfferUpdateBody } from '../../components/offerForm/offerValues';
import { REWARD_CATEGORY, REWARD_CATEGORY_ID } from '../../config/RewardsConstants';
import { useExclusiveTask } from '../../hooks/useExclusiveTask';
import { FORCE_REFETCH } from '../../store/OffersApi';
import { offerQueries, useCreateOfferMutation, useUpdateOfferMutation } from '../../store/offerQueries';
import type { OfferDetailRecord } from '../../store/records';
import { submitOnceToRewards } from '../../utils/submitOnceToRewards';
import { uploadMedia } from '../../utils/uploadMedia';

const { ZelloraRewards } = REWARD_CATEGORY_ID;
const { FORM, PREVIEW } = ANALYTICS_EVENT_PARAM;
type OfferSource = typeof FORM | typeof PREVIEW;

const homeRoute = { name: NAVIGATION_SCREENS.home };

/** Uploads new pictures, then creates or updates the offer. Shows a dialog when the offer is published. */
export function useOfferSubmit(form: FormModel, onSent: () => void, offer?: OfferDetailRecord) {
  const navigation = useNavigation();
  const { showAlert } = useContext(AlertContext);
  const { userInfo } = useAppSelector(UserInfoSelector);
  const [createOffer] = useCreateOfferMutation();
  const [updateOffer] = useUpdateOfferMutation();
  const { busy, run } = useExclusiveTask();
  const [isSent, setIsSent] = useState(false);

  /** Returns undefined if the pictures couldn't be uploaded. */
  async function saveOffer(): Promise<{ offerId: Id } | undefined> {
    const files = getFiles(form.state.values.images);
    // A new offer has no id yet, so its pictures get a folder with another name.
    const folder = offer && String(offer.offerId);
    const pictures = await uploadMedia('pictures', files, folder);
    if (!pictures) return undefined;
    if (!offer) return createOffer(toOfferCreateBody(form, pictures)).unwrap();
    const { offerId = offer.offerId } = await updateOffer(toOfferUpdateBody(form, offer, pictures)).unwrap();
    return { offerId };
  }

  /** Returns undefined if there is more than one page of such offers: the search would miss those on later pages. */
  async function findOffersWithSameTitle() {
    const { offers, meta } = await getStore()
      .dispatch(offerQueries.getOffersOfTitle.initiate(form.text('title'), FORCE_REFETCH))
      .unwrap();
    if (meta?.nextPage) return undefined;
    return new Map(offers.map(({ offerId }) => [offerId, { offerId }]));
  }

  async function sendOffer(source: OfferSource) {
    const { values } = form.state;
    const savedOffer = await submitOnceToRewards({
      // Contains the values as they are sent: without the blank after its title, or after filling in the fields in another
      // order, it is still the same offer. It may also belong to another plan: if the lost offer was the last one of the
      // yearly plan, the restored form selects "Dorar". The files' storage paths differ between attempts.
      content: {
        ...toOfferCreateBody(form, { imageOrders: [], generatedPathImages: [] }),
        subscriptionTypeId: undefined,
        images: values.images,
      },
      findSimilar: offer ? undefined : findOffersWithSameTitle,
      send: saveOffer,
    });
    if (!savedOffer) return false;

    const { offerId } = savedOffer;
    const [category] = getSelectedOptions(values.category);
    firebaseAnalyticsEvent(ANALYTICS_EVENT.AD_CREATED, {
      adId: valueOrDash(offerId),
      userId: valueOrDash(userInfo?.uid),
      postedType: offer ? 'Update' : 'Create',
      fromDraft: false,
      actionSource: source,
      ...toCategoryEventParams({
        categoryName: REWARD_CATEGORY[ZelloraRewards],
        categoryId: ZelloraRewards,
        subCategoryName: category?.value,
        subCategoryId: category?.id,
      }),
    });
    showSuccess(offerId);
    return true;
  }

  function showSuccess(offerId: Id) {
    const offerPage = {
      name: NAVIGATION_SCREENS.detailedScreen,
      params: { id: String(offerId), categoryId: ZelloraRewards, listingName: ENUM_USER_AD_LISTING.ACTIVE },
    };
    showAlert({
      title: t(offer ? 'alertMessages:offerUpdated' : 'alertMessages:offerPublished'),
      description: t(offer ? 'alertMessages:offerUpdatedDesc' : 'alertMessages:offerPublishedDesc'),
      rightBtnText: t('alertMessages:viewOffer'),
      cancelBtn: t('offerForm:close'),
      swapColors: true,
      action: () => RootNavigation.resetRoot({ index: 1, routes: [homeRoute, offerPage] }),
      // Wait until the whole sell flow is focused, not only the form: if the offer was published from the preview, that
      // screen is on top of the form.
      leftAction: () =>
        runWhenScreenFocused(navigation.getParent() ?? navigation, () =>
          RootNavigation.resetRoot({ routes: [homeRoute] }),
        ),
    });
  }

  const submitOffer = (source: OfferSource = FORM) =>
    run(async () => {
      if (!(await sendOffer(source))) return;
      setIsSent(true);
      onSent();
      return 'done';
    });
  return { submitOffer, isSending: busy, isSent };
}
