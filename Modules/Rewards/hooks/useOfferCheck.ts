import { useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { t } from '@/i18n/translate';
import { somethingWentWrong } from '@/services/failures';
import { statusOf, textOf } from '@/services/queryFailures';
import { whenInSight } from '@/services/whenInSight';
import { flashAlert } from '@/utils/alertRequest';
import { openLink } from '@/utils/linkOpeners';
import { isRunning, shouldAllowOfferCreation } from '../components/offerForm/plans';
import { BUSINESS_PROFILE_URL, MERCHANT_SUBSCRIPTION_URL } from '../config/RewardsConfig';
import { PRE_CREATE_STATUSES } from '../config/RewardsConstants';
import { useLazyPreCreateQuery } from '../store/offerQueries';

const { INCOMPLETE_PROFILE, NO_MERCHANT_SUBSCRIPTION } = PRE_CREATE_STATUSES;

/** Where a merchant gets what he lacks. */
const ways: Partial<Record<number, { button: string; url: string }>> = {
  [INCOMPLETE_PROFILE]: { button: 'alertZel:updateProfile', url: BUSINESS_PROFILE_URL },
  [NO_MERCHANT_SUBSCRIPTION]: { button: 'alertZel:visitWebsite', url: MERCHANT_SUBSCRIPTION_URL },
};

/** Asks whether the merchant's plans allow another offer. Who may not make one is told why, and led to what is missing. */
export function useOfferCheck() {
  const navigation = useNavigation();
  const { showAlert } = useContext(AlertContext);
  const [preCreate, { isFetching }] = useLazyPreCreateQuery();

  const refuse = (title: string, way?: { button: string; url: string }) =>
    showAlert({
      title,
      rightBtnText: t(way?.button ?? 'alertZel:ok'),
      cancelBtn: way && t('alertZel:cancel'),
      swapColors: way !== undefined,
      action: way && (() => void openLink(way.url, flashAlert)),
    });

  const check = async (onAllowed: () => void) => {
    const { data, error } = await preCreate();
    const { subscription: plans = [], message } = data ?? {};
    if (error) return refuse(textOf(error), ways[Number(statusOf(error))]);
    if (shouldAllowOfferCreation(plans)) return whenInSight(navigation, onAllowed);
    if (plans.some(isRunning)) return refuse(t('alertMessages:maxOfferLimit'));
    const renewal = { button: 'alertMessages:renew', url: MERCHANT_SUBSCRIPTION_URL };
    if (plans.length) return refuse(t('alertMessages:subscriptionExpired'), renewal);
    refuse(message || somethingWentWrong(), ways[NO_MERCHANT_SUBSCRIPTION]);
  };
  return { check, isChecking: isFetching };
}
