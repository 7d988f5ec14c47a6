import DeviceInfo from 'react-native-device-info';

/** The Android package name or iOS bundle id, such as "com.example.qa". */
export const applicationId = (): string => DeviceInfo.getBundleId();
