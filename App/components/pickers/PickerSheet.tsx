import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Dialog } from '@/components/overlay/Dialog';
import { Pressable } from '@/components/Pressable';
import { TextDefault } from '@/components/typography/TextDefault';
import { useTranslation } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

type Props = {
  visible: boolean;
  onCancel: () => void;
  onDone: () => void;
  label?: string;
  children: ReactNode;
};

export function PickerSheet({ visible, onCancel, onDone, label, children }: Props) {
  const { t } = useTranslation('registration');
  const { bottom } = useSafeAreaInsets();
  const styles = useStyle();
  const renderButton = (text: string, onPress: () => void) => (
    <Pressable role="button" onPress={onPress} style={styles.button}>
      <TextDefault medium link style={styles.text}>
        {text}
      </TextDefault>
    </Pressable>
  );
  return (
    <Dialog
      visible={visible}
      slidesFrom="bottom"
      label={label}
      onPressOutside={onCancel}
      onBack={onCancel}
      style={styles.atBottom}
    >
      <View style={[styles.sheet, { paddingBottom: bottom }]}>
        <View style={styles.bar}>
          {renderButton(t('cancel'), onCancel)}
          {renderButton(t('done'), onDone)}
        </View>
        {children}
      </View>
    </Dialog>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  atBottom: { justifyContent: 'flex-end', alignItems: 'stretch' },
  sheet: { backgroundColor: colors.pickerBackground },
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderTopWidth: Metrics.thinHorizontalLineHeight,
    borderBottomWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.horizontalLineLight,
    backgroundColor: colors.cardContainer,
  },
  button: { ...Alignment.PVsmall, ...Alignment.PHlarge },
  text: { color: colors.primary },
}));
