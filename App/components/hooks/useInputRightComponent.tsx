import { useTheme } from '@react-navigation/native';
import { useCallback } from 'react';
import { type IconProps, VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { Metrics } from '@/theme/metrics';

type IconViewProps = { rightText?: string; rightIcon?: IconProps; isDisabled?: boolean };

/** Returns the component `IconView`, which draws the unit or the icon at the end of a text input. */
export function useInputRightComponent() {
  const { primary, lightFontColor } = useTheme().colors;
  // `useCallback` keeps it the same component on every render. Otherwise, React would unmount and mount it each time.
  const IconView = useCallback(
    ({ rightText, rightIcon, isDisabled = false }: IconViewProps) => {
      const color = isDisabled ? lightFontColor : primary;
      if (rightText) {
        return (
          <TextDefault description medium style={{ color }}>
            {rightText}
          </TextDefault>
        );
      }
      if (!rightIcon?.iconName) return undefined;
      return (
        <VectorIcon iconType={rightIcon.iconType} name={rightIcon.iconName} size={Metrics.icons.tiny} color={color} />
      );
    },
    [primary, lightFontColor],
  );
  return { IconView };
}
