import { useTheme } from '@react-navigation/native';
import { RefreshControl, type RefreshControlProps } from 'react-native';

export type PullToRefreshProps = RefreshControlProps;

export function PullToRefresh(props: PullToRefreshProps) {
  const { colors } = useTheme();
  return <RefreshControl colors={[colors.spinnerColor]} tintColor={colors.spinnerColor} {...props} />;
}
