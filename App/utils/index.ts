/** Public utilities for external code. The app itself imports them from the files that define them. */
export { NAVIGATION_LINKING } from '@/navigation/links/linkSources';
export {
  ConfigNotification,
  FirebasePushNotificationListener,
  notificationPermission,
} from '@/navigation/notifications';
export { __ANDROID__, __iOS__, isRTL } from '@/platform/flags';
export * from '@/services/adapters/favourites';
export * from '@/services/adapters/properties';
export * from '@/services/adapters/propertyDetail';
export * from '@/services/adapters/propertyEdit';
export * from '@/services/adapters/propertyOptions';
export * from '@/services/adapters/propertyPackages';
export * from '@/services/adapters/uploads';
export * from '@/services/adapters/vehicles';
export { initiateQuery } from '@/services/initiateQuery';
export { registerDevice } from '@/store/pushTokens/registerDevice';
export type { AlertRequest } from './alertRequest';
export { firebaseAnalyticsEvent, zelAnalytics } from './analytics';
export { checkArabic, checkPass, isArrayOfStrings, isPropertyForSale } from './checks';
export { isConnected, refreshNetwork, updateConnectionStatus } from './connection';
export { getAppBuildNumber, getAppVersion, getDeviceId, getDeviceInfo, getSessionId } from './device';
export { showErrorMessage, showFlashMessage } from './flash';
export { bytesToHumanReadable, despacedNumber } from './format';
export { changeLanguage } from './language';
export { callUser, emailUser, openAppLink, openLink, openWhatsapp, shareAd, smsUser } from './linkOpeners';
export { cameraPermission, externalStoragePermission, faceIdPermissionIOS } from './permissions';
export {
  handleCameraError,
  handleCleanupError,
  handleGalleryError,
  handleMultiCameraError,
  handleMultiGalleryError,
} from './pickerErrors';
export * from './ValueHelpers';
