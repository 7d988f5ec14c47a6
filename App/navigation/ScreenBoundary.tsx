import { Component, type ReactNode } from 'react';
import { View } from 'react-native';
import { LightButton } from '@/components/buttons/LightButton';
import { EmptyView } from '@/components/lists/EmptyView';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { crashReports } from '@/platform/crashReports';
import { RootNavigation } from '@/services/navigation';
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
      <EmptyView text={t('common:somethingWentWrong')}>
        <LightButton title={t('bottomTabs:home')} onPress={goHome} />
      </EmptyView>
    </View>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
}));
