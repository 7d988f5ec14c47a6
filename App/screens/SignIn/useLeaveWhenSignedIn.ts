import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useMyAdsInitialDispatch } from '@/components/hooks/useMyAdsInitialDispatch';
import { useRegisterDevice } from '@/components/hooks/useRegisterDevice';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import type { ScreenProps } from '@/navigation/params';
import { consumeSignInCallback } from '@/services/runAfterSignIn';
import { LoggedInSelector } from '@/store/auth/selectors';

type Props = ScreenProps<'SignIn'>;

const { home, myAds, rewardsHistoryScreen } = NAVIGATION_SCREENS;

/** Closes the sign-in screen once the user is signed in, and returns to the screen that required signing in. */
export function useLeaveWhenSignedIn() {
  const navigation = useNavigation<Props['navigation']>();
  const { previousScreen } = useRoute<Props['route']>().params ?? {};
  const signedIn = useAppSelector(LoggedInSelector);
  const isFocused = useIsFocused();
  const { registerDeviceWrapper } = useRegisterDevice();
  const { throttleDispatchActions } = useMyAdsInitialDispatch();

  const closeScreen = useEffectEvent(() => {
    registerDeviceWrapper();
    if (previousScreen === rewardsHistoryScreen) return navigation.replace(previousScreen);
    // All other screens that require signing in are tabs of My Ads.
    if (previousScreen) {
      const loadMyAds = throttleDispatchActions(myAds);
      loadMyAds();
      return navigation.navigate(home, { screen: myAds, params: { screen: previousScreen } }, { pop: true });
    }
    // The action that the user started before signing in, such as saving an ad. Take it before closing the screen,
    // because the listener below discards it then.
    const pendingAction = consumeSignInCallback();
    navigation.pop();
    pendingAction?.();
  });
  useEffect(() => {
    if (signedIn && isFocused) closeScreen();
  }, [signedIn, isFocused]);
  // If the user leaves without signing in, discard the action.
  useEffect(() => navigation.addListener('beforeRemove', consumeSignInCallback), [navigation]);

  return signedIn;
}
