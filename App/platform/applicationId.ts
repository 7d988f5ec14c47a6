import DeviceInfo from 'react-native-device-info';

/** The installed app's package name, as in "com.example.qa". */
export const applicationId = (): string => DeviceInfo.getBundleId();
