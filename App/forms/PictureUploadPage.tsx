import { useNavigation } from '@react-navigation/native';
import { useContext, useRef, useState } from 'react';
import { View } from 'react-native';
import type { ActionSheetHandle } from '@/components/actionSheet/useActionSheetState';
import { ZelActionSheet } from '@/components/actionSheet/ZelActionSheet';
import { AlertContext } from '@/components/alert/AlertProvider';
import { toAlertOptions } from '@/components/alert/toAlertOptions';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { PreviewImage } from '@/components/images/PreviewImage';
import { useGallery } from '@/components/media/useGallery';
import { Pressable } from '@/components/Pressable';
import { TextDefault } from '@/components/typography/TextDefault';
import { FlashMessageType } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { CreateAdStateContext } from '@/forms/ads/createAdState';
import { t } from '@/i18n/translate';
import type { FormFile } from '@/services/records/posting';
import { runWhenScreenFocused } from '@/services/runWhenScreenFocused';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import type { ShowAlert } from '@/utils/alertRequest';
import { showFlashMessage } from '@/utils/flash';
import { cameraPermission } from '@/utils/permissions';
import type { PickedFile } from '@/utils/pickedFile';
import { useFormModelContext, useFormSelector } from './FormModelContext';
import { FormPageScrollView } from './FormPageScrollView';
import { getFiles } from './formSpec';
import { addPickedPictures, moveToFront } from './pictures';

const ignoreDenial = () => undefined;

type Props = {
  maxImages?: number;
  /** If the user picks more pictures than allowed, true rejects all of them, and false adds as many as possible. */
  addsAllOrNone?: boolean;
};

export function PictureUploadPage({ maxImages = Number.POSITIVE_INFINITY, addsAllOrNone = false }: Props) {
  const { form, setPageBusy } = useFormModelContext();
  const navigation = useNavigation();
  const { showAlert } = useContext(AlertContext);
  const { categoryId, subCategoryName } = useContext(CreateAdStateContext);
  const gallery = useGallery(setPageBusy);
  const sheet = useRef<ActionSheetHandle>(null);
  const [selected, setSelected] = useState<number>();
  const styles = useStyle();
  const imagesValue = useFormSelector(({ state }) => state.values.images);
  const isLocked = useFormSelector(({ state }) => state.lockedFields.includes('images'));
  const images = getFiles(imagesValue);

  const setPictures = (pictures: readonly FormFile[]) => form.change('images', pictures);
  const openEditor = (imageArray: readonly FormFile[], index = 0) =>
    navigation.navigate(NAVIGATION_SCREENS.imagePreviewScreen, {
      categoryId,
      imageArray,
      subcategoryName: subCategoryName,
      index,
    });
  const addPictures = (picked: readonly (PickedFile | undefined)[]) => {
    const current = getFiles(form.state.values.images);
    if (addsAllOrNone && current.length + picked.length > maxImages) {
      const message = t('alertZel:imagesMaxAlert', { count: maxImages });
      return showFlashMessage({ message, alertType: FlashMessageType.WARNING });
    }
    const { pictures, hasOnlyPictures } = addPickedPictures(current, picked, maxImages);
    setPictures(pictures);
    if (hasOnlyPictures) openEditor(pictures);
    else showFlashMessage({ message: t('alertZel:invalidImage'), alertType: FlashMessageType.DANGER });
  };

  // Preparing many pictures takes time. If the user has opened another screen in the meantime, add the pictures when
  // the form is visible again. Otherwise the picture editor would open on top of the other screen.
  const addWhenFocused: typeof addPictures = (picked) => runWhenScreenFocused(navigation, () => addPictures(picked));

  const onAlert: ShowAlert = (request) => showAlert(toAlertOptions(request));
  const takePhoto = () => cameraPermission(() => void gallery.openMultiCamera(addWhenFocused), ignoreDenial, onAlert);
  const browse = () =>
    maxImages === 1
      ? gallery.openGallery((file) => addWhenFocused([file]), onAlert)
      : gallery.openMultiGallery(addWhenFocused, onAlert);
  const sources = [
    { icon: 'camera', title: t('common:camera'), open: takePhoto },
    { icon: 'image-gallery', title: t('common:gallery'), open: browse },
  ];
  return (
    <FormPageScrollView>
      <View style={styles.pictures}>
        {sources.map(({ icon, title, open }) => (
          <Pressable
            key={icon}
            role="button"
            disabled={isLocked}
            onPress={() => void open()}
            style={({ pressed }) => [styles.source, isLocked && styles.locked, pressed && styles.pressed]}
          >
            <VectorIcon name={icon} size={50} color={isLocked ? styles.disabledText.color : styles.enabledText.color} />
            <TextDefault
              small
              medium
              center
              maxFontSizeMultiplier={1.3}
              style={isLocked ? styles.disabledText : styles.enabledText}
            >
              {title}
            </TextDefault>
          </Pressable>
        ))}
        {images.map((image, index) => (
          <PreviewImage
            key={image.id || image.uri || index}
            imgSource={{ uri: image.id && image.url ? image.url : image.uri }}
            isCover={index === 0}
            isSelected={index === selected}
            imageRemove={() => {
              setPictures(images.filter((picture) => picture !== image));
              setSelected(undefined);
            }}
            btnProps={{
              disabled: isLocked,
              onPress: () => {
                setSelected(index);
                sheet.current?.showModal();
              },
            }}
          />
        ))}
      </View>
      <ZelActionSheet
        ref={sheet}
        modalTitle={t('adForm:imageOptions')}
        actionArray={[
          { title: t('adForm:edit'), action: () => openEditor(images, selected) },
          {
            title: t('adForm:setCover'),
            action: () => {
              setPictures(moveToFront(images, selected));
              setSelected(0);
            },
          },
          { title: t('common:cancel'), action: () => sheet.current?.closeModal() },
        ]}
      />
    </FormPageScrollView>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  pictures: { flexDirection: 'row', flexWrap: 'wrap', ...Alignment.PTmedium },
  source: {
    width: 110,
    maxWidth: '28%',
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    backgroundColor: colors.lightButtonBackground,
    ...Alignment.MxSmall,
  },
  pressed: { opacity: 0.7 },
  locked: { opacity: 0.8, backgroundColor: colors.lightBackgroundColor },
  enabledText: { color: colors.lightButtonText },
  disabledText: { color: colors.placeholderFontColor },
}));
