import { type EventArg, type NavigationAction, useNavigation } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { Keyboard } from 'react-native';
import { useStore } from 'react-redux';
import { AlertContext } from '@/components/alert/AlertProvider';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { ANALYTICS_EVENT, ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { FlashMessageType } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import type { CreateAdState } from '@/forms/ads/writtenAd';
import { t } from '@/i18n/translate';
import { RootNavigation } from '@/services/navigation';
import { UserInfoSelector } from '@/store/auth/selectors';
import type { RootState } from '@/store/RootReducers';
import { firebaseAnalyticsEvent, scopeInEvent } from '@/utils/analytics';
import { showFlashMessage } from '@/utils/flash';

type Removal = EventArg<'beforeRemove', true, { action: NavigationAction }>;

const STEPS_BACK = ['GO_BACK', 'POP'];

interface Guarded {
  /** On its way to the server: nobody leaves now. */
  isSending: boolean;
  /** The server has it: nothing holds anybody any more. */
  isSent: boolean;
  /** Shows the page before, if there is one. */
  back: () => boolean;
  /** Nothing would be lost. */
  isEmpty: () => boolean;
  /** Gives what keeps the ad as a draft, where it can be one. */
  draft?: () => (() => void) | undefined;
  /** Forgets what is kept of the form. */
  drop: () => void;
  onDiscard?: () => void;
}

/** Counts the ads that are given up. */
export function useCancelledEvent(ad: CreateAdState) {
  const { userInfo } = useAppSelector(UserInfoSelector);
  return () => {
    if (ad.editAdId) return;
    firebaseAnalyticsEvent(ANALYTICS_EVENT.AD_CANCELLED, {
      userId: String(userInfo?.uid ?? ANALYTICS_EVENT_PARAM.ANONYMOUS_USER),
      ...scopeInEvent(ad),
    });
  };
}

/** Keeps the user from losing a form by leaving it: a step back shows the page before, and the first page asks. */
export function useExitGuard({ isSending, isSent, back, isEmpty, draft, drop, onDiscard }: Guarded) {
  const navigation = useNavigation();
  const { showAlert } = useContext(AlertContext);
  const store = useStore<RootState>();

  const guard = useEffectEvent((removal: Removal) => {
    const { action } = removal.data;
    // At a sign-out the form closes without a question, before the user's data is cleared.
    const { authToken, fetching } = store.getState().auth;
    if (!authToken || (fetching && action.type === 'RESET')) return;
    Keyboard.dismiss();
    if (isSending) {
      removal.preventDefault();
      return showFlashMessage({ message: t('alertZel:blockNavigation'), alertType: FlashMessageType.WARNING });
    }
    const isPreviewed = RootNavigation.getCurrentRoute()?.name === NAVIGATION_SCREENS.previewAdScreen;
    if (isSent || isPreviewed) return;
    if (STEPS_BACK.includes(action.type) && back()) return removal.preventDefault();
    if (isEmpty()) return drop();
    // Below another page it is no question of leaving: what is written is kept, and there when the form opens again.
    if (!navigation.isFocused()) return;

    removal.preventDefault();
    const saveDraft = draft?.();
    const discard = () => {
      onDiscard?.();
      drop();
      // The navigation action that was stopped is dispatched again, and may pass now.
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
