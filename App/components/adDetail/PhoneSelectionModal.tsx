import { memo, type Ref, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import { CornerCrossButton } from '@/components/buttons/CornerCrossButton';
import { type IconProps, VectorIcon } from '@/components/icons/VectorIcon';
import { Dialog } from '@/components/overlay/Dialog';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

export interface PhoneOption {
  label: string;
  iconProp: IconProps;
  action: () => void;
}
export interface PhoneSelectionHandle {
  showModal: (choices: readonly PhoneOption[]) => void;
  closeModal: () => void;
}

/**
 * Dialog to select one of several phone numbers. It stays open after a call, so that the user can try the next number.
 */
export const PhoneSelectionModal = memo(function PhoneSelectionModal({ ref }: { ref: Ref<PhoneSelectionHandle> }) {
  const styles = useStyle();
  const [visible, setVisible] = useState(false);
  const [phoneOptions, setPhoneOptions] = useState<readonly PhoneOption[]>([]);
  const closeModal = () => setVisible(false);
  useImperativeHandle(ref, () => ({
    showModal(newOptions) {
      setPhoneOptions(newOptions);
      setVisible(true);
    },
    closeModal,
  }));
  const title = t('alertZel:phoneSelectionTitle');
  return (
    <Dialog visible={visible} label={title} openDuration={100} backdrop={COLORS.blackO6}>
      <View style={styles.card}>
        <TextDefault semiBold role="heading" style={styles.title}>
          {title}
        </TextDefault>
        {phoneOptions.map(({ label, iconProp, action }) => (
          <Touchable key={label} onPress={action} style={styles.row}>
            <View style={styles.badge}>
              <VectorIcon
                iconType={iconProp.iconType}
                name={iconProp.iconName}
                size={iconProp.iconSize ?? Metrics.icons.tiny}
                color={iconProp.iconColor ?? COLORS.white}
              />
            </View>
            <TextDefault forceRTL={false} style={styles.number}>
              {label}
            </TextDefault>
          </Touchable>
        ))}
        <CornerCrossButton ariaLabel={t('spoken:close')} onPress={closeModal} />
      </View>
    </Dialog>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  card: {
    minWidth: '75%',
    maxWidth: '92%',
    borderRadius: 15,
    backgroundColor: colors.cardContainer,
    ...Alignment.PVmedium,
  },
  title: { ...Alignment.PHlarge, ...Alignment.PBxSmall },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 12, ...Alignment.PHlarge, ...Alignment.PVsmall },
  number: { flexShrink: 1 },
  badge: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.headerBackground,
  },
}));
