import { useLazyGetDashboardSummaryQuery } from '@rewards/forStore';
import { useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useSoftInputKeyboardDisable } from '@/components/hooks/useSoftInputAvoider';
import { LoadingLogo } from '@/components/loaders/LoadingLogo';
import { ScreenLayout } from '@/components/ScreenLayout';
import { PaymentPage } from '@/components/webPage/PaymentPage';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { FlashMessageType } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { useTranslation } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { runAfterInteractions } from '@/platform/interactions';
import { RootNavigation, resetNavigationToMyAds } from '@/services/navigation';
import { runWhenScreenFocused } from '@/services/runWhenScreenFocused';
import { getAdListSection } from '@/store/adLists';
import { UserActiveAdActions, UserDraftAdActions } from '@/store/myAds/slice';
import { packageGatewaySelector } from '@/store/packages/selectors';
import { createStyleHook } from '@/theme/createStyleHook';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import { showFlashMessage } from '@/utils/flash';
import { parsePaymentResult } from './parsePaymentResult';

/** Delay before this screen closes, so that the user can see the result message. */
const CLOSE_DELAY_MS = 350;

/**
 * Shows the payment provider's web pages until one of them contains the result. Their content includes card data, so it
 * must not be logged or stored.
 */
export default function PackageWebView({ navigation, route: { key, params = {} } }: ScreenProps<'PackageWebView'>) {
  const { isPublish = false, analyticsData = {}, nid, zelNextCategory = '', fromSubscription = false } = params;
  const { t } = useTranslation('packages');
  const styles = useStyle();
  const dispatch = useAppDispatch();
  // Keep the address with which the screen was opened, even if the store's address changes.
  const [url] = useState(useAppSelector(packageGatewaySelector));
  const [isDone, setDone] = useState(false);
  const isHandled = useRef(false);
  const [loadSummary] = useLazyGetDashboardSummaryQuery();
  useSoftInputKeyboardDisable();

  const adTitle = isPublish ? 'payToPublish' : 'payToPromote';
  const title = t(fromSubscription ? 'subscribe' : adTitle);

  const openNextScreen = (isPaid: boolean) => {
    const isScreenOpen = navigation.getState().routes.some((route) => route.key === key);
    if (fromSubscription) {
      loadSummary({});
      // Close this screen and the subscription screen below it.
      if (isScreenOpen) return runWhenScreenFocused(navigation, () => navigation.pop(2));
      // The user has already closed this screen. After a successful payment, also close the subscription screen.
      const { name } = RootNavigation.getCurrentRoute() ?? {};
      if (isPaid && name === NAVIGATION_SCREENS.subscriptionScreen) RootNavigation.goBack();
      return;
    }
    dispatch(UserActiveAdActions.userActiveAdRequest(false));
    if (isPaid && isPublish && nid)
      dispatch(UserDraftAdActions.userDraftAdDelete(nid, getAdListSection(zelNextCategory)));
    if (isScreenOpen) runWhenScreenFocused(navigation, resetNavigationToMyAds);
    else resetNavigationToMyAds();
  };
  const handlePage = (html: string) => {
    const result = parsePaymentResult(html);
    if (!result || isHandled.current) return;
    isHandled.current = true;
    setDone(true);
    const { status, message } = result;
    showFlashMessage({ message, alertType: status ? FlashMessageType.SUCCESS : FlashMessageType.DANGER });
    setTimeout(() => openNextScreen(status), CLOSE_DELAY_MS);
    if (fromSubscription) return;
    const event = isPublish ? ANALYTICS_EVENT.PAID_TO_PUBLISH : ANALYTICS_EVENT.PAID_TO_PROMOTE;
    runAfterInteractions(() => firebaseAnalyticsEvent(event, { success: status, ...analyticsData }));
  };
  return (
    <ScreenLayout header={{ headerTitle: title, leftIcon: ICONS_NAME.CROSS }} hasBottomInset>
      {!isDone && <PaymentPage address={url} onPageLoad={handlePage} />}
      <LoadingLogo show={isDone} backDropColor={styles.done.backgroundColor} />
    </ScreenLayout>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  done: { backgroundColor: colors.cardContainer },
}));
