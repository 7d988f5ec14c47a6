import { memo } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { Keyboard, ScrollView, View } from 'react-native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useReduxRequest } from '@/components/hooks/useReduxRequest';
import { PaperFormInput } from '@/components/inputs/PaperFormInput';
import { PasswordInput } from '@/components/inputs/PasswordInput';
import { phoneInputProps } from '@/components/inputs/phoneInputProps';
import { FormDatePicker } from '@/components/pickers/FormDatePicker';
import { FormGenderPicker } from '@/components/pickers/FormGenderPicker';
import { ScreenLayout } from '@/components/ScreenLayout';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { useTranslation } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { platformName } from '@/platform/flags';
import { runWhenScreenFocused } from '@/services/runWhenScreenFocused';
import { GenderOptionsSelector } from '@/store/adOptions/selectors';
import { RegistrationActions, RegistrationType } from '@/store/signUp/slice';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { EMAIL } from '@/utils/checks';
import { LOCAL_PHONE_PATTERN } from '@/utils/phoneNumber';
import { findGenderId } from './findGenderId';
import { NationalityField } from './NationalityField';
import { ProfileImage } from './ProfileImage';
import { useAccountFormStyle } from './useAccountFormStyle';

const EMPTY_FORM = {
  userName: '',
  userPass: '',
  userConfirmPass: '',
  userEmail: '',
  userPhone: '',
  userDOB: '',
  userGender: '',
};
type SignUpValues = typeof EMPTY_FORM;

/** Completes numbers that were entered with the country code 974, but without the plus sign. */
const addMissingPlus = (value: string) => (value.startsWith('974') ? `+${value}` : value);

export default memo(function SignUpScreen({ navigation, route }: ScreenProps<'SignUpScreen'>) {
  const countryId = route.params?.countryId;
  const styles = useAccountFormStyle();
  const { t } = useTranslation(['registration', 'formValidation']);
  const { control, handleSubmit, setFocus } = useForm({ defaultValues: EMPTY_FORM });
  const password = useWatch({ control, name: 'userPass' });
  const genders = useAppSelector(GenderOptionsSelector);
  const picture = useAppSelector((state) => state.profileImageUpload);

  const registration = useReduxRequest({
    success: RegistrationType.REGISTRATION_SUCCESS,
    failure: RegistrationType.REGISTRATION_FAILURE,
    reset: RegistrationActions.resetRegistrationError,
  });

  /** Also closes this screen, so that the entered passwords don't stay in memory. */
  const openNextScreen = (phone: string) => {
    if (phone) navigation.replace(NAVIGATION_SCREENS.verificationScreen, { userData: { phone } });
    else navigation.popTo(NAVIGATION_SCREENS.signIn);
  };

  const submitFormData = (values: SignUpValues) => {
    Keyboard.dismiss();
    if (picture.fetching) return showAlertAsFlashMessage({ title: 'imageUploading' });
    const { fid, width, height } = picture.uploadImage ?? {};
    const phone = addMissingPlus(values.userPhone);
    registration.send(
      RegistrationActions.sendRegistrationRequest({
        username: values.userName.trim(),
        password: values.userPass,
        email: values.userEmail.trim(),
        device_type: platformName,
        birthday: values.userDOB || undefined,
        phone: phone || undefined,
        gender: findGenderId(genders, values.userGender),
        nationality: countryId || undefined,
        picture_fid: fid,
        picture_width: width || undefined,
        picture_height: height || undefined,
      }),
      // If the user has opened another screen in the meantime, wait until they return.
      { onSuccess: () => runWhenScreenFocused(navigation, () => openNextScreen(phone)) },
    );
  };

  /** Props of a field whose return key moves the focus to `nextField`. */
  const getReturnKeyProps = (nextField: keyof SignUpValues) =>
    ({ returnKeyType: 'next', submitBehavior: 'submit', onSubmitEditing: () => setFocus(nextField) }) as const;
  const minLength = { value: 6, message: t('passwordMessage') };
  return (
    <ScreenLayout
      header={{
        headerTitle: t('signUp'),
        rightButtonText: ICONS_NAME.REGISTER,
        nextScreen: handleSubmit(submitFormData),
      }}
      busy={registration.busy}
    >
      <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <View style={styles.centred}>
          <ProfileImage containerStyle={{ width: 100 }} iconSize={30} />
        </View>
        <PaperFormInput
          control={control}
          name="userName"
          rules={{
            required: t('usernameError'),
            maxLength: { value: 54, message: t('usernameMessage') },
            validate: (name) => !!name.trim() || t('usernameError'),
          }}
          iconProps={{ iconName: 'user' }}
          label={t('userName')}
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="username"
          textContentType="username"
          {...getReturnKeyProps('userPass')}
        />
        <PasswordInput
          control={control}
          name="userPass"
          rules={{
            required: t('passwordError'),
            minLength,
            validate: (value) => !!value.trim() || t('invalidFormat'),
          }}
          iconProps={{ iconName: 'lock' }}
          label={t('password')}
          autoComplete="new-password"
          {...getReturnKeyProps('userConfirmPass')}
        />
        <PasswordInput
          control={control}
          name="userConfirmPass"
          rules={{
            required: t('passwordError'),
            minLength,
            validate: (value, { userPass }) => value.trim() === userPass || t('alertZel:passwordError'),
          }}
          iconProps={{ iconName: 'lock' }}
          label={t('confirmPassword')}
          autoComplete="new-password"
          disabled={!password}
          {...getReturnKeyProps('userEmail')}
        />
        <PaperFormInput
          control={control}
          name="userEmail"
          rules={{
            required: t('emailError2'),
            pattern: { value: EMAIL, message: t('emailMessage') },
          }}
          iconProps={{ iconName: 'email' }}
          label={t('email')}
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="email"
          {...getReturnKeyProps('userPhone')}
        />
        <PaperFormInput
          control={control}
          name="userPhone"
          rules={{ validate: (value) => !value || LOCAL_PHONE_PATTERN.test(value) || t('invalidPhone') }}
          iconProps={{ iconName: 'phone_outline' }}
          label={t('phoneNumber')}
          {...phoneInputProps}
        />
        <FormDatePicker control={control} name="userDOB" iconProps={{ iconName: 'dob' }} label={t('birthday')} />
        <NationalityField countryId={countryId} />
        <FormGenderPicker control={control} name="userGender" iconProps={{ iconName: 'gender' }} label={t('gender')} />
      </ScrollView>
    </ScreenLayout>
  );
});
