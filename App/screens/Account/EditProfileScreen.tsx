import { memo, useContext, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { Keyboard, ScrollView, View } from 'react-native';
import { AlertContext } from '@/components/alert/AlertProvider';
import { toAlertOptions } from '@/components/alert/toAlertOptions';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useReduxRequest } from '@/components/hooks/useReduxRequest';
import { PaperFormInput } from '@/components/inputs/PaperFormInput';
import { PaperInput } from '@/components/inputs/PaperInput';
import { PasswordInput } from '@/components/inputs/PasswordInput';
import { phoneInputProps } from '@/components/inputs/phoneInputProps';
import { useGallery } from '@/components/media/useGallery';
import { FormDatePicker } from '@/components/pickers/FormDatePicker';
import { FormGenderPicker } from '@/components/pickers/FormGenderPicker';
import { ScreenLayout } from '@/components/ScreenLayout';
import { TextDefault } from '@/components/typography/TextDefault';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { optionName } from '@/i18n/optionName';
import { useTranslation } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { runWhenScreenFocused } from '@/services/runWhenScreenFocused';
import { removeSpaces } from '@/services/sharedHelpers';
import { GenderOptionsSelector } from '@/store/adOptions/selectors';
import { UserInfoSelector } from '@/store/auth/selectors';
import { AuthActions, AuthTypes } from '@/store/auth/slice';
import { ResendSmsVerificationActions } from '@/store/signUp/slice';
import { Alignment } from '@/theme/alignment';
import { showAlertAsFlashMessage } from '@/utils/alertRequest';
import { checkPass } from '@/utils/checks';
import { showFlashMessage } from '@/utils/flash';
import { LOCAL_PHONE_PATTERN } from '@/utils/phoneNumber';
import { findGenderId } from './findGenderId';
import { getProfileChanges } from './getProfileChanges';
import { NationalityField } from './NationalityField';
import { ProfileImage } from './ProfileImage';
import { useAccountFormStyle } from './useAccountFormStyle';

