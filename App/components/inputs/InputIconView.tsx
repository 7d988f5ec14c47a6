import { useTheme } from '@react-navigation/native';
import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { mirroredInRTL } from '@/components/icons/mirroredInRTL';
import { type IconProps, VectorIcon } from '@/components/icons/VectorIcon';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { InputAffix } from './InputAffix';

type Props = { iconProps: IconProps; selectedText?: string; iconContainerProps?: StyleProp<ViewStyle> };

export const InputIconView = memo(function InputIconView({ iconProps, selectedText, iconContainerProps }: Props) {
  const { colors } = useTheme();
  const styles = useStyle();
  return (
    <>
      <View style={[styles.icon, iconContainerProps]}>
        <VectorIcon
          iconType={iconProps.iconType}
          name={iconProps.iconName}
          size={iconProps.iconSize ?? Metrics.icons.small}
          color={iconProps.iconColor ?? colors.lightFontColor}
          style={mirroredInRTL}
        />
      </View>
      {!!selectedText && (
        <View style={[styles.icon, iconContainerProps, styles.wide]}>
          <InputAffix>{selectedText}</InputAffix>
        </View>
      )}
    </>
  );
});

const useStyle = createStyleHook(() => ({
  icon: { width: 30, alignItems: 'center', justifyContent: 'center' },
  wide: { width: 'auto' },
}));
