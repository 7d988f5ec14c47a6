import type { PickerError } from '@/platform/mediaPicker';
import { type AlertHandler, type AlertKey, createOpenSettingsAlert } from './alertRequest';
import { lookUpByKey } from './ValueHelpers';

/** Alert titles by error code of the camera. Other errors, such as a cancelled selection, are ignored. */
const cameraAlerts = {
  E_PICKER_CANNOT_RUN_CAMERA_ON_SIMULATOR: 'iosCameraNotAvailable',
  E_NO_CAMERA_PERMISSION: 'noCameraPermission',
  E_NO_IMAGE_DATA_FOUND: 'noImageData',
} satisfies Record<string, AlertKey>;

export function handleCameraError(error: PickerError, onAlert: AlertHandler) {
  const title = lookUpByKey(cameraAlerts, error.code);
  if (title) onAlert({ title });
}
export const handleMultiCameraError = handleCameraError;

export function handleGalleryError(error: PickerError, onAlert: AlertHandler, onSettingsFailure: AlertHandler) {
  if (error.code === 'E_NO_LIBRARY_PERMISSION')
    onAlert(createOpenSettingsAlert('galleryNotAvailable', onSettingsFailure));
  if (error.code === 'E_NO_IMAGE_DATA_FOUND') onAlert({ title: 'noImageData' });
}
export const handleMultiGalleryError = handleGalleryError;

export function handleCleanupError(error: PickerError, onAlert: AlertHandler) {
  if (error.code === 'E_ERROR_WHILE_CLEANING_FILES') onAlert({ title: error.message });
}
