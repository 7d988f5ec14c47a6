import { memo, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { Trash } from '@/components/icons/Trash';
import { Dialog } from '@/components/overlay/Dialog';
import { Pressable } from '@/components/Pressable';
import { TextDefault } from '@/components/typography/TextDefault';
import { useTranslation } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

type Props = {
  title: string;
  description: string;
  /** Label of the confirm button; "Remove" by default. */
  rightText?: string;
  modalVisible?: boolean;
  action?: () => void;
  /** Closes the dialog. Called after the user has confirmed or cancelled. */
  toggleModal: () => void;
};

export const DeleteModal = memo(function DeleteModal(props: Props) {
  const { title, description, rightText, modalVisible = false, action, toggleModal } = props;
  const { t } = useTranslation('common');
  const styles = useStyle();
  // Ignore the second tap of a double tap: it can arrive before the dialog has closed, and would delete twice.
  const isHandled = useRef(false);
  useEffect(() => {
    if (modalVisible) isHandled.current = false;
  }, [modalVisible]);
  const close = (callback?: () => void) => {
    if (isHandled.current) return;
    isHandled.current = true;
    callback?.();
    toggleModal();
  };
  const cancel = () => close();
  return (
    <Dialog
      visible={modalVisible}
      label={title}
      backdrop={styles.backdrop.backgroundColor}
      onPressOutside={cancel}
      onBack={cancel}
    >
      <View style={styles.card}>
        <View style={styles.question}>
          <Trash width={180} height={95} />
          <TextDefault bold center role="heading">
            {title}
          </TextDefault>
          <TextDefault link center>
            {description}
          </TextDefault>
        </View>
        <View style={styles.buttons}>
          <Pressable role="button" onPress={cancel} style={styles.button}>
            <TextDefault semiBold center style={styles.cancel}>
              {t('cancel')}
            </TextDefault>
          </Pressable>
          <Pressable role="button" onPress={() => close(action)} style={[styles.button, styles.confirm]}>
            <TextDefault semiBold center style={styles.remove}>
              {rightText || t('remove')}
            </TextDefault>
          </Pressable>
        </View>
      </View>
    </Dialog>
  );
});

const line = Metrics.thinHorizontalLineHeight;

const useStyle = createStyleHook(({ colors }) => ({
  backdrop: { backgroundColor: colors.spinnerBackground },
  card: {
    width: '80%',
    minHeight: 250,
    borderRadius: 15,
    justifyContent: 'space-between',
    backgroundColor: colors.cardContainer,
  },
  question: { alignItems: 'center', gap: 5, ...Alignment.PHmedium, ...Alignment.PVlarge },
  buttons: { flexDirection: 'row', borderTopWidth: line, borderColor: colors.horizontalLineLight },
  button: { flex: 1, justifyContent: 'center', ...Alignment.PVmedium, ...Alignment.PHxSmall },
  confirm: { borderLeftWidth: line, borderColor: colors.horizontalLineLight },
  cancel: { color: colors.primary },
  remove: { color: colors.lightFontColor },
}));
