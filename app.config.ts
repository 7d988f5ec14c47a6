import type { ExpoConfig } from 'expo/config';
import fontFiles from './App/theme/fontFiles.json';

const environment = process.env.EXPO_PUBLIC_APP_ENV || 'dev';
const idSuffix = environment === 'prod' ? '' : `.${environment}`;

// Native builds include Firebase if both of its files are given. Otherwise push messages, analytics and crash reports
// are off.
const { GOOGLE_SERVICES_JSON, GOOGLE_SERVICE_INFO_PLIST } = process.env;
const hasFirebase = GOOGLE_SERVICES_JSON && GOOGLE_SERVICE_INFO_PLIST;

const buildNumber = process.env.BUILD_NUMBER || '1';

/**
 * The explanations in iOS's permission dialogs. The Arabic ones also make iOS use Arabic for its own texts in the app.
 */
const permissionTexts = {
  en: {
    NSCameraUsageDescription:
      'Zellora uses the camera to take pictures for your ads and your profile, and videos for your gifts.',
    NSMicrophoneUsageDescription: 'Zellora uses the microphone to record the sound of the videos for your gifts.',
    NSPhotoLibraryUsageDescription:
      'Zellora reads the pictures and videos that you choose for your ads, your profile and your gifts.',
    // For pictures in web pages, which a long press offers to save.
    NSPhotoLibraryAddUsageDescription: 'Zellora saves the pictures that you want to keep.',
    NSFaceIDUsageDescription: 'Zellora uses Face ID to sign you in.',
  },
  ar: {
    NSCameraUsageDescription: 'يستخدم زيلورا الكاميرا لالتقاط صور لإعلاناتك وملفك الشخصي وتصوير مقاطع فيديو لهداياك.',
    NSMicrophoneUsageDescription: 'يستخدم زيلورا الميكروفون لتسجيل صوت مقاطع الفيديو لهداياك.',
    NSPhotoLibraryUsageDescription: 'يقرأ زيلورا الصور ومقاطع الفيديو التي تختارها لإعلاناتك وملفك الشخصي وهداياك.',
    NSPhotoLibraryAddUsageDescription: 'يحفظ زيلورا الصور التي تريد الاحتفاظ بها.',
    NSFaceIDUsageDescription: 'يستخدم زيلورا بصمة الوجه (Face ID) لتسجيل دخولك.',
  },
};

const commonSchemes = ['whatsapp', 'tel', 'sms', 'mailto', 'fb', 'twitter', 'instagram'];

/** URL schemes that the app has to declare, to find out whether the phone can open them. */
export const declaredUrlSchemes = {
  android: [...commonSchemes, 'https', 'geo'],
  ios: [
    ...commonSchemes,
    'maps',
    'comgooglemaps',
    'truckmap',
    'waze',
    'yandexnavi',
    'yandexmaps',
    'szn-mapy',
    'mapsme',
    'osmandmaps',
    'petalmaps',
  ],
};

const config: ExpoConfig = {
  name: 'Zellora',
  slug: 'zellora',
  version: '1.0.0',
  scheme: 'zel',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  platforms: ['android', 'ios', 'web'],
  locales: { en: { ios: permissionTexts.en }, ar: { ios: permissionTexts.ar } },
  web: { output: 'single', bundler: 'metro', favicon: './assets/favicon.png' },
  android: {
    package: `app.zellora${idSuffix}`,
    versionCode: Number(buildNumber),
    allowBackup: false,
    adaptiveIcon: {
      foregroundImage: './assets/icon-foreground.png',
      monochromeImage: './assets/icon-foreground.png',
      backgroundColor: '#FF7F38',
    },
    permissions: ['CAMERA', 'POST_NOTIFICATIONS', 'USE_BIOMETRIC', 'VIBRATE'],
    // Permissions that packages declare for features that the app doesn't use.
    blockedPermissions: [
      'android.permission.ACCESS_ADSERVICES_AD_ID',
      'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
      'android.permission.ACCESS_NOTIFICATION_POLICY',
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.RECORD_AUDIO',
      'android.permission.SCHEDULE_EXACT_ALARM',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'com.google.android.gms.permission.AD_ID',
    ],
    // Google's code needs a value even if there is no key. The app shows no maps then.
    config: { googleMaps: { apiKey: process.env.EXPO_PUBLIC_GOOGLE_MAPS_API_KEY || 'none' } },
    ...(hasFirebase && { googleServicesFile: GOOGLE_SERVICES_JSON }),
  },
  ios: {
    bundleIdentifier: `app.zellora${idSuffix}`,
    buildNumber,
    appleTeamId: process.env.APPLE_TEAM_ID,
    config: { usesNonExemptEncryption: false },
    icon: { light: './assets/icon.png', dark: './assets/icon-dark.png', tinted: './assets/icon-tinted.png' },
    supportsTablet: false,
    infoPlist: {
      LSApplicationQueriesSchemes: declaredUrlSchemes.ios,
      ...permissionTexts.en,
    },
    // Xcode turns "development" into "production" when it exports an archive.
    ...(hasFirebase && {
      googleServicesFile: GOOGLE_SERVICE_INFO_PLIST,
      entitlements: { 'aps-environment': 'development' },
    }),
  },
  plugins: [
    [
      'expo-build-properties',
      {
        android: {
          // Only dev builds may use plain HTTP, for the local back end.
          usesCleartextTraffic: environment === 'dev',
          // R8 removes classes that are only referenced by name: try every screen of a release build before enabling
          // it.
          enableMinifyInReleaseBuilds: false,
          manifestQueries: {
            package: ['com.whatsapp'],
            intent: declaredUrlSchemes.android.map((scheme) => ({ action: 'VIEW', data: { scheme } })),
          },
        },
        // Firebase's packages can only be installed as dynamic frameworks, also in builds without Firebase's files.
        ios: { useFrameworks: 'dynamic' },
      },
    ],
    ['react-native-permissions', { iosPermissions: ['Camera', 'FaceID', 'Notifications'] }],
    'react-native-edge-to-edge',
    ['expo-font', fontFiles],
    './dev/native/withAndroidResources.ts',
    './dev/native/withGradleMemory.ts',
    './dev/native/withOptionalCamera.ts',
    './dev/native/withReleaseKey.ts',
    './dev/native/withStatusBar.ts',
    './dev/native/withWindowChange.ts',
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
    ...(hasFirebase
      ? ['@react-native-firebase/app', '@react-native-firebase/crashlytics', './dev/native/withFirebaseStart.ts']
      : []),
  ],
};

export default config;
