import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Animated, Keyboard } from 'react-native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useAnimatedValue } from '@/components/hooks/useAnimatedValue';
import { useRequest } from '@/components/hooks/useRequest';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { platformName } from '@/platform/flags';
import { softInput } from '@/platform/softInput';
import { BiometricSelector } from '@/store/auth/selectors';
import { AuthActions, AuthTypes } from '@/store/auth/slice';
import { flashAlert } from '@/utils/alertRequest';
import { showFlashMessage } from '@/utils/flash';
import { openLink } from '@/utils/linkOpeners';
import { useBiometrics } from './useBiometrics';
import { useLeaveWhenSignedIn } from './useLeaveWhenSignedIn';

export type SignInValues = { userName: string; userPass: string };

const TURN = 500;

export function useSignInHook(setFocus: (field: keyof SignInValues) => void) {
  const navigation = useNavigation();
  const isLeaving = useLeaveWhenSignedIn();
  const isBiometricOn = useAppSelector(BiometricSelector).biometric;

  const signIn = useRequest({
    success: AuthTypes.LOGIN_SUCCESS,
    failure: AuthTypes.LOGIN_FAILURE,
    reset: AuthActions.resetError,
  });
  const newPassword = useRequest({
    success: AuthTypes.PASSWORD_REQ_SUCCESS,
    failure: AuthTypes.PASSWORD_REQ_FAILURE,
    reset: AuthActions.resetError,
  });

  const loginAction = ({ userName, userPass, loginMedium = 'Email' }: SignInValues & { loginMedium?: string }) => {
    Keyboard.dismiss();
    signIn.send(AuthActions.loginRequest(userName.trim(), userPass.trim(), platformName, loginMedium));
  };
  const passwordReqAction = ({ userName }: SignInValues) => {
    Keyboard.dismiss();
    newPassword.send(AuthActions.passwordReq(userName.trim()), {
      onSuccess: ({ message }) => message && showFlashMessage({ message: String(message) }),
    });
  };
  const biometrics = useBiometrics(loginAction, () => setFocus('userName'));

  /** Whether the form signs in, or asks for a new password. */
  const [login, setLogin] = useState(true);
  const turned = useAnimatedValue(0);
  const showForgetAction = () => {
    setLogin(!login);
    Animated.timing(turned, { toValue: login ? 1 : 0, duration: TURN, useNativeDriver: false }).start();
  };

  const [showKeyboard, setShowKeyboard] = useState(true);
  useEffect(() => softInput.onHeight((height) => setShowKeyboard(height === 0)), []);

  return {
    ...biometrics,
    isBiometricOn,
    login,
    authLoading: signIn.busy || newPassword.busy || isLeaving,
    showKeyboard,
    /** From 0 for the sign-in to 1 for the forgotten password. */
    turned,
    loginAction,
    passwordReqAction,
    showForgetAction,
    navigateToLogin: () => navigation.navigate(NAVIGATION_SCREENS.signUpScreen),
    openLinkAction: (url: string) => () => openLink(url, flashAlert),
  };
}
