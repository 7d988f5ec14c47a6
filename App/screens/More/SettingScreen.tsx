import { memo, useContext } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { ANALYTICS_EVENT, ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { ICON_TYPES } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { EMAIL_LINK, ZELLORA_TERM_PRIVACY, ZELLORA_WEB } from '@/config/WebLinks';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { isRTL } from '@/platform/flags';
import { IAdDetailActions } from '@/store/adDetail/slice';
import { BiometricSelector, DataUsageSelector, LoggedInSelector, UserInfoSelector } from '@/store/auth/selectors';
import { AuthActions } from '@/store/auth/slice';
import { flushPersistedState } from '@/store/persistence';
import { SearchHistoryActions } from '@/store/searchHistory/slice';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import { changeLanguage } from '@/utils/language';
import { openAppLink, openLink } from '@/utils/linkOpeners';
import { type MenuRow, MenuRows, MenuScreen } from './MenuRows';

export default memo(function SettingScreen({ navigation }: ScreenProps<'SettingScreen'>) {
  const dispatch = useAppDispatch();
  const { showAlert } = useContext(AlertContext);
  const signedIn = useAppSelector(LoggedInSelector);
  const { userInfo } = useAppSelector(UserInfoSelector);
  const { biometric } = useAppSelector(BiometricSelector);
  const { lowDataUsage } = useAppSelector(DataUsageSelector);

  const clearHistory = () => {
    dispatch(SearchHistoryActions.clearSearchHistory());
    dispatch(IAdDetailActions.resetDetailStore());
    firebaseAnalyticsEvent(ANALYTICS_EVENT.CLEAR_SEARCH_HISTORY, {
      userId: String(userInfo?.uid ?? ANALYTICS_EVENT_PARAM.ANONYMOUS_USER),
    });
  };
  const askToClear = () =>
    showAlert({
      title: t('alertZel:clearHistoryAlert'),
      rightBtnText: t('alertZel:yes'),
      cancelBtn: t('alertZel:cancel'),
      action: clearHistory,
    });

  const switchLanguage = useThrottledCallback(() => {
    // The search history and the recently viewed ads contain texts in the previous language, so clear them.
    clearHistory();
    void flushPersistedState().then(changeLanguage);
  }, 1000);

  const rows: (MenuRow | false)[] = [
    {
      text: 'moreScreen:language',
      icon: 'language',
      iconType: ICON_TYPES.FontAwesome,
      checked: isRTL,
      action: switchLanguage,
    },
    {
      text: 'moreScreen:biometricLogin',
      icon: 'fingerPrint',
      checked: biometric,
      action: () => dispatch(AuthActions.switchBiometric()),
    },
    {
      text: 'moreScreen:lowDataUsage',
      icon: 'phone2',
      checked: lowDataUsage,
      action: () => dispatch(AuthActions.switchLowData()),
    },
    signedIn && {
      text: 'moreScreen:accountManagement',
      icon: 'user',
      hasArrow: true,
      action: () => navigation.navigate(NAVIGATION_SCREENS.accountManageScreen),
    },
    {
      text: 'moreScreen:emailSupport',
      icon: 'email',
      action: () => openAppLink(EMAIL_LINK(), showAlertAsFlashMessage),
    },
    {
      text: 'moreScreen:termsPrivacy',
      icon: 'privacy',
      action: () => openLink(ZELLORA_TERM_PRIVACY, showAlertAsFlashMessage),
    },
    { text: 'moreScreen:moreZel', icon: 'website', action: () => openLink(ZELLORA_WEB, showAlertAsFlashMessage) },
    { text: 'moreScreen:clearSearch', icon: 'history', action: askToClear },
  ];
  return (
    <MenuScreen header={{ headerTitle: t('moreStack:settings') }}>
      <MenuRows rows={rows.filter((row) => !!row)} />
    </MenuScreen>
  );
});
