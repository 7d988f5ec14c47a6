import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Animated, Keyboard } from 'react-native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useAnimatedValue } from '@/components/hooks/useAnimatedValue';
import { useReduxRequest } from '@/components/hooks/useReduxRequest';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { platformName } from '@/platform/flags';
import { keyboardAvoidance } from '@/platform/keyboardAvoidance';
import { BiometricSelector } from '@/store/auth/selectors';
import { AuthActions, AuthTypes } from '@/store/auth/slice';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { showFlashMessage } from '@/utils/flash';
import { openLink } from '@/utils/linkOpeners';
import { useBiometricSignIn } from './useBiometricSignIn';
import { useLeaveWhenSignedIn } from './useLeaveWhenSignedIn';

export type SignInValues = { userName: string; userPass: string };

const TRANSITION_MS = 500;

export function useSignInHook(setFocus: (field: keyof SignInValues) => void) {
  const navigation = useNavigation();
  const isLeaving = useLeaveWhenSignedIn();
  const isBiometricOn = useAppSelector(BiometricSelector).biometric;

  const signIn = useReduxRequest({
    success: AuthTypes.LOGIN_SUCCESS,
    failure: AuthTypes.LOGIN_FAILURE,
    reset: AuthActions.resetError,
  });
  const passwordRequest = useReduxRequest({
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
    passwordRequest.send(AuthActions.passwordReq(userName.trim()), {
      onSuccess: ({ message }) => message && showFlashMessage({ message: String(message) }),
    });
  };
  const biometrics = useBiometricSignIn(loginAction, () => setFocus('userName'));

  /** True while the form is for signing in, false while it is for requesting a new password. */
  const [login, setLogin] = useState(true);
  const formTransition = useAnimatedValue(0);
  /** Switches between the two forms. */
  const showForgetAction = () => {
    setLogin(!login);
    Animated.timing(formTransition, {
      toValue: login ? 1 : 0,
      duration: TRANSITION_MS,
      useNativeDriver: false,
    }).start();
  };

  const [isKeyboardHidden, setKeyboardHidden] = useState(true);
  useEffect(() => keyboardAvoidance.onHeight((height) => setKeyboardHidden(height === 0)), []);

  return {
    ...biometrics,
    isBiometricOn,
    login,
    authLoading: signIn.busy || passwordRequest.busy || isLeaving,
    /** True while the keyboard is hidden, so that there is space for the button at the bottom. */
    showKeyboard: isKeyboardHidden,
    /** Animated from 0 (sign-in form) to 1 (form for requesting a new password). */
    formTransition,
    loginAction,
    passwordReqAction,
    showForgetAction,
    /** Opens the sign-up screen. */
    navigateToLogin: () => navigation.navigate(NAVIGATION_SCREENS.signUpScreen),
    /** Creates the press handler of a link. */
    openLinkAction: (url: string) => () => openLink(url, showAlertAsFlashMessage),
  };
}
