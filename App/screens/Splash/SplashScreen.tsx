import { useTheme } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { LogoColored } from '@/components/icons/LogoColored';
import { Spinner } from '@/components/loaders';
import { __ANDROID__ } from '@/platform/flags';
import { afterInteractions } from '@/platform/interactions';
import { splash } from '@/platform/splash';
import { leaveSplash } from '@/services/navigation';

const LOGO = __ANDROID__ ? 192 : 288;

export default function SplashScreen() {
  const { colors } = useTheme();
  useEffect(() => {
    const timer = setTimeout(splash.hide, 300);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => afterInteractions(leaveSplash), []);
  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      <LogoColored width={LOGO} height={LOGO} />
      <Spinner animating spinnerColor={colors.splashSpinnerColor} style={styles.spinner} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  spinner: { position: 'absolute', bottom: 50, zIndex: 10 },
});
