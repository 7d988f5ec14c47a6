import { useNavigation, useRoute } from '@react-navigation/native';
import { useContext } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { useAppDispatch } from '@/components/hooks/storeHooks';
import { PackageTransaction } from '@/config/AdFormConstants';
import { ANALYTICS_EVENT, ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { NEXT_VERTICALS } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { NEXT_STATUS_ACTIONS_IDS, ZEL_NEXT_CATEGORIES } from '@/config/VehiclesConstants';
import { t } from '@/i18n/translate';
import { reportMissingDataAndGetMessage } from '@/services/failures';
import type { OwnerActionRecord } from '@/services/records/ads';
import type { PackageRecord } from '@/services/records/packages';
import type { Id } from '@/services/records/schema';
import { usePayMutation } from '@/services/SharedApi';
import { PackagesActions } from '@/store/packages/slice';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import { showErrorMessage, showFlashMessage } from '@/utils/flash';
import { SUBSCRIPTION_PRODUCT_TYPE } from '../config/RewardsConstants';
import { useLazyCheckFeaturedQuery, useUpdateOfferStatusMutation } from '../store/offerQueries';
import { useExclusiveTask } from './useExclusiveTask';

type AnalyticsData = Readonly<Record<string, string>>;

const { PUBLISH, UNPUBLISH, PROMOTE, UNPROMOTE } = NEXT_STATUS_ACTIONS_IDS;
const { Rewards } = ZEL_NEXT_CATEGORIES;

/** The actions that change an offer's status, with their names in analytics. */
const STATUS_EVENTS: Partial<Record<number, string>> = {
  [PUBLISH]: ANALYTICS_EVENT_PARAM.PUBLISH,
  [UNPUBLISH]: ANALYTICS_EVENT_PARAM.UNPUBLISH,
  [UNPROMOTE]: ANALYTICS_EVENT_PARAM.UNPROMOTE,
};

/**
 * Provides the actions that merchants can run on their offers, and the payments for offers and plans. Only one action
 * and one payment can run at a time; further calls are ignored.
 */
export function useRewardActions() {
  const navigation = useNavigation();
  const { key } = useRoute();
  const dispatch = useAppDispatch();
  const { showAlert } = useContext(AlertContext);
  const [updateOfferStatus] = useUpdateOfferStatusMutation();
  const [checkFeatured] = useLazyCheckFeaturedQuery();
  const [pay] = usePayMutation();
  const offerTask = useExclusiveTask();
  const paymentTask = useExclusiveTask();

  const changeStatus = async (offerId: Id, action: number, analyticsData: AnalyticsData) => {
    const { data } = await updateOfferStatus({ offerIds: [Number(offerId)], action });
    firebaseAnalyticsEvent(ANALYTICS_EVENT.AD_ACTIONS, { actionType: STATUS_EVENTS[action], ...analyticsData });
    if (data?.message) showFlashMessage({ message: data.message });
  };

  /** Opens the screen to pay for featuring an offer, unless another offer of the merchant is already featured. */
  const promote = async (offerId: Id, analyticsData: AnalyticsData) => {
    const { data, isError } = await checkFeatured();
    if (isError || !navigation.isFocused()) return;
    const isAllowed = data?.statusCode === 1;
    if (!isAllowed)
      return showAlert({
        title: t('alertMessages:offerFeatureNotAllowed'),
        description: t('alertMessages:offerFeaturedNotAllowedDesc'),
        rightBtnText: t('alertZel:ok'),
      });
    dispatch(
      PackagesActions.packagesRequest({
        packageName: 'rewards',
        transaction_type: PackageTransaction.PIN,
        zelNextCategory: Rewards,
        category_id: String(CATEGORIES_IDS.ZelloraRewards),
      }),
    );
    const adDetail = { adId: String(offerId), type: 'rewards', isPublish: false, zelNextCategory: Rewards };
    navigation.navigate(NAVIGATION_SCREENS.packageListScreen, { adDetail, analyticsData });
  };

  /**
   * Adds handlers to the actions that publish, unpublish or promote an offer, or end its promotion. The ad's page or
   * card handles all other actions.
   */
  const getMerchantOfferActions = (offerId: Id | undefined, actions: readonly OwnerActionRecord[] = []) =>
    actions.map((entry) => {
      const { id } = entry;
      if (id !== PROMOTE && !STATUS_EVENTS[id]) return entry;
      // The owner's menu passes the analytics data, and gets the handler for its entry.
      const createHandler = (data: AnalyticsData) => () => {
        if (!offerId) return;
        void offerTask.run(() => (id === PROMOTE ? promote(offerId, data) : changeStatus(offerId, id, data)));
      };
      return { ...entry, action: createHandler };
    });

  /**
   * Requests a payment and stores the URL of its payment page. The screen opens the page when the stored URL changes,
   * so the previous URL is cleared first: the new one may be the same.
   */
  const startPayment = (body: object) =>
    paymentTask.run(async () => {
      // Ignore a second tap while the payment page is opening. It would start a second payment.
      if (!navigation.isFocused()) return;
      dispatch(PackagesActions.resetOnCall());
      const { data, error } = await pay({ vertical: NEXT_VERTICALS.REWARDS, ...body });
      if (error) return;
      const checkoutUrl = data?.result.checkoutUrl;
      if (data?.status !== 'SUCCESS' || !checkoutUrl)
        return showErrorMessage(reportMissingDataAndGetMessage('URL of a payment page for rewards', data?.message));
      dispatch(PackagesActions.packagesBuySuccess(checkoutUrl, key));
    });

  return {
    isPerformingAction: offerTask.busy,
    rewardsPaymentLoading: paymentTask.busy,
    getMerchantOfferActions,
    purchaseRewardsPackage: ({ productType }: Pick<PackageRecord, 'productType'>, offerId: Id) =>
      startPayment({ adId: Number(offerId), productType }),
    purchaseRewardsSubscription: (subscriptionId: number, subscriptionTypeId?: number, usePoints = false) =>
      startPayment({
        subscriptionTypeId,
        subscriptionId,
        productType: SUBSCRIPTION_PRODUCT_TYPE,
        ...(usePoints ? { usePoints } : {}),
      }),
  };
}
