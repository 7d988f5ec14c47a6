import { useEffect } from 'react';
import { Animated, View } from 'react-native';
import { nativeDriverConfig, useAnimatedValue } from '@/components/hooks/useAnimatedValue';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Pressable } from '@/components/Pressable';
import { Announcement } from '@/components/typography/Announcement';
import { TextDefault } from '@/components/typography/TextDefault';
import { CUSTOM_FLASH } from '@/config/ScreenConstants';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import type { FlashMessage } from '@/utils/flash';
import { lookUpByKey } from '@/utils/ValueHelpers';
import { useSafeAreaTop } from '../hooks/useSafeAreaTop';

export function FlashMessageBar(props: FlashMessage & { onPress: () => void }) {
  const { message, description, alertType, onPress } = props;
  const top = useSafeAreaTop();
  const styles = useStyle();
  const progress = useAnimatedValue(0);
  useEffect(() => {
    Animated.timing(progress, { toValue: 1, duration: 200, ...nativeDriverConfig }).start();
  }, [progress]);

  const typeStyle = lookUpByKey(CUSTOM_FLASH, alertType);
  const slide = { translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [-60, 0] }) };
  return (
    <Animated.View style={[styles.container, { top, opacity: progress, transform: [slide] }]}>
      <Pressable
        role="alert"
        onPress={onPress}
        style={[styles.bar, typeStyle && { backgroundColor: typeStyle.flashColor }]}
      >
        <Announcement urgent text={[message, description].filter(Boolean).join(', ')} />
        {typeStyle && <VectorIcon {...typeStyle.iconProps} />}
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

const useStyle = createStyleHook(({ colors }) => ({
  container: { position: 'absolute', left: 0, right: 0, ...Alignment.Msmall },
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
