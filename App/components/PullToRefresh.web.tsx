import { useTheme } from '@react-navigation/native';
import { View } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Spinner } from '@/components/loaders/Spinner';
import { Touchable } from '@/components/Touchable';
import { t } from '@/i18n/translate';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import type { PullToRefreshProps } from './PullToRefresh';

/** Browsers have no pull-to-refresh, so this adds a refresh button on top of the scroll view (`children`). */
export function PullToRefresh({ refreshing, onRefresh, style, children }: PullToRefreshProps) {
  const { colors } = useTheme();
  const styles = useStyle();
  return (
    <View style={style}>
      {children}
      <Touchable
        aria-label={t('alertZel:refresh')}
        aria-busy={refreshing}
        disabled={refreshing}
        onPress={onRefresh}
        style={styles.button}
      >
        {refreshing ? (
          <Spinner animating />
        ) : (
          <VectorIcon name="refresh" size={Metrics.icons.tiny} color={colors.lightFontColor} />
        )}
      </Touchable>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  button: {
    position: 'absolute',
    right: 10,
    bottom: 10,
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.cardBackground,
    boxShadow: `0px 1px 4px ${COLORS.blackO3}`,
  },
}));
