import { useEffect } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { offThread, useAnimatedValue } from '@/components/hooks/useAnimatedValue';
import { VectorIconFnc } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { CUSTOM_FLASH } from '@/config/ScreenConstants';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';
import type { FlashMessage } from '@/utils/flash';
import { useSafeAreaTop } from '../hooks/useSafeAreaTop';

/** One floating message; a tap sends it away. */
export function FlashBar(props: FlashMessage & { onPress: () => void }) {
  const { message, description, alertType, onPress } = props;
  const top = useSafeAreaTop();
  const styles = useStyle();
  const shown = useAnimatedValue(0);
  useEffect(() => {
    Animated.timing(shown, { toValue: 1, duration: 200, ...offThread }).start();
  }, [shown]);

  const look = alertType in CUSTOM_FLASH ? CUSTOM_FLASH[alertType as keyof typeof CUSTOM_FLASH] : undefined;
  const slide = { translateY: shown.interpolate({ inputRange: [0, 1], outputRange: [-60, 0] }) };
  return (
    <Animated.View style={[styles.place, { top, opacity: shown, transform: [slide] }]}>
      <Pressable
        role="alert"
        aria-live="assertive"
        onPress={onPress}
        style={[styles.bar, look && { backgroundColor: look.flashColor }]}
      >
        {look && VectorIconFnc({ ...look.iconProps })}
        <View style={styles.texts}>
          <TextDefault link semiBold forceRTL={false} style={styles.title}>
            {message}
          </TextDefault>
          {!!description && (
            <TextDefault description forceRTL={false} style={styles.title}>
              {description}
            </TextDefault>
          )}
        </View>
      </Pressable>
    </Animated.View>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  place: { position: 'absolute', left: 0, right: 0, ...Alignment.Msmall },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    paddingVertical: 12,
    ...Alignment.PHsmall,
    backgroundColor: colors.headerBackground,
  },
  texts: { flexShrink: 1, ...Alignment.PHsmall },
  title: { color: colors.whiteFontColor },
}));
