import { useTheme } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { LogoColored } from '@/components/icons/LogoColored';
import { Spinner } from '@/components/loaders/Spinner';
import { __ANDROID__ } from '@/platform/flags';
import { runAfterInteractions } from '@/platform/interactions';
import { splash } from '@/platform/splash';
import { systemBars } from '@/platform/systemBars';
import { leaveSplash } from '@/services/navigation';
import { SharedApi } from '@/services/SharedApi';
import { isTokenExpired } from '@/store/auth/selectors';
import type { RootState } from '@/store/RootReducers';

const LOGO_SIZE = __ANDROID__ ? 192 : 288;
/** Delay before the native splash screen is hidden. By then, this screen has been rendered and looks the same. */
const NATIVE_SPLASH_MS = 300;
/** After this time, the home screen opens even if it is still loading. */
const MAX_SPLASH_MS = 3000;

const featuredAdsSelector = SharedApi.endpoints.getHomeFeaturedAds.select({});

/** The home screen needs a valid access token, and either stored sections or the result of the first request. */
function canShowHome(state: RootState) {
  if (isTokenExpired(state)) return false;
  const { isSuccess, isError } = featuredAdsSelector(state);
  return state.homeSectionItems.homeSectionItems.length > 0 || isSuccess || isError;
}

export function SplashScreen() {
  const { colors, dark } = useTheme();
  const ready = useAppSelector(canShowHome);

  useEffect(() => {
    // Not cleared on unmount: the native splash screen must be hidden even if this screen has closed earlier.
    setTimeout(splash.hide, NATIVE_SPLASH_MS);
    const timeout = setTimeout(leaveSplash, MAX_SPLASH_MS);
    return () => clearTimeout(timeout);
  }, []);
  useEffect(() => {
    if (ready) return runAfterInteractions(leaveSplash);
    // While the first ads are loading, preload the animation library that the home screen's header needs.
    return runAfterInteractions(() => void import('@/platform/motion'));
  }, [ready]);
  useEffect(() => systemBars.setStyle(dark ? 'light' : 'dark'), [dark]);

  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      <LogoColored width={LOGO_SIZE} height={LOGO_SIZE} />
      <Spinner animating spinnerColor={colors.splashSpinnerColor} style={styles.spinner} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  spinner: { position: 'absolute', bottom: 50, zIndex: 10 },
});
