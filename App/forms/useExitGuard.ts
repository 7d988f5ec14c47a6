import { type EventArg, type NavigationAction, useNavigation } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { Keyboard } from 'react-native';
import { useStore } from 'react-redux';
import { AlertContext } from '@/components/alert/AlertProvider';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { ANALYTICS_EVENT, ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { FlashMessageType } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import type { AdCreationState } from '@/forms/ads/createAdState';
import { t } from '@/i18n/translate';
import { RootNavigation } from '@/services/navigation';
import { UserInfoSelector } from '@/store/auth/selectors';
import type { RootState } from '@/store/RootReducers';
import { firebaseAnalyticsEvent, toCategoryEventParams } from '@/utils/analytics';
import { showFlashMessage } from '@/utils/flash';

type RemoveEvent = EventArg<'beforeRemove', true, { action: NavigationAction }>;

const BACK_ACTIONS = ['GO_BACK', 'POP'];

interface GuardedForm {
  /** Whether the form is being sent. Until that has finished, it can't be closed. */
  isSending: boolean;
  /** Whether the form has been sent. If so, it closes without asking the user. */
  isSent: boolean;
  /** Shows the previous page of the form. Returns false on the first one. */
  goBack: () => boolean;
  /** Returns true if closing the form would lose nothing. */
  isEmpty: () => boolean;
  /**
   * Returns a function that saves the ad as a draft on the server, or undefined if the ad can't be saved. The dialog
   * only has a button for saving if there is such a function.
   */
  draft?: () => (() => void) | undefined;
  /** Deletes the draft that is stored on the phone. */
  deleteDraft: () => void;
  onDiscard?: () => void;
}

/** Returns a function that logs an analytics event when the user discards a new ad. Edited ads aren't logged. */
export function useAdDiscardedLogger(ad: AdCreationState) {
  const { userInfo } = useAppSelector(UserInfoSelector);
  return () => {
    if (ad.editAdId) return;
    firebaseAnalyticsEvent(ANALYTICS_EVENT.AD_CANCELLED, {
      userId: String(userInfo?.uid ?? ANALYTICS_EVENT_PARAM.ANONYMOUS_USER),
      ...toCategoryEventParams(ad),
    });
  };
}

/**
 * Prevents the user from losing a form by accident: going back shows the previous page, and on the first page a dialog
 * asks whether to discard the form.
 */
export function useExitGuard({ isSending, isSent, goBack, isEmpty, draft, deleteDraft, onDiscard }: GuardedForm) {
  const navigation = useNavigation();
  const { showAlert } = useContext(AlertContext);
  const store = useStore<RootState>();

  const guard = useEffectEvent((removal: RemoveEvent) => {
    const { action } = removal.data;
    // Signing out closes all screens and clears the user's data, so don't ask whether to discard the form.
    const { authToken, fetching } = store.getState().auth;
    if (!authToken || (fetching && action.type === 'RESET')) return;
    Keyboard.dismiss();
    if (isSending) {
      removal.preventDefault();
      return showFlashMessage({ message: t('alertZel:blockNavigation'), alertType: FlashMessageType.WARNING });
    }
    const isPreviewOpen = RootNavigation.getCurrentRoute()?.name === NAVIGATION_SCREENS.previewAdScreen;
    if (isSent || isPreviewOpen) return;
    if (BACK_ACTIONS.includes(action.type) && goBack()) return removal.preventDefault();
    if (isEmpty()) return deleteDraft();
    // If another screen is on top, close the form without asking. The draft stays on the phone, and is restored when
    // the user opens the form again.
    if (!navigation.isFocused()) return;

    removal.preventDefault();
    const saveDraft = draft?.();
    const discard = () => {
      onDiscard?.();
      deleteDraft();
      // Repeat the navigation action that was prevented. React Navigation doesn't block the same action twice.
      navigation.dispatch(action);
    };
    showAlert({
      title: t('alertZel:sureExit'),
      description: t('alertZel:changeDiscard'),
      rightBtnText: t(saveDraft ? 'alertZel:discardChanges' : 'alertZel:yes'),
      action: discard,
      cancelBtn: t(saveDraft ? 'alertZel:saveAsDraft' : 'alertZel:no'),
      leftAction: saveDraft,
      showCross: saveDraft !== undefined,
    });
  });
  useEffect(() => navigation.addListener('beforeRemove', (removal) => guard(removal)), [navigation]);
}
