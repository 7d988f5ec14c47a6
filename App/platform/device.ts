import { Dimensions, StatusBar } from 'react-native';
import DeviceInfo from 'react-native-device-info';
import { __ANDROID__ } from './flags';

export type DeviceDetails = {
  uniqueId(): Promise<string>;
  name(): Promise<string>;
  model(): string;
  isEmulator(): Promise<boolean>;
  systemVersion(): string;
  appVersion(): string;
  buildNumber(): string;
  /** Height in points of Android's navigation bar, 0 if there is none. */
  navigationBarHeight(): number;
};

export const device: DeviceDetails = {
  uniqueId: () => DeviceInfo.getUniqueId(),
  name: () => DeviceInfo.getDeviceName(),
  model: () => DeviceInfo.getModel(),
  isEmulator: () => DeviceInfo.isEmulator(),
  systemVersion: () => DeviceInfo.getSystemVersion(),
  appVersion: () => DeviceInfo.getVersion(),
  buildNumber: () => DeviceInfo.getBuildNumber(),
  navigationBarHeight() {
    if (!__ANDROID__) return 0;
    const barsHeight = Dimensions.get('screen').height - Dimensions.get('window').height;
    return Math.max(0, Math.round(barsHeight - (StatusBar.currentHeight ?? 0)));
  },
};
