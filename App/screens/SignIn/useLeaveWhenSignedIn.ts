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
    if (previousScreen) {
      throttleDispatchActions(myAds)();
      return navigation.navigate(home, { screen: myAds, params: { screen: previousScreen } }, { pop: true });
    }
    const continueAction = consumeSignInCallback();
    navigation.pop();
    continueAction?.();
  });
  useEffect(() => {
    if (signedIn && isFocused) closeScreen();
  }, [signedIn, isFocused]);
  useEffect(() => navigation.addListener('beforeRemove', consumeSignInCallback), [navigation]);

  return signedIn;
}
