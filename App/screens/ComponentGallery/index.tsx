import { ThemeProvider, useTheme } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AlertProvider } from '@/components/alert/AlertProvider';
import { LightButton } from '@/components/buttons/LightButton';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { layoutDirection } from '@/platform/layoutDirection';
import { restartApp } from '@/platform/restartApp';
import { ZelTheme } from '@/theme/ZelTheme';
import { GalleryRow, GallerySection } from './GallerySection';
import * as sections from './sections';

/** Shows all UI components on one screen, for development builds. */
export default function ComponentGallery() {
  const [dark, setDark] = useState(useTheme().dark);
  const theme = ZelTheme[dark ? 'Dark' : 'Light'];
  const { top, bottom } = useSafeAreaInsets();
  const switchDirection = () => {
    layoutDirection.force(!layoutDirection.isRTL);
    restartApp();
  };
  return (
    <ThemeProvider value={theme}>
      <OverlayHost>
        <AlertProvider>
          <ScrollView
            testID="gallery"
            keyboardShouldPersistTaps="handled"
            style={{ backgroundColor: theme.colors.background }}
            contentContainerStyle={{ paddingTop: top, paddingBottom: bottom }}
          >
            <GallerySection title="Gallery">
              <GalleryRow>
                <LightButton title={dark ? 'Light' : 'Dark'} onPress={() => setDark(!dark)} />
                <LightButton title={layoutDirection.isRTL ? 'English' : 'العربية'} onPress={switchDirection} />
              </GalleryRow>
            </GallerySection>
            {Object.entries(sections).map(([name, Section]) => (
              <Section key={name} />
            ))}
          </ScrollView>
        </AlertProvider>
      </OverlayHost>
    </ThemeProvider>
  );
}
