import { useTheme } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';
import { Spinner } from '@/components/loaders/Spinner';
import { Pressable } from '@/components/Pressable';
import { platformNeedsPressedStyle } from '@/components/pressFeedback';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { scaleByFontScale } from '@/theme/scaleByFontScale';
import { type ButtonProps, buttonStyles as frameStyles } from './ButtonFrame';
import { CornerCrossButton } from './CornerCrossButton';

type Props = ButtonProps & { disabledView?: boolean; showCross?: boolean; crossAction?: () => void };

export const LightButton = memo(function LightButton(props: Props) {
  const { title, onPress, viewProps, btnStyle, textProps, spinner = false } = props;
  const { disabledView = false, showCross = false, crossAction } = props;
  const { colors } = useTheme();
  const styles = useStyle();
  return (
    <View style={[styles.frame, disabledView && styles.disabledFrame, viewProps]}>
      <Pressable
        role="button"
        aria-label={title}
        aria-busy={spinner}
        disabled={spinner || disabledView}
        onPress={onPress}
        android_ripple={{ color: colors.rippleColor, borderless: true }}
        style={({ pressed }) => [frameStyles.fill, pressed && platformNeedsPressedStyle && styles.pressed, btnStyle]}
      >
        {spinner ? (
          <Spinner animating spinnerColor={colors.lightButtonText} style={frameStyles.spinner} />
        ) : (
          <TextDefault link center style={[styles.title, disabledView && styles.disabledTitle, textProps]}>
            {title}
          </TextDefault>
        )}
      </Pressable>
      {showCross && !spinner && <CornerCrossButton label={title} onPress={crossAction} />}
    </View>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  frame: {
    height: scaleByFontScale(45),
    maxWidth: '100%',
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.lightButtonBackground,
  },
  disabledFrame: { backgroundColor: colors.lightBackgroundColor },
  pressed: { opacity: 0.5 },
  title: { color: colors.lightButtonText, ...Alignment.PHmedium },
  disabledTitle: { color: colors.placeholderFontColor },
}));
