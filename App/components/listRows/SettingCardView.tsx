import { useTheme } from '@react-navigation/native';
import { memo } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { SwitchControl } from '@/components/choice/SwitchControl';
import { mirroredInRTL } from '@/components/icons/mirroredInRTL';
import { type IconProps, VectorIcon } from '@/components/icons/VectorIcon';
import { Pressable } from '@/components/Pressable';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { hideFromScreenReader } from '@/platform/screenReader';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

type RowEndProps = {
  toggle?: { check: boolean; onChange?: (check: boolean) => void };
  rightText?: string;
  /** Only shown if it has an `iconType`. Without an `iconName`, it is an arrow. */
  rightIcon?: IconProps;
  badgeCount?: string;
};

type Props = RowEndProps & {
  title?: string;
  leftIcon?: IconProps;
  action?: () => void;
  rowStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  titleViewStyle?: StyleProp<ViewStyle>;
};

/** Settings row that ends with a switch, a text or an icon. */
export const SettingCardView = memo(function SettingCardView(props: Props) {
  const { title = '', leftIcon, action, rowStyle, textStyle, titleViewStyle, ...rowEndProps } = props;
  const { colors } = useTheme();
  const styles = useStyle();
  const iconSize = leftIcon?.iconSize ?? Metrics.icons.tabIcon;
  // Hides a row with a switch from screen readers and the Tab key, so that they reach the switch instead.
  const accessibilityProps = rowEndProps.toggle ? { accessible: false, role: undefined, tabIndex: -1 as const } : {};
  return (
    <Touchable {...accessibilityProps} pressedOpacity={0.5} onPress={() => action?.()} style={[styles.row, rowStyle]}>
      {leftIcon?.iconType && (
        <VectorIcon
          iconType={leftIcon.iconType}
          name={leftIcon.iconName}
          color={leftIcon.iconColor ?? colors.iconColorPng}
          size={iconSize}
          // Icons differ in width: a fixed width aligns the titles of the rows.
          style={{ width: iconSize, textAlign: 'center' }}
        />
      )}
      <View style={[styles.content, !!rowEndProps.rightText && styles.wrapping]}>
        <View style={[styles.titleBox, titleViewStyle]}>
          {/* The switch has the same name. */}
          <TextDefault {...hideFromScreenReader(!!rowEndProps.toggle)} style={[styles.title, textStyle]}>
            {title}
          </TextDefault>
        </View>
        <RowEnd {...rowEndProps} label={title} />
      </View>
    </Touchable>
  );
});

function RowEnd({ toggle, rightText, rightIcon, badgeCount, label }: RowEndProps & { label: string }) {
  const { colors } = useTheme();
  const styles = useStyle();
  if (toggle) {
    return (
      // In browsers, a click on the switch would also press the row, which would toggle the switch back. This
      // `Pressable` keeps the click from reaching the row.
      <Pressable accessible={false} tabIndex={-1} onPress={() => undefined}>
        <SwitchControl label={label} value={toggle.check} onValueChange={toggle.onChange} />
      </Pressable>
    );
  }
  if (rightText) {
    return (
      <View style={styles.alignedToEnd}>
        <TextDefault description numberOfLines={2} style={styles.text}>
          {rightText}
        </TextDefault>
      </View>
    );
  }
  if (!rightIcon?.iconType) return null;
  return (
    <View style={styles.arrow}>
      {!!badgeCount && (
        <TextDefault bold small numberOfLines={1} style={styles.badge}>
          {badgeCount}
        </TextDefault>
      )}
      <VectorIcon
        iconType={rightIcon.iconType}
        name={rightIcon.iconName ?? 'arrow_right'}
        color={rightIcon.iconColor ?? colors.iconColorPng}
        size={rightIcon.iconSize ?? Metrics.icons.small}
        style={mirroredInRTL}
      />
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', ...Alignment.PVxMedium, ...Alignment.PHlarge },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  titleBox: { flexShrink: 1, ...Alignment.MRxSmall },
  title: Alignment.PHmedium,
  // Moves a long text to a line of its own, so that the title isn't squeezed.
  wrapping: { flexWrap: 'wrap' },
  alignedToEnd: { flexShrink: 1, marginStart: 'auto' },
  text: { color: colors.placeholderFontColor, ...Alignment.PLmedium },
  arrow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  badge: { color: colors.primary },
}));