export default memo(function EditProfileScreen({ navigation, route }: ScreenProps<'EditProfile'>) {
  const styles = useAccountFormStyle();
  const { t } = useTranslation(['ProfileScreen', 'formValidation']);
  const dispatch = useAppDispatch();
  const { showAlert } = useContext(AlertContext);
  const { imageCleanup } = useGallery();
  const { userInfo } = useAppSelector(UserInfoSelector);
  // The server may write the phone number with blanks, which the form doesn't allow.
  const user = { ...userInfo, phone: removeSpaces(userInfo?.phone ?? '') };
  const genders = useAppSelector(GenderOptionsSelector);
  const picture = useAppSelector((state) => state.profileImageUpload);
  const countryId = route.params?.countryId ?? user.nationality_id;

  const { control, handleSubmit, setFocus } = useForm({
    // `values` change while the profile and the options are loading. Keep what the user has typed.
    resetOptions: { keepDirtyValues: true },
    values: {
      userPhone: user.phone,
      userDOB: user.birthday ?? '',
      userGender: optionName(genders.find(({ id }) => String(id) === String(user.gender)) ?? {}),
      userPass: '',
      userNewPass: '',
      userConfirmPass: '',
    },
  });
  const [oldPassword, newPassword] = useWatch({ control, name: ['userPass', 'userNewPass'] });

  const update = useReduxRequest({
    success: AuthTypes.UPDATE_PROFILE_SUCCESS,
    failure: AuthTypes.UPDATE_PROFILE_FAILURE,
    reset: AuthActions.resetError,
  });
  const [isChecking, setChecking] = useState(false);

  /** Closes this screen. If the phone number has changed, the user has to verify it next. */
  const closeScreen = (changedPhone?: string) => {
    showFlashMessage({ message: t('alertZel:profileUpdated') });
    // If the user has opened another screen in the meantime, going back now would close that one.
    runWhenScreenFocused(navigation, () => {
      if (!changedPhone) return navigation.goBack();
      dispatch(ResendSmsVerificationActions.resendSmsVerificationRequest(user.uid ?? ''));
      const params = { userData: { phone: changedPhone }, isVerifying: true };
      navigation.replace(NAVIGATION_SCREENS.verificationScreen, params);
    });
  };

  const submit = handleSubmit(async (values) => {
    Keyboard.dismiss();
    if (picture.fetching) return showAlertAsFlashMessage({ title: 'imageUploading' });
    const { userPass, userNewPass, userConfirmPass } = values;
    if (userPass || userNewPass || userConfirmPass) {
      setChecking(true);
      const mismatch = await checkPass(userPass);
      setChecking(false);
      if (mismatch) return showAlert(toAlertOptions({ title: mismatch }));
    }
    const changes = getProfileChanges(user, {
      password: userNewPass,
      phone: values.userPhone.trim(),
      mail: user.mail ?? '',
      birthday: values.userDOB,
      // The user's record contains the id as text, but the option's id can be a number.
      gender: findGenderId(genders, values.userGender)?.toString(),
      nationality: countryId ?? '',
      picture_fid: picture.sourceFile ? (picture.uploadImage?.fid ?? '') : undefined,
    });
    if (!changes) return closeScreen();
    update.send(AuthActions.updateProfileRequest(changes), {
      onSuccess: () => {
        dispatch(AuthActions.resetStatus());
        if (changes.picture_fid) void imageCleanup();
        closeScreen(changes.phone);
      },
    });
  });

  const minLength = { value: 6, message: t('passwordMessage') };
  return (
    <ScreenLayout
      header={{ headerTitle: t('editProfile'), rightButtonText: ICONS_NAME.UPDATE, nextScreen: submit }}
      busy={isChecking || update.busy}
    >
      <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <View style={styles.row}>
          <ProfileImage />
          <View style={styles.column}>
            <PaperInput label={t('displayName')} value={user.name ?? ''} disabled />
            <PaperInput label={t('email')} value={user.mail ?? ''} disabled />
            <PaperFormInput
              control={control}
              name="userPhone"
              rules={{
                required: t('phoneError'),
                validate: (value) => LOCAL_PHONE_PATTERN.test(value) || t('invalidPhone'),
              }}
              label={t('phone')}
              {...phoneInputProps}
              returnKeyType="next"
              onSubmitEditing={() => setFocus('userPass')}
            />
          </View>
        </View>
        <NationalityField countryId={countryId} />
        <FormDatePicker control={control} name="userDOB" iconProps={{ iconName: 'dob' }} label={t('dateOfBirth')} />
        <FormGenderPicker control={control} name="userGender" iconProps={{ iconName: 'gender' }} label={t('gender')} />

        <TextDefault semiBold role="heading" style={Alignment.MTxLarge}>
          {t('changePassword')}
        </TextDefault>
        <PasswordInput
          control={control}
          name="userPass"
          rules={{ minLength, validate: (value) => !value || !!value.trim() || t('invalidFormat') }}
          iconProps={{ iconName: 'lock' }}
          label={t('oldPassword')}
          autoComplete="current-password"
          onSubmitEditing={() => setFocus('userNewPass')}
        />
        <PasswordInput
          control={control}
          name="userNewPass"
          rules={{
            minLength,
            validate: (value, { userPass }) => !userPass || !!value.trim() || t('passwordMessage2'),
          }}
          iconProps={{ iconName: 'lock' }}
          label={t('newPassword')}
          autoComplete="new-password"
          disabled={!oldPassword}
          onSubmitEditing={() => setFocus('userConfirmPass')}
        />
        <PasswordInput
          control={control}
          name="userConfirmPass"
          rules={{
            minLength,
            validate: (value, { userNewPass }) => value.trim() === userNewPass || t('passwordMismatch'),
          }}
          iconProps={{ iconName: 'lock' }}
          label={t('confirmPassword')}
          autoComplete="new-password"
          disabled={!newPassword}
        />
      </ScrollView>
    </ScreenLayout>
  );
});
