import { useTheme } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { LogoColored } from '@/components/icons/LogoColored';
import { Spinner } from '@/components/loaders/Spinner';
import { __ANDROID__ } from '@/platform/flags';
import { afterInteractions } from '@/platform/interactions';
import { splash } from '@/platform/splash';
import { systemBars } from '@/platform/systemBars';
import { leaveSplash } from '@/services/navigation';
import { SharedApi } from '@/services/SharedApi';
import { TokenHasRunOut } from '@/store/auth/selectors';
import type { RootState } from '@/store/RootReducers';

const LOGO = __ANDROID__ ? 192 : 288;
/** The launch picture of the phone stays until the same picture is drawn here. */
const DRAWN_AFTER = 300;
/** After that the home shows that it is still loading. */
const LONGEST = 3000;

const featuredAds = SharedApi.endpoints.getHomeFeaturedAds.select({});

/** The home has something to show, or will have nothing more in this start; and it asks with a token that counts. */
function canShowHome(state: RootState) {
  if (TokenHasRunOut(state)) return false;
  const { isSuccess, isError } = featuredAds(state);
  return state.homeSectionItems.homeSectionItems.length > 0 || isSuccess || isError;
}

/** The first screen of every run; it gives way to the home once. */
export function SplashScreen() {
  const { colors, dark } = useTheme();
  const ready = useAppSelector(canShowHome);

  useEffect(() => {
    // Also when the splash screen has closed already: the launch picture would cover every other screen.
    setTimeout(splash.hide, DRAWN_AFTER);
    const limit = setTimeout(leaveSplash, LONGEST);
    return () => clearTimeout(limit);
  }, []);
  // While the first ads are on their way there is time to load what moves the home's header.
  useEffect(() => afterInteractions(ready ? leaveSplash : () => void import('@/platform/motion')), [ready]);
  useEffect(() => systemBars.draw(dark ? 'light' : 'dark'), [dark]);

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
