/** The door for screens; code below them imports the file that defines a thing. */
export { __ANDROID__, __iOS__, isRTL } from '@/platform/flags';
export type { AlertRequest } from './alertRequest';
export { firebaseAnalyticsEvent, zelAnalytics } from './analytics';
export { connectionState, updateConnectionStatus } from './connection';
export { showErrorMessage, showFlashMessage } from './flash';
export { callUser, emailUser, openAppLink, openLink, openWhatsapp, shareAd, smsUser } from './linkOpeners';
export {
  handleCameraError,
  handleCleanupError,
  handleGalleryError,
  handleMultiCameraError,
  handleMultiGalleryError,
} from './pickerErrors';
export { nullishOperator, orOperator, ternaryCheck, ternaryCheckFunction } from './ValueHelpers';
