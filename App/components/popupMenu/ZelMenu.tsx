import { useTheme } from '@react-navigation/native';
import { type ComponentRef, memo, useCallback, useRef, useState } from 'react';
import type { StyleProp, View, ViewStyle } from 'react-native';
import { type IconProps, VectorIcon } from '@/components/icons/VectorIcon';
import { Popover } from '@/components/overlay/Popover';
import { Pressable } from '@/components/Pressable';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

export type MenuOption = { title: string; action?: () => void };

type Props = {
  options: readonly MenuOption[];
  iconProp?: IconProps;
  shadow?: boolean;
  btnStyle?: StyleProp<ViewStyle>;
  optionStyle?: StyleProp<ViewStyle>;
  dropdownStyle?: StyleProp<ViewStyle>;
  rippleColor?: string;
};

/** Button with three dots that opens a menu of actions. */
export const ZelMenu = memo(function ZelMenu(props: Props) {
  const { options, iconProp = {}, shadow = false, btnStyle, optionStyle, dropdownStyle, rippleColor } = props;
  const { iconType, iconName = 'menu-dots', iconSize = Metrics.icons.tabIcon, iconColor } = iconProp;
  const { colors } = useTheme();
  const styles = useStyle();
  const anchor = useRef<ComponentRef<typeof View>>(null);
  const [visible, setVisible] = useState(false);
  const close = useCallback(() => setVisible(false), []);
  const label = t('spoken:moreOptions');
  return (
    <>
      <Pressable
        ref={anchor}
        role="button"
        aria-label={label}
        aria-expanded={visible}
        hitSlop={10}
        onPress={() => setVisible(!visible)}
        android_ripple={rippleColor ? { color: rippleColor, radius: 15 } : undefined}
        style={[styles.anchor, btnStyle]}
      >
        <VectorIcon
          iconType={iconType}
          name={iconName}
          size={iconSize}
          color={iconColor ?? colors.lightFontColor}
          style={shadow && styles.shadow}
        />
      </Pressable>
      {visible && (
        <Popover anchor={anchor} onClose={close} label={label} style={[styles.menu, dropdownStyle]}>
          {options.map(({ title, action }) => (
            <Pressable
              key={title}
              role="menuitem"
              onPress={() => {
                close();
                action?.();
              }}
              style={[styles.option, optionStyle]}
            >
              {({ pressed }) => (
                <TextDefault link style={pressed && styles.pressed}>
                  {title}
                </TextDefault>
              )}
            </Pressable>
          ))}
        </Popover>
      )}
    </>
  );
});

const useStyle = createStyleHook(({ colors, dark }) => ({
  anchor: { ...Alignment.PHxSmall },
  shadow: { textShadowColor: 'black', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 2 },
  menu: {
    minWidth: 160,
    borderRadius: 13,
    borderWidth: 0.5,
    borderColor: colors.white,
    backgroundColor: colors.cardContainer,
    ...Alignment.PVxSmall,
    boxShadow: `0px 1px 3px ${dark ? COLORS.whiteO3 : COLORS.blackO3}`,
  },
  option: { minHeight: 30, justifyContent: 'center', ...Alignment.PHmedium, ...Alignment.PVxSmall },
  pressed: { color: colors.primary },
}));
