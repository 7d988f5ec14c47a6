import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LightButton } from '@/components/buttons/LightButton';
import { ErrorBoundary } from '@/components/ErrorBoundary';
import { EmptyView } from '@/components/lists/EmptyView';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { RootNavigation } from '@/services/navigation';
import { createStyleHook } from '@/theme/createStyleHook';

/** Catches the render errors of a screen. The rest of the app keeps working, and a button leads to the home screen. */
export function ScreenErrorBoundary({ children }: { children: ReactNode }) {
  return <ErrorBoundary fallback={<ErrorView />}>{children}</ErrorBoundary>;
}

/** `screenLayout` of all navigators. It gives each screen its own error boundary. */
export function errorBoundaryLayout({ children }: { children: ReactNode }) {
  return <ScreenErrorBoundary>{children}</ScreenErrorBoundary>;
}

const goHome = () => RootNavigation.resetRoot({ routes: [{ name: NAVIGATION_SCREENS.home }] });

function ErrorView() {
  const styles = useStyle();
  return (
    <View style={styles.screen}>
      <EmptyView text={t('common:somethingWentWrong')}>
        <LightButton title={t('bottomTabs:home')} onPress={goHome} />
      </EmptyView>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
}));
