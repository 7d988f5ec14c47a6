import { useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { t } from '@/i18n/translate';
import { somethingWentWrong } from '@/services/failures';
import { getQueryErrorMessage, getQueryErrorStatus } from '@/services/queryErrors';
import { runWhenScreenFocused } from '@/services/runWhenScreenFocused';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { openLink } from '@/utils/linkOpeners';
import { isPlanActive, shouldAllowOfferCreation } from '../components/offerForm/merchantPlans';
import { BUSINESS_PROFILE_URL, MERCHANT_SUBSCRIPTION_URL } from '../config/RewardsConfig';
import { PRE_CREATE_STATUSES } from '../config/RewardsConstants';
import { useLazyPreCreateQuery } from '../store/offerQueries';

const { INCOMPLETE_PROFILE, NO_MERCHANT_SUBSCRIPTION } = PRE_CREATE_STATUSES;

/**
 * The web pages on which a merchant can complete the profile or buy a plan, which is required to post an offer. The
 * keys are the HTTP status codes of the failed check.
 */
const helpPages: Partial<Record<number, { button: string; url: string }>> = {
  [INCOMPLETE_PROFILE]: { button: 'alertZel:updateProfile', url: BUSINESS_PROFILE_URL },
  [NO_MERCHANT_SUBSCRIPTION]: { button: 'alertZel:visitWebsite', url: MERCHANT_SUBSCRIPTION_URL },
};

/**
 * Checks whether the merchant's plans allow another offer. If not, a dialog shows the reason and a link to the web page
 * where the merchant can change that.
 */
export function useOfferPostingPermissionCheck() {
  const navigation = useNavigation();
  const { showAlert } = useContext(AlertContext);
  const [preCreate, { isFetching }] = useLazyPreCreateQuery();

  const showRefusal = (title: string, helpPage?: { button: string; url: string }) =>
    showAlert({
      title,
      rightBtnText: t(helpPage?.button ?? 'alertZel:ok'),
      cancelBtn: helpPage && t('alertZel:cancel'),
      swapColors: helpPage !== undefined,
      action: helpPage && (() => void openLink(helpPage.url, showAlertAsFlashMessage)),
    });

  const check = async (onAllowed: () => void) => {
    const { data, error } = await preCreate();
    const { subscription: plans = [], message } = data ?? {};
    if (error) return showRefusal(getQueryErrorMessage(error), helpPages[Number(getQueryErrorStatus(error))]);
    if (shouldAllowOfferCreation(plans)) return runWhenScreenFocused(navigation, onAllowed);
    if (plans.some(isPlanActive)) return showRefusal(t('alertMessages:maxOfferLimit'));
    const renewalPage = { button: 'alertMessages:renew', url: MERCHANT_SUBSCRIPTION_URL };
    if (plans.length) return showRefusal(t('alertMessages:subscriptionExpired'), renewalPage);
    showRefusal(message || somethingWentWrong(), helpPages[NO_MERCHANT_SUBSCRIPTION]);
  };
  return { check, isChecking: isFetching };
}
