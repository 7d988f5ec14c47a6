import { useNavigation } from '@react-navigation/native';
import { useContext, useState } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { ANALYTICS_EVENT, ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { ENUM_USER_AD_LISTING } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import type { Form } from '@/forms/Form';
import { entriesOf, filesOf } from '@/forms/formSpec';
import { t } from '@/i18n/translate';
import { RootNavigation } from '@/services/navigation';
import type { Id } from '@/services/records/readers';
import { getStore } from '@/services/storeHolder';
import { whenInSight } from '@/services/whenInSight';
import { UserInfoSelector } from '@/store/auth/selectors';
import { firebaseAnalyticsEvent, orDash, scopeInEvent } from '@/utils/analytics';
import { changedOffer, newOffer } from '../../components/offerForm/offerValues';
import { REWARD_CATEGORY, REWARD_CATEGORY_ID } from '../../config/RewardsConstants';
import { useBusy } from '../../hooks/useBusy';
import { ANEW } from '../../store/OffersApi';
import { offerQueries, useCreateOfferMutation, useUpdateOfferMutation } from '../../store/offerQueries';
import type { OfferDetailRecord } from '../../store/offers';
import { sendToRewards } from '../../utils/sendToRewards';
import { uploadMedia } from '../../utils/uploadMedia';

const { ZelloraRewards } = REWARD_CATEGORY_ID;
const { FORM, PREVIEW } = ANALYTICS_EVENT_PARAM;
type OfferSource = typeof FORM | typeof PREVIEW;

const homeRoute = { name: NAVIGATION_SCREENS.home };

/** Uploads new pictures, then creates or updates the offer. Afterwards a dialog says that it is published. */
export function useOfferSubmit(form: Form, onSent: () => void, offer?: OfferDetailRecord) {
  const navigation = useNavigation();
  const { showAlert } = useContext(AlertContext);
  const { userInfo } = useAppSelector(UserInfoSelector);
  const [createOffer] = useCreateOfferMutation();
  const [updateOffer] = useUpdateOfferMutation();
  const { busy, run } = useBusy();
  const [isSent, setIsSent] = useState(false);

  async function saveOffer() {
    const pictures = await uploadMedia('pictures', filesOf(form.state.values.images), offer && String(offer.offerId));
    if (!pictures) return undefined;
    return offer
      ? updateOffer(changedOffer(form, offer, pictures)).unwrap()
      : createOffer(newOffer(form, pictures)).unwrap();
  }

  async function findOffersWithSameTitle() {
    const title = String(form.state.values.title);
    const { offers, meta } = await getStore().dispatch(offerQueries.getOffersOfTitle.initiate(title, ANEW)).unwrap();
    return meta?.nextPage ? undefined : new Map(offers.map(({ offerId }) => [offerId, { offerId }]));
  }

  async function sendOffer(source: OfferSource) {
    const { values } = form.state;
    const data = await sendToRewards({
      what: values,
      alike: offer ? undefined : findOffersWithSameTitle,
      send: saveOffer,
    });
    if (!data) return false;

    const id = data.offerId || offer?.offerId;
    const [category] = entriesOf(values.category);
    firebaseAnalyticsEvent(ANALYTICS_EVENT.AD_CREATED, {
      adId: orDash(id),
      userId: orDash(userInfo?.uid),
      postedType: offer ? 'Update' : 'Create',
      fromDraft: false,
      actionSource: source,
      ...scopeInEvent({
        categoryName: REWARD_CATEGORY[ZelloraRewards],
        categoryId: ZelloraRewards,
        subCategoryName: category?.value,
        subCategoryId: category?.id,
      }),
    });
    showSuccess(id);
    return true;
  }

  function showSuccess(id?: Id) {
    const detail = {
      name: NAVIGATION_SCREENS.detailedScreen,
      params: { id: String(id), categoryId: ZelloraRewards, listingName: ENUM_USER_AD_LISTING.ACTIVE },
    };
    const myAds = { ...homeRoute, params: { screen: NAVIGATION_SCREENS.myAds } };
    showAlert({
      title: t(offer ? 'alertMessages:offerUpdated' : 'alertMessages:offerPublished'),
      description: t(offer ? 'alertMessages:offerUpdatedDesc' : 'alertMessages:offerPublishedDesc'),
      rightBtnText: t('alertMessages:viewOffer'),
      cancelBtn: t('offerForm:close'),
      swapColors: true,
      // If the response had no id, open My Ads, where the new offer is first.
      action: () => RootNavigation.resetRoot(id ? { index: 1, routes: [homeRoute, detail] } : { routes: [myAds] }),
      // The offer may have been published from the preview, which is above the form: wait until the whole sell flow is
      // focused.
      leftAction: () =>
        whenInSight(navigation.getParent() ?? navigation, () => RootNavigation.resetRoot({ routes: [homeRoute] })),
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
