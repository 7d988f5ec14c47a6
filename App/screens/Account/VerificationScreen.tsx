import { memo, useEffect, useEffectEvent, useState } from 'react';
import { useForm } from 'react-hook-form';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { LightButton } from '@/components/buttons/LightButton';
import { TransparentButton } from '@/components/buttons/TransparentButton';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useReduxRequest } from '@/components/hooks/useReduxRequest';
import { PaperFormInput } from '@/components/inputs/PaperFormInput';
import { ScreenLayout } from '@/components/ScreenLayout';
import { TextDefault } from '@/components/typography/TextDefault';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { useTranslation } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { runWhenScreenFocused } from '@/services/runWhenScreenFocused';
import { UserInfoSelector } from '@/store/auth/selectors';
import { ResendSmsVerificationActions, SmsVerificationActions, SmsVerificationType } from '@/store/signUp/slice';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { showErrorMessage } from '@/utils/flash';
import { parseArabic } from '@/utils/ValueHelpers';
import { useAccountFormStyle } from './useAccountFormStyle';

const RESEND_DELAY_SECONDS = 59;

export default memo(function VerificationScreen({ navigation, route }: ScreenProps<'VerificationScreen'>) {
  // `isVerifying` is true if the user came from the profile, and false after a registration.
  const { userData, isVerifying = false } = route.params ?? {};
  const { t } = useTranslation(['verificationScreen', 'formValidation']);
  const formStyles = useAccountFormStyle();
  const styles = useStyle();
  const { bottom } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const { userInfo } = useAppSelector(UserInfoSelector);
  const user_id = userInfo?.uid ?? '';
  const { control, handleSubmit } = useForm({
    defaultValues: { userPhone: userData?.phone ?? '', verifyCode: '' },
  });

  // If another screen is on top, waits until the user returns, because `popTo` would close that one, too.
  const closeScreen = () =>
    runWhenScreenFocused(navigation, () =>
      navigation.popTo(isVerifying ? NAVIGATION_SCREENS.profileScreen : NAVIGATION_SCREENS.signIn),
    );
  const verification = useReduxRequest({
    success: SmsVerificationType.SMS_VERIFICATION_SUCCESS,
    failure: SmsVerificationType.SMS_VERIFICATION_FAILURE,
    reset: SmsVerificationActions.resetSmsVerificationError,
  });

  // The previous screen requested the first code. That request may have failed before this screen opened, so show its
  // error as well.
  const codeRequest = useAppSelector((state) => state.resendSmsVerification);
  const showFailure = useEffectEvent((error: string) => {
    showErrorMessage(t([`alertZel:${error}`, error]));
    dispatch(ResendSmsVerificationActions.resetResendVerificationError());
  });
  useEffect(() => {
    if (codeRequest.error) showFailure(codeRequest.error);
  }, [codeRequest.error]);

  const [seconds, setSeconds] = useState(RESEND_DELAY_SECONDS);
  useEffect(() => {
    const timer = setInterval(() => setSeconds((remaining) => remaining - 1), 1000);
    return () => clearInterval(timer);
  }, []);
  const resend = () => {
    setSeconds(RESEND_DELAY_SECONDS);
    dispatch(ResendSmsVerificationActions.resendSmsVerificationRequest(user_id));
  };

  const verify = handleSubmit(({ verifyCode }) =>
    verification.send(SmsVerificationActions.smsVerificationRequest({ code: verifyCode, user_id, isVerifying }), {
      onSuccess: closeScreen,
    }),
  );
  return (
    <ScreenLayout
      header={{ headerTitle: t('phoneNumber'), leftIcon: isVerifying ? ICONS_NAME.BACK : '' }}
      busy={verification.busy || codeRequest.fetching}
    >
      <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={formStyles.form}>
        <TextDefault link>{t('numberInstruction')}</TextDefault>
        <PaperFormInput
          control={control}
          name="userPhone"
          rules={{ required: t('phoneError') }}
          iconProps={{ iconName: 'phone2' }}
          label={t('phoneNumber')}
          disabled
        />
        <PaperFormInput
          control={control}
          name="verifyCode"
          // A copied code may contain blanks, points or dashes.
          appendValue={(text) => parseArabic(text).replace(/[\s.\u2010-\u2013-]/g, '')}
          rules={{ required: t('missingCode') }}
          iconProps={{ iconName: 'lock' }}
          label={t('verifyCode')}
          keyboardType="number-pad"
          autoComplete="one-time-code"
          returnKeyType="go"
          onSubmitEditing={() => verify()}
        />
        <View style={styles.resend}>
          {seconds > 0 ? (
            <TextDefault link center style={styles.countdown}>
              {`${t('resendOtpIn')} ${seconds}s`}
            </TextDefault>
          ) : (
            <LightButton title={t('resendOtp')} onPress={resend} />
          )}
        </View>
      </ScrollView>
      <View style={[styles.buttons, { paddingBottom: bottom + 10 }]}>
        <ColoredButton title={t('verify')} onPress={() => verify()} />
        {!isVerifying && <TransparentButton title={t('skip')} onPress={closeScreen} />}
      </View>
    </ScreenLayout>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  resend: { minHeight: 45, justifyContent: 'center', ...Alignment.MTlarge },
  countdown: { color: colors.lightFontColor },
  buttons: { ...Alignment.PHlarge, gap: 5 },
}));
