import { useIsFocused, useTheme } from '@react-navigation/native';
import { memo, useEffect } from 'react';
import { useForm } from 'react-hook-form';
import { Animated, Pressable, ScrollView, View } from 'react-native';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { LinkButton } from '@/components/buttons/LinkButton';
import { LogoColored } from '@/components/icons/LogoColored';
import { ErrorLine } from '@/components/inputs/ErrorLine';
import { PaperFormInput } from '@/components/inputs/PaperFormInput';
import { PasswordInput } from '@/components/inputs/PasswordInput';
import { Screen } from '@/components/Screen';
import { TextDefault } from '@/components/typography/TextDefault';
import { PRIVACY_LINK, TERMS_LINK } from '@/config/WebLinks';
import { useTranslation } from '@/i18n/translate';
import { systemBars } from '@/platform/systemBars';
import { Alignment } from '@/theme/alignment';
import { forText } from '@/theme/forText';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { LoginBottomTab } from './LoginBottomTab';
import { SvgComponent } from './SvgComponent';
import { type SignInValues, useSignInHook } from './useSignInHook';

const FIELD = forText(60);
const FINGER = 70;

export const SignInScreen = memo(function SignInScreen() {
  const { colors, dark } = useTheme();
  const { t } = useTranslation(['registration', 'formValidation']);
  const styles = useStyle();
  const { control, formState, handleSubmit, setFocus } = useForm<SignInValues>({
    defaultValues: { userName: '', userPass: '' },
  });
  const screen = useSignInHook(setFocus);
  const { login, authLoading, scanFinger, turned } = screen;
  const submit = handleSubmit(login ? screen.loginAction : screen.passwordReqAction);
  const passwordError = login && formState.errors.userPass?.message;

  const shown = useIsFocused();
  useEffect(() => (shown ? systemBars.draw(dark ? 'light' : 'dark') : undefined), [shown, dark]);

  return (
    <Screen aboveHomeLine>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.form}
      >
        <View role="heading" style={styles.logo}>
          <LogoColored width={250} height={95} />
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
              height: turned.interpolate({ inputRange: [0, 1], outputRange: [FIELD, 0] }),
              opacity: turned.interpolate({ inputRange: [0, 0.7], outputRange: [1, 0], extrapolate: 'clamp' }),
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
        {!!passwordError && <ErrorLine text={passwordError} style={styles.error} />}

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
            onPress={screen.showForgetAction}
          />
          <LinkButton title={t('signUp')} disabled={authLoading} onPress={screen.navigateToLogin} />
        </View>

        {screen.isBiometric && screen.isBiometricOn && (
          <Pressable
            role="button"
            disabled={scanFinger || authLoading}
            onPress={screen.permissionCheck}
            style={styles.finger}
          >
            {({ pressed }) => {
              const color = pressed || scanFinger ? colors.primary : colors.lightFontColor;
              return (
                <>
                  <SvgComponent width={FINGER} height={FINGER} color={color} />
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
          <TextDefault terms role="link" style={styles.link} onPress={screen.openLinkAction(TERMS_LINK)}>
            {t('terms')}
          </TextDefault>
          {t('and')}
          <TextDefault terms role="link" style={styles.link} onPress={screen.openLinkAction(PRIVACY_LINK)}>
            {t('policy')}
          </TextDefault>
        </TextDefault>
      </ScrollView>
      {screen.showKeyboard && <LoginBottomTab />}
    </Screen>
  );
});

const useStyle = themedStyles(({ colors }) => ({
  form: {
    flexGrow: 1,
    justifyContent: 'center',
    // No width: an iPhone moves what is narrower than its scroll view to the right in Arabic.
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
  // Browsers set it too low otherwise.
  link: { color: colors.primary, textDecorationLine: 'underline', textAlignVertical: 'auto' },
}));
