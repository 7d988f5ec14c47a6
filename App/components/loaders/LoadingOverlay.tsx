import { type ComponentRef, type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import { useOverlayFocus } from '@/components/overlay/useOverlayFocus';
import { t } from '@/i18n/translate';
import { createStyleHook } from '@/theme/createStyleHook';

/** Covers its parent to block touches, and shows a loading animation (`children`) on a card in the middle. */
export function LoadingOverlay({ backDropColor, children }: { backDropColor?: string; children: ReactNode }) {
  const styles = useStyle();
  const cover = useRef<ComponentRef<typeof View>>(null);
  // Otherwise, users of Android's screen reader could press the covered button again.
  useOverlayFocus(cover);
  return (
    <View
      ref={cover}
      accessible
      role="progressbar"
      aria-busy
      aria-label={t('spoken:loading')}
      style={[styles.cover, backDropColor ? { backgroundColor: backDropColor } : undefined]}
    >
      <View style={styles.card}>{children}</View>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  cover: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.spinnerBackground,
  },
  card: {
    minWidth: 130,
    minHeight: 130,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.cardContainer,
  },
}));
