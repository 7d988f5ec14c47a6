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
import { PRE_CREATE_STATUSES, SubscriptionType } from '../config/RewardsConstants';
import { useLazyPreCreateQuery } from '../store/offerQueries';

const { INCOMPLETE_PROFILE, NO_MERCHANT_SUBSCRIPTION } = PRE_CREATE_STATUSES;

/** A page of the website on which the merchant can do what is missing. `button` is the translation key of its title. */
interface HelpPage {
  button: string;
  url: string;
}
const profilePage: HelpPage = { button: 'alertZel:updateProfile', url: BUSINESS_PROFILE_URL };
const subscriptionPage: HelpPage = { button: 'alertZel:visitWebsite', url: MERCHANT_SUBSCRIPTION_URL };
const renewalPage: HelpPage = { button: 'alertMessages:renew', url: MERCHANT_SUBSCRIPTION_URL };

const helpPagesByErrorStatus: Partial<Record<number, HelpPage>> = {
  [INCOMPLETE_PROFILE]: profilePage,
  [NO_MERCHANT_SUBSCRIPTION]: subscriptionPage,
};

/**
 * Checks whether the merchant's plans allow another offer. If not, a dialog shows the reason and a link to the web page
 * where the merchant can change that.
 */
export function useOfferPostingPermissionCheck() {
  const navigation = useNavigation();
  const { showAlert } = useContext(AlertContext);
  const [preCreate, { isFetching }] = useLazyPreCreateQuery();

  const showRefusal = (title: string, helpPage?: HelpPage) =>
    showAlert({
      title,
      rightBtnText: t(helpPage?.button ?? 'alertZel:ok'),
      cancelBtn: helpPage && t('alertZel:cancel'),
      swapColors: helpPage !== undefined,
      action: helpPage && (() => void openLink(helpPage.url, showAlertAsFlashMessage)),
    });

  const check = async (onAllowed: () => void) => {
    const { data, error } = await preCreate();
    if (error)
      return showRefusal(getQueryErrorMessage(error), helpPagesByErrorStatus[Number(getQueryErrorStatus(error))]);

    const { subscription: plans = [], message } = data ?? {};
    if (shouldAllowOfferCreation(plans)) return runWhenScreenFocused(navigation, onAllowed);
    // Unpublishing an offer, as this message recommends, doesn't help merchants who pay for each offer.
    if (plans.some((plan) => isPlanActive(plan) && plan.subscriptionTypeId !== SubscriptionType.DORAR))
      return showRefusal(t('alertMessages:maxOfferLimit'));
    if (plans.length) return showRefusal(t('alertMessages:subscriptionExpired'), renewalPage);
    showRefusal(message || somethingWentWrong(), subscriptionPage);
  };
  return { check, isChecking: isFetching };
}
