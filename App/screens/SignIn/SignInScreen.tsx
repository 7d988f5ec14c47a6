import { useIsFocused, useTheme } from '@react-navigation/native';
import { type ComponentRef, memo, useEffect, useRef } from 'react';
import { useForm } from 'react-hook-form';
import { Animated, ScrollView, View } from 'react-native';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { LinkButton } from '@/components/buttons/LinkButton';
import { useScreenReaderFocus } from '@/components/headers/useScreenReaderFocus';
import { LogoColored } from '@/components/icons/LogoColored';
import { FieldErrorText } from '@/components/inputs/FieldErrorText';
import { PaperFormInput } from '@/components/inputs/PaperFormInput';
import { PasswordInput } from '@/components/inputs/PasswordInput';
import { Pressable } from '@/components/Pressable';
import { ScreenLayout } from '@/components/ScreenLayout';
import { TextDefault } from '@/components/typography/TextDefault';
import { PRIVACY_LINK, TERMS_LINK } from '@/config/WebLinks';
import { useTranslation } from '@/i18n/translate';
import { systemBars } from '@/platform/systemBars';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { scaleByFontScale } from '@/theme/scaleByFontScale';
import { LoginBottomTab } from './LoginBottomTab';
import { SvgComponent } from './SvgComponent';
import { type SignInValues, useSignInHook } from './useSignInHook';

const FIELD_HEIGHT = scaleByFontScale(60);
const FINGERPRINT_SIZE = 70;

export const SignInScreen = memo(function SignInScreen() {
  const { colors, dark } = useTheme();
  const { t } = useTranslation(['registration', 'formValidation']);
  const styles = useStyle();
  const { control, formState, handleSubmit, setFocus } = useForm<SignInValues>({
    defaultValues: { userName: '', userPass: '' },
  });
  const signIn = useSignInHook(setFocus);
  const { login, authLoading, scanFinger, formTransition } = signIn;
  const submit = handleSubmit(login ? signIn.loginAction : signIn.passwordReqAction);
  const passwordError = login && formState.errors.userPass?.message;

  const logo = useRef<ComponentRef<typeof View>>(null);
  useScreenReaderFocus(logo);

  const isFocused = useIsFocused();
  useEffect(() => {
    // Returns a function that restores the previous style.
    if (isFocused) return systemBars.setStyle(dark ? 'light' : 'dark');
  }, [isFocused, dark]);

  return (
    <ScreenLayout hasBottomInset>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.form}
      >
        <View role="heading" style={styles.logo}>
          <LogoColored ref={logo} width={250} height={95} />
        </View>
        <PaperFormInput
          control={control}
          name="userName"
          rules={{
            required: t('emailError'),
            maxLength: { value: 54, message: t('usernameMessage') },
            validate: (name) => !!name.trim() || t('emailError'),
          }}
          iconProps={{ iconName: 'user' }}
          label={t('userNameOrEmail')}
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="username"
          textContentType="username"
          returnKeyType={login ? 'next' : 'go'}
          submitBehavior={login ? 'submit' : 'blurAndSubmit'}
          onSubmitEditing={() => login && setFocus('userPass')}
        />
        <Animated.View
          aria-hidden={!login}
          style={[
            styles.password,
            {
              height: formTransition.interpolate({ inputRange: [0, 1], outputRange: [FIELD_HEIGHT, 0] }),
              opacity: formTransition.interpolate({ inputRange: [0, 0.7], outputRange: [1, 0], extrapolate: 'clamp' }),
            },
          ]}
        >
          <PasswordInput
            control={control}
            name="userPass"
            rules={
              login
                ? { required: t('passwordError'), validate: (password) => !!password.trim() || t('invalidFormat') }
                : undefined
            }
            iconProps={{ iconName: 'lock' }}
            hideErrorText
            label={t('password')}
            disabled={!login}
            autoComplete="current-password"
            textContentType="password"
            returnKeyType="go"
            onSubmitEditing={() => submit()}
          />
        </Animated.View>
        {!!passwordError && <FieldErrorText text={passwordError} style={styles.error} />}

        <ColoredButton
          title={t(login ? 'signIn' : 'reqPassword')}
          spinner={authLoading}
          onPress={() => submit()}
          viewProps={styles.button}
        />
        <View style={styles.links}>
          <LinkButton
            title={t(login ? 'forgetPassword' : 'backToSignIn')}
            disabled={authLoading}
            onPress={signIn.showForgetAction}
          />
          <LinkButton title={t('signUp')} disabled={authLoading} onPress={signIn.navigateToLogin} />
        </View>

        {signIn.isBiometric && signIn.isBiometricOn && (
          <Pressable
            role="button"
            disabled={scanFinger || authLoading}
            onPress={signIn.permissionCheck}
            style={styles.finger}
          >
            {({ pressed }) => {
              const color = pressed || scanFinger ? colors.primary : colors.lightFontColor;
              return (
                <>
                  <SvgComponent width={FINGERPRINT_SIZE} height={FINGERPRINT_SIZE} color={color} />
                  <TextDefault link center style={{ color }}>
                    {t('biometric')}
                  </TextDefault>
                </>
              );
            }}
          </Pressable>
        )}

        <TextDefault terms center style={styles.terms}>
          {`${t('instruction')} `}
          <TextDefault terms role="link" style={styles.link} onPress={signIn.openLinkAction(TERMS_LINK)}>
            {t('terms')}
          </TextDefault>
          {t('and')}
          <TextDefault terms role="link" style={styles.link} onPress={signIn.openLinkAction(PRIVACY_LINK)}>
            {t('policy')}
          </TextDefault>
        </TextDefault>
      </ScrollView>
      {signIn.showKeyboard && <LoginBottomTab />}
    </ScreenLayout>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  form: {
    flexGrow: 1,
    justifyContent: 'center',
    // Padding instead of a fixed width, because iOS would move a narrower form to the right edge in Arabic.
    paddingHorizontal: Metrics.screenWidth * 0.05,
    ...Alignment.PVlarge,
  },
  logo: { alignItems: 'center' },
  password: { overflow: 'hidden' },
  error: { marginStart: 30 },
  button: Alignment.MTlarge,
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: 15,
    ...Alignment.MTlarge,
  },
  finger: { alignSelf: 'center', alignItems: 'center', gap: 5, ...Alignment.MTxLarge },
  terms: { color: colors.lightFontColor, ...Alignment.MTxLarge },
  // Without `auto`, browsers show the link below the text's baseline.
  link: { color: colors.primary, textDecorationLine: 'underline', textAlignVertical: 'auto' },
}));
