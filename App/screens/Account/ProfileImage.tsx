import { useNavigation } from '@react-navigation/native';
import { memo, useContext, useEffect, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { ActionSheetHandle } from '@/components/actionSheet/useActionSheetState';
import { ZelActionSheet } from '@/components/actionSheet/ZelActionSheet';
import { AlertContext } from '@/components/alert/AlertProvider';
import { toAlertOptions } from '@/components/alert/toAlertOptions';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useReduxRequest } from '@/components/hooks/useReduxRequest';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { ZelImage } from '@/components/images/ZelImage';
import { Spinner } from '@/components/loaders/Spinner';
import { useGallery } from '@/components/media/useGallery';
import { Pressable } from '@/components/Pressable';
import { t } from '@/i18n/translate';
import { runWhenScreenFocused } from '@/services/runWhenScreenFocused';
import { UserInfoSelector } from '@/store/auth/selectors';
import { ProfileImageActions, ProfileImageTypes } from '@/store/profileImage/slice';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import type { ShowAlert } from '@/utils/alertRequest';
import { cameraPermission } from '@/utils/permissions';
import type { PickedFile } from '@/utils/pickedFile';

export const profilePicPlaceHolder: number = require('@/Images/profilePicPlaceHolder.png');

type Props = { containerStyle?: StyleProp<ViewStyle>; iconSize?: number };

/**
 * The profile picture in a form. A new picture is uploaded immediately, but the profile only changes when the user
 * submits the form.
 */
export const ProfileImage = memo(function ProfileImage({ containerStyle, iconSize = Metrics.icons.tabIcon }: Props) {
  const styles = useStyle();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { showAlert } = useContext(AlertContext);
  const { openCamera, openGallery } = useGallery((isWaiting) => dispatch(ProfileImageActions.awaitPicture(isWaiting)));
  const { userInfo } = useAppSelector(UserInfoSelector);
  const { sourceFile, fetching } = useAppSelector((state) => state.profileImageUpload);
  const sheetRef = useRef<ActionSheetHandle>(null);

  const upload = useReduxRequest({
    success: ProfileImageTypes.UPLOADING_SUCCESS,
    failure: ProfileImageTypes.UPLOADING_FAILURE,
    // Resetting the state after a failed upload would also remove `sourceFile`, the previously uploaded picture.
    reset: () => (sourceFile ? undefined : ProfileImageActions.resetImageState()),
  });
  useEffect(
    () => navigation.addListener('beforeRemove', () => void dispatch(ProfileImageActions.resetImageState())),
    [navigation, dispatch],
  );

  const onPicked = (file: PickedFile) =>
    runWhenScreenFocused(navigation, () => upload.send(ProfileImageActions.uploadFile(file)));
  const ignoreDenial = () => undefined;
  const onAlert: ShowAlert = (request) => showAlert(toAlertOptions(request));
  return (
    <>
      <Pressable
        role="button"
        aria-label={t('ProfileScreen:chooseImage')}
        aria-busy={fetching}
        disabled={fetching}
        onPress={() => sheetRef.current?.showModal()}
        style={({ pressed }) => [styles.picture, containerStyle, pressed && styles.pressed]}
      >
        <ZelImage imgSource={sourceFile || userInfo?.picture || profilePicPlaceHolder} imgStyle={styles.fill} />
        <View style={styles.strip}>
          {fetching ? (
            <Spinner animating spinnerColor={styles.icon.color} />
          ) : (
            <VectorIcon name="camera" size={iconSize} color={styles.icon.color} />
          )}
        </View>
      </Pressable>
      <ZelActionSheet
        ref={sheetRef}
        modalTitle={t('ProfileScreen:chooseImage')}
        actionArray={[
          {
            title: t('registration:takeAPhoto'),
            action: () => void cameraPermission(() => void openCamera(onPicked), ignoreDenial, onAlert),
          },
          { title: t('registration:chooseFromGallery'), action: () => void openGallery(onPicked, onAlert) },
          { title: t('alertZel:cancel'), action: () => sheetRef.current?.closeModal() },
        ]}
      />
    </>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  picture: {
    width: 85,
    aspectRatio: 1,
    borderRadius: 50,
    borderWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.white,
    overflow: 'hidden',
  },
  pressed: { opacity: 0.5 },
  fill: { width: '100%', height: '100%' },
  strip: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.spinnerBackground,
  },
  icon: { color: colors.white },
}));
