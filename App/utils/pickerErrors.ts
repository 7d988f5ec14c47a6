import type { PickerError } from '@/platform/mediaPicker';
import { type AlertTextKey, createOpenSettingsAlert, type ShowAlert } from './alertRequest';
import { lookUpByKey } from './ValueHelpers';

/** Maps error codes of the camera to alert titles. Other errors, such as a cancelled selection, are ignored. */
const cameraAlerts = {
  E_PICKER_CANNOT_RUN_CAMERA_ON_SIMULATOR: 'iosCameraNotAvailable',
  E_NO_CAMERA_PERMISSION: 'noCameraPermission',
  E_NO_IMAGE_DATA_FOUND: 'noImageData',
} satisfies Record<string, AlertTextKey>;

export function handleCameraError(error: PickerError, onAlert: ShowAlert) {
  const title = lookUpByKey(cameraAlerts, error.code);
  if (title) onAlert({ title });
}
export const handleMultiCameraError = handleCameraError;

export function handleGalleryError(error: PickerError, onAlert: ShowAlert, onSettingsFailure: ShowAlert) {
  if (error.code === 'E_NO_LIBRARY_PERMISSION')
    onAlert(createOpenSettingsAlert('galleryNotAvailable', onSettingsFailure));
  if (error.code === 'E_NO_IMAGE_DATA_FOUND') onAlert({ title: 'noImageData' });
}
export const handleMultiGalleryError = handleGalleryError;

export function handleCleanupError(error: PickerError, onAlert: ShowAlert) {
  if (error.code === 'E_ERROR_WHILE_CLEANING_FILES') onAlert({ title: error.message });
}
