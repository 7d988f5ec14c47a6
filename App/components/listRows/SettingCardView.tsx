import { useTheme } from '@react-navigation/native';
import { memo } from 'react';
import { Pressable, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { SwitchControl } from '@/components/choice/SwitchControl';
import { mirrored } from '@/components/icons/mirrored';
import { type IconProps, VectorIcon } from '@/components/icons/VectorIcon';
import { Touch } from '@/components/Touch';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';

type End = {
  toggle?: { check: boolean; onChange?: (check: boolean) => void };
  rightText?: string;
  /** Drawn once it has an `iconType`; an arrow unless it names another glyph. */
  rightIcon?: IconProps;
  /** Stands before the right icon. */
  badgeCount?: string;
};

type Props = End & {
  title?: string;
  leftIcon?: IconProps;
  action?: () => void;
  rowStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  titleViewStyle?: StyleProp<ViewStyle>;
};

/** A row of the settings. At its end stands a switch, or a text, or an arrow. */
export const SettingCardView = memo(function SettingCardView(props: Props) {
  const { title = '', leftIcon, action, rowStyle, textStyle, titleViewStyle, ...end } = props;
  const { colors } = useTheme();
  const styles = useStyle();
  const iconSize = leftIcon?.iconSize ?? Metrics.icons.tabIcon;
  // Where a switch is the control, screen readers and keyboards must find the switch and not the row around it.
  const row = end.toggle ? { accessible: false, role: undefined, tabIndex: -1 as const } : {};
  return (
    <Touch {...row} dimmed={0.5} onPress={() => action?.()} style={[styles.row, rowStyle]}>
      {leftIcon?.iconType && (
        <VectorIcon
          iconType={leftIcon.iconType}
          name={leftIcon.iconName}
          color={leftIcon.iconColor ?? colors.iconColorPng}
          size={iconSize}
          // Glyphs of some sets are narrower than they are high.
          style={{ width: iconSize, textAlign: 'center' }}
        />
      )}
      <View style={[styles.content, !!end.rightText && styles.wraps]}>
        <View style={[styles.titleBox, titleViewStyle]}>
          <TextDefault style={[styles.title, textStyle]}>{title}</TextDefault>
        </View>
        <RowEnd {...end} label={title} />
      </View>
    </Touch>
  );
});

function RowEnd({ toggle, rightText, rightIcon, badgeCount, label }: End & { label: string }) {
  const { colors } = useTheme();
  const styles = useStyle();
  if (toggle) {
    return (
      // A browser hands a click on the switch on to the row, which would turn it back.
      <Pressable accessible={false} tabIndex={-1} onPress={() => undefined}>
        <SwitchControl label={label} value={toggle.check} onValueChange={toggle.onChange} />
      </Pressable>
    );
  }
  if (rightText) {
    return (
      <View style={styles.atEnd}>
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
        style={mirrored}
      />
    </View>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', ...Alignment.PVxMedium, ...Alignment.PHlarge },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  titleBox: { flexShrink: 1, ...Alignment.MRxSmall },
  title: Alignment.PHmedium,
  // A long text takes a line of its own, and leaves the title whole.
  wraps: { flexWrap: 'wrap' },
  atEnd: { flexShrink: 1, marginStart: 'auto' },
  text: { color: colors.placeholderFontColor, ...Alignment.PLmedium },
  arrow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  badge: { color: colors.primary },
}));
