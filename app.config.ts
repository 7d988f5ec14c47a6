import type { ExpoConfig } from 'expo/config';
import fontFiles from './App/theme/fontFiles.json';

const environment = process.env.EXPO_PUBLIC_APP_ENV || 'dev';
const suffix = environment === 'prod' ? '' : `.${environment}`;

// Firebase joins a native build once its two files are given; without them the app runs with push and reports off.
const { GOOGLE_SERVICES_JSON, GOOGLE_SERVICE_INFO_PLIST } = process.env;
const firebase = GOOGLE_SERVICES_JSON && GOOGLE_SERVICE_INFO_PLIST;

const config: ExpoConfig = {
  name: 'Zellora',
  slug: 'zellora',
  version: '1.0.0',
  scheme: 'zel',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  platforms: ['android', 'ios', 'web'],
  web: { output: 'single', bundler: 'metro', favicon: './assets/favicon.png' },
  android: {
    package: `app.zellora${suffix}`,
    versionCode: 1,
    adaptiveIcon: {
      foregroundImage: './assets/icon-foreground.png',
      monochromeImage: './assets/icon-foreground.png',
      backgroundColor: '#FF7F38',
    },
    permissions: ['CAMERA', 'READ_MEDIA_IMAGES', 'POST_NOTIFICATIONS', 'USE_BIOMETRIC', 'VIBRATE'],
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    ...(firebase && { googleServicesFile: GOOGLE_SERVICES_JSON }),
  },
  ios: {
    bundleIdentifier: `app.zellora${suffix}`,
    buildNumber: '1',
    icon: { light: './assets/icon.png', dark: './assets/icon-dark.png', tinted: './assets/icon-tinted.png' },
    supportsTablet: false,
    infoPlist: {
      LSApplicationQueriesSchemes: ['whatsapp', 'tel', 'sms', 'mailto', 'comgooglemaps', 'waze'],
      NSCameraUsageDescription: 'Zellora uses the camera to take pictures for your ads and your profile.',
      NSPhotoLibraryUsageDescription: 'Zellora reads the pictures that you choose for your ads and your profile.',
      NSFaceIDUsageDescription: 'Zellora uses Face ID to sign you in.',
    },
    // Xcode turns "development" into "production" when it exports an archive.
    ...(firebase && {
      googleServicesFile: GOOGLE_SERVICE_INFO_PLIST,
      entitlements: { 'aps-environment': 'development' },
    }),
  },
  plugins: [
    [
      'expo-build-properties',
      {
        android: {
          // The local back end speaks plain HTTP; every other build is HTTPS only.
          usesCleartextTraffic: environment === 'dev',
          manifestQueries: {
            package: ['com.whatsapp'],
            intent: ['tel', 'sms', 'mailto', 'whatsapp', 'https', 'geo'].map((scheme) => ({
              action: 'VIEW',
              data: { scheme },
            })),
          },
        },
        // Firebase's packages install with no other linkage, whether its files are there or not.
        ios: { useFrameworks: 'dynamic' },
      },
    ],
    ['react-native-permissions', { iosPermissions: ['Camera', 'PhotoLibrary', 'FaceID', 'Notifications'] }],
    ['expo-font', fontFiles],
    './dev/icons/withAndroidPictures.ts',
    [
      'expo-splash-screen',
      {
        image: './assets/splash-light.png',
        backgroundColor: '#FFFFFF',
        dark: { image: './assets/splash-dark.png', backgroundColor: '#000000' },
        android: { imageWidth: 192 },
        ios: { imageWidth: 288 },
      },
    ],
    ...(firebase ? ['@react-native-firebase/app', '@react-native-firebase/crashlytics'] : []),
  ],
};

export default config;
