import * as SplashScreen from 'expo-splash-screen';

/** The native splash screen. After `keep`, it stays visible until `hide`. */
export type Splash = { keep(): void; hide(): void };

export const splash: Splash = {
  keep: () => void SplashScreen.preventAutoHideAsync().catch(() => undefined),
  hide: () => SplashScreen.hide(),
};
