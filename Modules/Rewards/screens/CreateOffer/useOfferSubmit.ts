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

const home = { name: NAVIGATION_SCREENS.home };

/** Sends an offer with its new pictures, one at a time, and tells the merchant when it is published. */
export function useOfferSubmit(form: Form, onSent: () => void, offer?: OfferDetailRecord) {
  const navigation = useNavigation();
  const { showAlert } = useContext(AlertContext);
  const { userInfo } = useAppSelector(UserInfoSelector);
  const [createOffer] = useCreateOfferMutation();
  const [updateOffer] = useUpdateOfferMutation();
  const { busy, run } = useBusy();
  const [isSent, setIsSent] = useState(false);

  async function save() {
    const pictures = await uploadMedia('pictures', filesOf(form.state.values.images), offer && String(offer.offerId));
    if (!pictures) return undefined;
    return offer
      ? updateOffer(changedOffer(form, offer, pictures)).unwrap()
      : createOffer(newOffer(form, pictures)).unwrap();
  }

  async function ownOffers() {
    const title = String(form.state.values.title);
    const { offers, meta } = await getStore().dispatch(offerQueries.getOffersOfTitle.initiate(title, ANEW)).unwrap();
    return meta?.nextPage ? undefined : new Map(offers.map(({ offerId }) => [offerId, { offerId }]));
  }

  async function send(source: OfferSource) {
    const { values } = form.state;
    const data = await sendToRewards({ what: values, alike: offer ? undefined : ownOffers, send: save });
    if (!data) return false;

    const id = data.offerId || offer?.offerId;
    const [chosen] = entriesOf(values.category);
    firebaseAnalyticsEvent(ANALYTICS_EVENT.AD_CREATED, {
      adId: orDash(id),
      userId: orDash(userInfo?.uid),
      postedType: offer ? 'Update' : 'Create',
      fromDraft: false,
      actionSource: source,
      ...scopeInEvent({
        categoryName: REWARD_CATEGORY[ZelloraRewards],
        categoryId: ZelloraRewards,
        subCategoryName: chosen?.value,
        subCategoryId: chosen?.id,
      }),
    });
    tellSuccess(id);
    return true;
  }

  function tellSuccess(id?: Id) {
    const detail = {
      name: NAVIGATION_SCREENS.detailedScreen,
      params: { id: String(id), categoryId: ZelloraRewards, listingName: ENUM_USER_AD_LISTING.ACTIVE },
    };
    const myAds = { ...home, params: { screen: NAVIGATION_SCREENS.myAds } };
    showAlert({
      title: t(offer ? 'alertMessages:offerUpdated' : 'alertMessages:offerPublished'),
      description: t(offer ? 'alertMessages:offerUpdatedDesc' : 'alertMessages:offerPublishedDesc'),
      rightBtnText: t('alertMessages:viewOffer'),
      cancelBtn: t('offerForm:close'),
      swapColors: true,
      // An offer whose number the service did not tell stands first among the merchant's own.
      action: () => RootNavigation.resetRoot(id ? { index: 1, routes: [home, detail] } : { routes: [myAds] }),
      // The preview, from which an offer can be published too, lies above the form: the whole flow has to be in sight.
      leftAction: () =>
        whenInSight(navigation.getParent() ?? navigation, () => RootNavigation.resetRoot({ routes: [home] })),
    });
  }

  const submitOffer = (source: OfferSource = FORM) =>
    run(async () => {
      if (!(await send(source))) return;
      setIsSent(true);
      onSent();
      return 'done';
    });
  return { submitOffer, isSending: busy, isSent };
}
