import { ThemeProvider } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { ZelTheme } from '@/theme/ZelTheme';

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
};

export const withAppProviders = (ui: ReactElement, theme = ZelTheme.Light) => (
  <SafeAreaProvider initialMetrics={initialMetrics}>
    <ThemeProvider value={theme}>
      <OverlayHost>{ui}</OverlayHost>
    </ThemeProvider>
  </SafeAreaProvider>
);
