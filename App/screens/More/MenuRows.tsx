import { useTheme } from '@react-navigation/native';
import { Fragment, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import type { SimpleHeaderProps } from '@/components/headers/SimpleHeader';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { SettingCardView } from '@/components/listRows/SettingCardView';
import { ScreenLayout } from '@/components/ScreenLayout';
import { ICON_TYPES, type IconFont } from '@/config/CommonEnums';
import type { TextKey } from '@/i18n/texts';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

export interface MenuRow {
  text: TextKey;
  icon: string;
  /** The icon font that contains `icon`, by default the app's own. */
  iconType?: IconFont;
  color?: string;
  action: () => void;
  /** State of the row's switch. Undefined for rows without a switch. */
  checked?: boolean;
  hasArrow?: boolean;
  badge?: number;
}

const arrowIcon = { iconType: ICON_TYPES.Custom, iconName: 'arrow_right' };

export function MenuRows({ rows }: { rows: readonly MenuRow[] }) {
  const { colors } = useTheme();
  const styles = useStyle();
  // Ignores a second tap within half a second. Not used for switches, because the user may want to switch back quickly.
  const runThrottled = useThrottledCallback((action: () => void) => action(), 500);
  return rows.map(({ text, icon, iconType = ICON_TYPES.Custom, color, action, checked, hasArrow, badge }) => {
    const hasSwitch = checked !== undefined;
    return (
      <Fragment key={text}>
        <SettingCardView
          title={t(text)}
          leftIcon={{ iconType, iconName: icon, iconColor: color ?? colors.lightFontColor }}
          rightIcon={hasArrow ? arrowIcon : undefined}
          badgeCount={badge ? String(badge) : ''}
          toggle={hasSwitch ? { check: checked, onChange: action } : undefined}
          // A tap next to the switch also toggles it.
          action={hasSwitch ? action : () => runThrottled(action)}
        />
        <View style={styles.line} />
      </Fragment>
    );
  });
}

export const MenuScreen = ({ header, children }: { header: SimpleHeaderProps; children: ReactNode }) => (
  <ScreenLayout header={header}>
    <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={contentStyle}>
      {children}
    </ScrollView>
  </ScreenLayout>
);

// Space for the middle button of the tab bar, which overlaps the content.
const contentStyle = { flexGrow: 1, ...Alignment.PTsmall, ...Alignment.PBxLarge };

export const MENU_TITLE_INDENT = 58;

const useStyle = createStyleHook(({ colors }) => ({
  line: {
    height: Metrics.thinHorizontalLineHeight,
    marginStart: MENU_TITLE_INDENT,
    backgroundColor: colors.horizontalLineLight,
  },
}));
