import { useTheme } from '@react-navigation/native';
import { Fragment, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import type { SimpleHeaderProps } from '@/components/headers/SimpleHeader';
import { useDebounce } from '@/components/hooks/useDebounce';
import { SettingCardView } from '@/components/listRows/SettingCardView';
import { Screen } from '@/components/Screen';
import { ICON_TYPES, type IconType } from '@/config/CommonEnums';
import type { TextKey } from '@/i18n/texts';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';

export interface MenuRow {
  text: TextKey;
  icon: string;
  /** One of the app's own glyphs, unless given. */
  iconType?: IconType;
  color?: string;
  action: () => void;
  /** Makes it a row with a switch. */
  checked?: boolean;
  /** Leads on to another screen. */
  arrow?: boolean;
  badge?: number;
}

/** The rows of More and the screens behind it, with a line under each. */
export function MenuRows({ rows }: { rows: readonly MenuRow[] }) {
  const { colors } = useTheme();
  const styles = useStyle();
  // Two quick taps on these rows open one of them; a switch may be turned back at once.
  const press = useDebounce((action: () => void) => action(), 500);
  return rows.map(({ text, icon, iconType = ICON_TYPES.Custom, color, action, checked, arrow, badge }) => (
    <Fragment key={text}>
      <SettingCardView
        title={t(text)}
        leftIcon={{ iconType, iconName: icon, iconColor: color ?? colors.lightFontColor }}
        toggle={checked === undefined ? undefined : { check: checked, onChange: action }}
        rightIcon={arrow ? { iconType: ICON_TYPES.Custom } : undefined}
        badgeCount={badge ? String(badge) : ''}
        action={checked === undefined ? () => press(action) : action}
      />
      <View style={styles.line} />
    </Fragment>
  ));
}

/** A page of such rows. */
export const MenuPage = ({ header, children }: { header: SimpleHeaderProps; children: ReactNode }) => (
  <Screen header={header}>
    <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={content}>
      {children}
    </ScrollView>
  </Screen>
);

// The tab bar's button stands out above it.
const content = { flexGrow: 1, ...Alignment.PTsmall, ...Alignment.PBxLarge };

/** Where the titles of the rows begin. */
export const INDENT = 58;

const useStyle = themedStyles(({ colors }) => ({
  line: { height: Metrics.thinHorizontalLineHeight, marginStart: INDENT, backgroundColor: colors.horizontalLineLight },
}));
