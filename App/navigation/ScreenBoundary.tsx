import { Component, type ReactNode } from 'react';
import { View } from 'react-native';
import { LightButton } from '@/components/buttons/LightButton';
import { TextDefault } from '@/components/typography/TextDefault';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { crashReports } from '@/platform/crashReports';
import { RootNavigation } from '@/services/navigation';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';

/** A screen that cannot be drawn ends alone: the app lives on, and the home is one tap away. */
export class ScreenBoundary extends Component<{ children: ReactNode }, { failed: boolean }> {
  static getDerivedStateFromError = () => ({ failed: true });
  state = { failed: false };

  componentDidCatch(error: unknown) {
    crashReports.record(error);
  }

  render() {
    return this.state.failed ? <Failed /> : this.props.children;
  }
}

/** `screenLayout` of the navigators. */
export const bounded = ({ children }: { children: ReactNode }) => <ScreenBoundary>{children}</ScreenBoundary>;

const goHome = () => RootNavigation.resetRoot({ routes: [{ name: NAVIGATION_SCREENS.home }] });

function Failed() {
  const styles = useStyle();
  return (
    <View style={styles.screen}>
      <TextDefault center>{t('common:somethingWentWrong')}</TextDefault>
      <LightButton title={t('bottomTabs:home')} onPress={goHome} viewProps={styles.button} />
    </View>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  screen: { flex: 1, justifyContent: 'center', ...Alignment.PHlarge, backgroundColor: colors.background },
  button: Alignment.MTlarge,
}));
