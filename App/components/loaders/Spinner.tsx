import { useTheme } from '@react-navigation/native';
import { memo } from 'react';
import { ActivityIndicator, type ActivityIndicatorProps, StyleSheet } from 'react-native';
import { t } from '@/i18n/translate';

type SpinnerProps = Omit<ActivityIndicatorProps, 'color'> & { spinnerColor?: string };

export const Spinner = memo(function Spinner({ spinnerColor, size, style, ...rest }: SpinnerProps) {
  const { colors } = useTheme();
  return (
    <ActivityIndicator
      aria-label={t('spoken:loading')}
      aria-hidden={rest.animating === false}
      {...rest}
      size={size || 'small'}
      color={spinnerColor ?? colors.spinnerColor}
      style={style ?? styles.fill}
    />
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: 'transparent', alignItems: 'center', justifyContent: 'center' },
});
