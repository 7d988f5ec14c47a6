import { Dimensions, StatusBar } from 'react-native';
import DeviceInfo from 'react-native-device-info';
import { __ANDROID__ } from './flags';

export type Device = {
  uniqueId(): Promise<string>;
  /** The name that its owner gave it. */
  name(): Promise<string>;
  model(): string;
  isEmulator(): Promise<boolean>;
  systemVersion(): string;
  appVersion(): string;
  buildNumber(): string;
  /** Height in points of Android's own bar with the back key; 0 where there is none. */
  navigationBarHeight(): number;
};

export const device: Device = {
  uniqueId: () => DeviceInfo.getUniqueId(),
  name: () => DeviceInfo.getDeviceName(),
  model: () => DeviceInfo.getModel(),
  isEmulator: () => DeviceInfo.isEmulator(),
  systemVersion: () => DeviceInfo.getSystemVersion(),
  appVersion: () => DeviceInfo.getVersion(),
  buildNumber: () => DeviceInfo.getBuildNumber(),
  navigationBarHeight() {
    if (!__ANDROID__) return 0;
    const taken = Dimensions.get('screen').height - Dimensions.get('window').height;
    return Math.max(0, Math.round(taken - (StatusBar.currentHeight ?? 0)));
  },
};
