import { useTheme } from '@react-navigation/native';
import { ScrollView, type StyleProp, type TextStyle, View } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Pressable } from '@/components/Pressable';
import { platformNeedsPressedStyle } from '@/components/pressFeedback';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { AlertTitle } from './AlertTitle';
import type { AlertHandle, AlertOptions } from './ZelAlert';

const WIDTH = Metrics.screenWidth * 0.75;
const INSET = 20;
const CROSS_HIT_SLOP = { right: 15, bottom: 15, left: 15 };

type Props = {
  alert: AlertOptions;
  onRightButton: () => void;
  onLeftButton: () => void;
  onClose: () => void;
  showAlert: AlertHandle['showAlert'];
  rightTextStyle?: StyleProp<TextStyle>;
  leftTextStyle?: StyleProp<TextStyle>;
};

export function AlertContent({
  alert,
  onRightButton,
  onLeftButton,
  onClose,
  showAlert,
  rightTextStyle,
  leftTextStyle,
}: Props) {
  const { title, description, customComponent, cancelBtn, rightBtnText, swapColors, showCross } = alert;
  const { colors } = useTheme();
  const styles = useStyle();
  // A custom component without an `action` has its own buttons.
  const hasButtons = (!customComponent || alert.action) && (cancelBtn || rightBtnText);
  const isRightHighlighted = swapColors || !cancelBtn;
  return (
    <View style={styles.card}>
      {showCross && (
        <Pressable
          role="button"
          aria-label={t('spoken:close')}
          hitSlop={CROSS_HIT_SLOP}
          onPress={onClose}
          android_ripple={{ color: colors.rippleColor, radius: 15 }}
          style={({ pressed }) => [
            styles.closeButton,
            pressed && platformNeedsPressedStyle && styles.closeButtonPressed,
          ]}
        >
          <VectorIcon name="close" size={15} color={colors.mainFontColor} />
        </Pressable>
      )}
      <ScrollView bounces={false} style={styles.scroll} contentContainerStyle={styles.content}>
        {!!title && <AlertTitle title={title} width={WIDTH - 2 * INSET} showAlert={showAlert} />}
        {!!description && (
          <TextDefault terms center forceRTL={false} style={Alignment.MTxSmall}>
            {description}
          </TextDefault>
        )}
        {customComponent}
      </ScrollView>
      {hasButtons && (
        <View style={styles.buttons}>
          {!!cancelBtn && (
            <Pressable
              role="button"
              onPress={onLeftButton}
              style={[styles.button, !!rightBtnText && styles.withDivider]}
            >
              <TextDefault
                link
                semiBold
                center
                style={[isRightHighlighted ? styles.mutedText : styles.primaryText, leftTextStyle]}
              >
                {cancelBtn}
              </TextDefault>
            </Pressable>
          )}
          {!!rightBtnText && (
            <Pressable role="button" onPress={onRightButton} style={styles.button}>
              <TextDefault
                link
                semiBold
                center
                style={[isRightHighlighted ? styles.primaryText : styles.mutedText, rightTextStyle]}
              >
                {rightBtnText}
              </TextDefault>
            </Pressable>
          )}
        </View>
      )}
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  card: { width: WIDTH, maxHeight: '85%', borderRadius: 15, backgroundColor: colors.cardContainer },
  closeButton: {
    position: 'absolute',
    top: 5,
    right: 5,
    zIndex: 1,
    minWidth: 25,
    minHeight: 25,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  closeButtonPressed: { borderRadius: 20, backgroundColor: colors.rippleColor },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { paddingHorizontal: INSET, ...Alignment.PVlarge },
  buttons: {
    flexDirection: 'row',
    borderTopWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.horizontalLineLight,
  },
  button: { flex: 1, ...Alignment.PVmedium },
  withDivider: { borderRightWidth: Metrics.thinHorizontalLineHeight, borderColor: colors.horizontalLineLight },
  primaryText: { color: colors.primary },
  mutedText: { color: colors.lightFontColor },
}));
