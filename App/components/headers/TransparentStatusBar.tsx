import { useIsFocused } from '@react-navigation/native';
import { memo } from 'react';
import { type ColorValue, StatusBar, type StatusBarProps, View } from 'react-native';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import { COLORS } from '@/theme/colors';

type Props = StatusBarProps & { backgroundColor?: ColorValue };

/**
 * Lets a picture extend behind the status bar, with a dark overlay that keeps the status bar readable. Renders nothing
 * while its screen isn't focused.
 */
export const TransparentStatusBar = memo(function TransparentStatusBar(props: Props) {
  const { backgroundColor = COLORS.black02, ...bar } = props;
  const height = useSafeAreaTop();
  if (!useIsFocused()) return null;
  return (
    <>
      <StatusBar {...bar} />
      {/* Current Android versions ignore the `backgroundColor` of a status bar, so this view draws it. */}
      <View
        style={{
          position: 'absolute',
          top: 0,
          start: 0,
          end: 0,
          zIndex: 1,
          height,
          backgroundColor,
          pointerEvents: 'none',
        }}
      />
    </>
  );
});
