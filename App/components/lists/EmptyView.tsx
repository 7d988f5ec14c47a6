import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LightButton } from '@/components/buttons/LightButton';
import { useRetryOnReconnect } from '@/components/hooks/useRetryOnReconnect';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

type Props = {
  text?: string;
  /** Name of an icon in the app's icon font. */
  icon?: string;
  /** Error message, shown instead of `text`. */
  error?: string;
  /** Called when the user taps "Try again". If there is an `error`, it is also called when the network is back. */
  onRetry?: () => void;
  children?: ReactNode;
};

/**
 * Message in the middle of a page or list that is empty or failed to load. If it is the `ListEmptyComponent` of a list,
 * the list needs a `contentContainerStyle` with `flexGrow: 1`.
 */
export function EmptyView({ text = t('common:noData'), icon, error, onRetry, children }: Props) {
  const styles = useStyle();
  useRetryOnReconnect(Boolean(error), onRetry);
  return (
    <View style={styles.page}>
      {icon && (
        <View aria-hidden style={styles.disc}>
          <VectorIcon name={icon} size={Metrics.icons.medium} color={styles.text.color} />
        </View>
      )}
      <TextDefault link center forceRTL={!error} aria-live="polite" style={styles.text}>
        {error || text}
      </TextDefault>
      {!!error && onRetry && <LightButton title={t('common:tryAgain')} onPress={onRetry} />}
      {children}
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  page: { flexGrow: 1, minHeight: 200, alignItems: 'center', justifyContent: 'center', gap: 20, ...Alignment.PxLarge },
  disc: {
    width: 80,
    height: 80,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.lightBackgroundColor,
  },
  text: { maxWidth: 300, lineHeight: 22, color: colors.lightFontColor },
}));
