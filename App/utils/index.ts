/** Public utilities for external code. The app itself imports them from the files that define them. */
export { __ANDROID__, __iOS__, isRTL } from '@/platform/flags';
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
