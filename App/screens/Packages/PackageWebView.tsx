import { useLazyGetDashboardSummaryQuery } from '@rewards/forStore';
import { useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useSoftInputKeyboardDisable } from '@/components/hooks/useSoftInputAvoider';
import { LoadingLogo } from '@/components/loaders/LoadingLogo';
import { Screen } from '@/components/Screen';
import { PaymentPage } from '@/components/webPage/PaymentPage';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { FlashMessageType } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { useTranslation } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { afterInteractions } from '@/platform/interactions';
import { RootNavigation, showMyAds } from '@/services/navigation';
import { whenInSight } from '@/services/whenInSight';
import { sectionOf } from '@/store/adLists';
import { UserActiveAdActions, UserDraftAdActions } from '@/store/myAds/slice';
import { packageGatewaySelector } from '@/store/packages/selectors';
import { themedStyles } from '@/theme/themedStyles';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import { showFlashMessage } from '@/utils/flash';
import { paymentResult } from './paymentResult';

/** The result is read before its screen leaves. */
const READ = 350;

/** The payment provider's pages, until they tell how the payment ended. What they show is the user's card: it stays here. */
export default function PackageWebView({ navigation, route: { key, params = {} } }: ScreenProps<'PackageWebView'>) {
  const { isPublish = false, analyticsData = {}, nid, zelNextCategory = '', fromSubscription = false } = params;
  const { t } = useTranslation('packages');
  const styles = useStyle();
  const dispatch = useAppDispatch();
  const [address] = useState(useAppSelector(packageGatewaySelector));
  const [isDone, setDone] = useState(false);
  const handled = useRef(false);
  const [loadSummary] = useLazyGetDashboardSummaryQuery();
  useSoftInputKeyboardDisable();

  const title = t(fromSubscription ? 'subscribe' : isPublish ? 'payToPublish' : 'payToPromote');

  const goOn = (isPaid: boolean) => {
    const isOpen = navigation.getState().routes.some((route) => route.key === key);
    if (fromSubscription) {
      loadSummary({});
      if (isOpen) return whenInSight(navigation, () => navigation.pop(2));
      // Who has closed this page meanwhile may still stand before the plans.
      const { name } = RootNavigation.getCurrentRoute() ?? {};
      if (isPaid && name === NAVIGATION_SCREENS.subscriptionScreen) RootNavigation.goBack();
      return;
    }
    dispatch(UserActiveAdActions.userActiveAdRequest(false));
    if (isPaid && isPublish && nid) dispatch(UserDraftAdActions.userDraftAdDelete(nid, sectionOf(zelNextCategory)));
    if (isOpen) whenInSight(navigation, showMyAds);
    else showMyAds();
  };
  const read = (page: string) => {
    const result = paymentResult(page);
    if (!result || handled.current) return;
    handled.current = true;
    setDone(true);
    const { status, message } = result;
    showFlashMessage({ message, alertType: status ? FlashMessageType.SUCCESS : FlashMessageType.DANGER });
    setTimeout(() => goOn(status), READ);
    if (fromSubscription) return;
    const event = isPublish ? ANALYTICS_EVENT.PAID_TO_PUBLISH : ANALYTICS_EVENT.PAID_TO_PROMOTE;
    afterInteractions(() => firebaseAnalyticsEvent(event, { success: status, ...analyticsData }));
  };
  return (
    <Screen header={{ headerTitle: title, leftIcon: ICONS_NAME.CROSS }} aboveHomeLine>
      {!isDone && <PaymentPage address={address} onPage={read} />}
      <LoadingLogo show={isDone} backDropColor={styles.done.backgroundColor} />
    </Screen>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  done: { backgroundColor: colors.cardContainer },
}));
