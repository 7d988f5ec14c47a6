import Constants from 'expo-constants';
import { Platform } from 'react-native';

/** The installed app's package name, as in "com.example.qa". */
export function applicationId() {
  const app = Constants.expoConfig;
  return Platform.select({ android: app?.android?.package, default: app?.ios?.bundleIdentifier }) ?? '';
}
