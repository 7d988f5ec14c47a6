import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { LightButton } from '@/components/buttons/LightButton';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { onReconnect } from '@/utils/connection';

type Props = {
  /** Says that there is nothing, in the list's own words. */
  text?: string;
  /** A glyph of the app's own font that stands for what the list holds. */
  icon?: string;
  /** Why nothing could be loaded; it takes the place of the text. */
  error?: string;
  /** Loads again: at a tap, and by itself as soon as the network is back. */
  onRetry?: () => void;
  /** A way on: a button, as a rule. */
  children?: ReactNode;
};

/**
 * What a page or list says in its middle while it has nothing to show, because there is nothing or because it could not
 * be loaded. As the `ListEmptyComponent` of a list it needs a `contentContainerStyle` with `flexGrow: 1`.
 */
export function EmptyView({ text = t('common:noData'), icon, error, onRetry, children }: Props) {
  const styles = useStyle();
  const retry = useEffectEvent(() => onRetry?.());
  useEffect(() => {
    if (error) return onReconnect(retry);
  }, [error]);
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

const useStyle = themedStyles(({ colors }) => ({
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
