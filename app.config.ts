import type { ExpoConfig } from 'expo/config';
import fontFiles from './App/theme/fontFiles.json';

const environment = process.env.EXPO_PUBLIC_APP_ENV || 'dev';
const suffix = environment === 'prod' ? '' : `.${environment}`;

// Firebase joins a native build once its two files are given; without them the app runs with push and reports off.
const { GOOGLE_SERVICES_JSON, GOOGLE_SERVICE_INFO_PLIST } = process.env;
const firebase = GOOGLE_SERVICES_JSON && GOOGLE_SERVICE_INFO_PLIST;

const buildNumber = process.env.BUILD_NUMBER || '1';

/** What an iPhone shows while it asks the user for a permission. With Arabic among them, its own sheets are Arabic too. */
const questions = {
  en: {
    NSCameraUsageDescription:
      'Zellora uses the camera to take pictures for your ads and your profile, and videos for your gifts.',
    NSMicrophoneUsageDescription: 'Zellora uses the microphone to record the sound of the videos for your gifts.',
    NSPhotoLibraryUsageDescription:
      'Zellora reads the pictures and videos that you choose for your ads, your profile and your gifts.',
    // A long touch on a picture in a web page offers to save it.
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

const everywhere = ['whatsapp', 'tel', 'sms', 'mailto', 'fb', 'twitter', 'instagram'];

/** The links that the app may ask about, whether the phone opens them: to all others the answer is no. */
export const askedSchemes = {
  android: [...everywhere, 'https', 'geo'],
  ios: [
    ...everywhere,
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
  locales: { en: { ios: questions.en }, ar: { ios: questions.ar } },
  web: { output: 'single', bundler: 'metro', favicon: './assets/favicon.png' },
  android: {
    package: `app.zellora${suffix}`,
    versionCode: Number(buildNumber),
    allowBackup: false,
    adaptiveIcon: {
      foregroundImage: './assets/icon-foreground.png',
      monochromeImage: './assets/icon-foreground.png',
      backgroundColor: '#FF7F38',
    },
    permissions: ['CAMERA', 'POST_NOTIFICATIONS', 'USE_BIOMETRIC', 'VIBRATE'],
    // What packages bring along for things that the app does not do.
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
    // The app shows no map without a key; Google's code still wants one.
    config: { googleMaps: { apiKey: process.env.EXPO_PUBLIC_GOOGLE_MAPS_API_KEY || 'none' } },
    ...(firebase && { googleServicesFile: GOOGLE_SERVICES_JSON }),
  },
  ios: {
    bundleIdentifier: `app.zellora${suffix}`,
    buildNumber,
    appleTeamId: process.env.APPLE_TEAM_ID,
    config: { usesNonExemptEncryption: false },
    icon: { light: './assets/icon.png', dark: './assets/icon-dark.png', tinted: './assets/icon-tinted.png' },
    supportsTablet: false,
    infoPlist: {
      LSApplicationQueriesSchemes: askedSchemes.ios,
      ...questions.en,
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
          // Try every screen of a release on a phone before shrinking it: R8 removes classes that are only named in texts.
          enableMinifyInReleaseBuilds: false,
          manifestQueries: {
            package: ['com.whatsapp'],
            intent: askedSchemes.android.map((scheme) => ({ action: 'VIEW', data: { scheme } })),
          },
        },
        // Firebase's packages install with no other linkage, whether its files are there or not.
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
    ...(firebase
      ? ['@react-native-firebase/app', '@react-native-firebase/crashlytics', './dev/native/withFirebaseStart.ts']
      : []),
  ],
};

export default config;
