import * as SplashScreen from 'expo-splash-screen';

/** The native splash screen. After `keepVisible`, it stays visible until `hide`. */
export type Splash = { keepVisible(): void; hide(): void };

export const splash: Splash = {
  keepVisible: () => void SplashScreen.preventAutoHideAsync().catch(() => undefined),
  hide: () => SplashScreen.hide(),
};
