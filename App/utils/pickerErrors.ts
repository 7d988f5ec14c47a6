import type { PickerError } from '@/platform/mediaPicker';
import { type AlertKey, type OnAlert, settingsOffer } from './alertRequest';
import { lookUp } from './ValueHelpers';

/** Codes that are not listed, a cancelled pick among them, say nothing to the user. */
const cameraProblems = {
  E_PICKER_CANNOT_RUN_CAMERA_ON_SIMULATOR: 'iosCameraNotAvailable',
  E_NO_CAMERA_PERMISSION: 'noCameraPermission',
  E_NO_IMAGE_DATA_FOUND: 'noImageData',
} satisfies Record<string, AlertKey>;

export function handleCameraError(error: PickerError, report: OnAlert) {
  const title = lookUp(cameraProblems, error.code);
  if (title) report({ title });
}
export const handleMultiCameraError = handleCameraError;

export function handleGalleryError(error: PickerError, report: OnAlert, onSettingsFailure: OnAlert) {
  if (error.code === 'E_NO_LIBRARY_PERMISSION') report(settingsOffer('galleryNotAvailable', onSettingsFailure));
  if (error.code === 'E_NO_IMAGE_DATA_FOUND') report({ title: 'noImageData' });
}
export const handleMultiGalleryError = handleGalleryError;

export function handleCleanupError(error: PickerError, report: OnAlert) {
  if (error.code === 'E_ERROR_WHILE_CLEANING_FILES') report({ title: error.message });
}
