import { useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { FlashMessageType } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { getQueryErrorMessage } from '@/services/queryErrors';
import { runAfterSignIn } from '@/services/runAfterSignIn';
import { getStore } from '@/services/storeHolder';
import { showFlashMessage } from '@/utils/flash';
import { ClaimOfferAlert } from '../../components/ClaimOfferAlert';
import { ClaimSuccessAlert } from '../../components/ClaimSuccessAlert';
import { useExclusiveTask } from '../../hooks/useExclusiveTask';
import { offerQueries, useClaimOfferMutation } from '../../store/offerQueries';
import type { OfferDetailRecord, RedemptionValidationRecord } from '../../store/records';
import { openSubscriptionScreen } from '../../utils/openSubscriptionScreen';

/** The `statusCode` of a refused claim or gift if the customer has to buy a plan first. */
const PLAN_REQUIRED = 1;

const warn = (message = '') => showFlashMessage({ message, alertType: FlashMessageType.WARNING });

/** Reloads the customer's permission to claim or gift an offer, and updates all screens that show it. */
export function refetchClaimPermissions(offerId: number) {
  // The offer's page uses the same argument, so it shows the new response.
  const query = { offerId, forceRefetch: true };
  return getStore().dispatch(offerQueries.getRedemptionValidations.initiate(query, { subscribe: false }));
}

/** Claims an offer or sends it as a gift. Before each action, it asks the server whether the customer may do so. */
export function useClaimActions({ offerId, offerBranches, agency }: OfferDetailRecord, onGiftOfferSuccess: () => void) {
  const navigation = useNavigation();
  const { showAlert, closeAlert } = useContext(AlertContext);
  const { busy, run } = useExclusiveTask();
  const [claimOffer] = useClaimOfferMutation();

  const checkAndRun = (onChecked: (validation: RedemptionValidationRecord) => void) =>
    runAfterSignIn(() =>
      run(async () => {
        const { data, error } = await refetchClaimPermissions(offerId);
        if (!navigation.isFocused()) return;
        if (error || !data) return warn(getQueryErrorMessage(error));
        onChecked(data);
      }),
    );

  const sendClaim = (branchId: number) =>
    run(async () => {
      const { data } = await claimOffer({ offerId, branchId });
      if (!data) return;
      showAlert({
        title: '',
        label: t('alertMessages:claimRequested'),
        customComponent: <ClaimSuccessAlert orderId={data.redeemOfferId} merchantName={agency.agencyName ?? ''} />,
        cancelBtn: t('alertMessages:cancel'),
        rightBtnText: t('alertMessages:viewHistory'),
        action: () => navigation.navigate(NAVIGATION_SCREENS.rewardsHistoryScreen),
        swapColors: true,
      });
    });

  const suggestSubscription = (message = '') =>
    showAlert({
      title: message,
      cancelBtn: t('detailedScreen:cancel'),
      rightBtnText: t('alertZel:subscribe'),
      action: () =>
        void run(() =>
          openSubscriptionScreen(navigation, { offersTrialAfterExpiry: false, onAlreadyPaid: () => warn(message) }),
        ),
      swapColors: true,
    });

  const claim = () =>
    checkAndRun(({ canClaim, statusCode, message }) => {
      if (!canClaim) return statusCode === PLAN_REQUIRED ? suggestSubscription(message) : warn(message);
      const confirm = (branchId: number) => {
        closeAlert();
        void sendClaim(branchId);
      };
      showAlert({
        title: t('alertMessages:claimConfirmationTitle'),
        description: t('alertMessages:claimConfirmationText'),
        customComponent: <ClaimOfferAlert offerBranches={offerBranches} onConfirm={confirm} onCancel={closeAlert} />,
        swapColors: true,
      });
    });

  const gift = () =>
    checkAndRun(({ redeemBudget, lastRedeemOffer, statusCode, message }) => {
      const isUnlimited = redeemBudget === null;
      const canGift = isUnlimited || Number(redeemBudget) > 0;
      if (canGift) {
        const redeemOfferId = lastRedeemOffer?.redeemOfferId ?? 0;
        return navigation.navigate(NAVIGATION_SCREENS.giftOfferForm, { redeemOfferId, offerId, onGiftOfferSuccess });
      }
      if (statusCode === PLAN_REQUIRED) return suggestSubscription(message);
      if (message) warn(message);
    });

  return { busy, claim, gift };
}
