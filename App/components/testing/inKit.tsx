import { ThemeProvider } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { ZelTheme } from '@/theme/ZelTheme';

const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
};

/** What every component of the kit finds around it in the app: a theme, a screen, room for menus. */
export const inKit = (ui: ReactElement, theme = ZelTheme.Light) => (
  <SafeAreaProvider initialMetrics={phone}>
    <ThemeProvider value={theme}>
      <OverlayHost>{ui}</OverlayHost>
    </ThemeProvider>
  </SafeAreaProvider>
);
