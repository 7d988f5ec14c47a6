import { useContext } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { toAlertOptions } from '@/components/alert/toAlertOptions';
import { IMAGE_SIZE } from '@/config/ScreenConstants';
import { type PickedDocument, pickDocuments } from '@/platform/documentPicker';
import { mediaPicker, type PickerError } from '@/platform/mediaPicker';
import type { ShowAlert } from '@/utils/alertRequest';
import { type PickedFile, toPickedFile } from '@/utils/pickedFile';
import {
  handleCameraError,
  handleCleanupError,
  handleGalleryError,
  handleMultiCameraError,
  handleMultiGalleryError,
} from '@/utils/pickerErrors';

const MAX_PICTURES = 20;

type OnPicked<Picked> = (picked: Picked) => void;

/** An entry is `undefined` if the picker returned no path for the file. */
type PickedFiles = (PickedFile | undefined)[];

/**
 * Functions to pick pictures and documents, and to take photos. If picking fails or is cancelled, `onPicked` isn't
 * called. `onWaitingChange` is called with `true` when the gallery or camera opens, and with `false` when its result is
 * ready.
 */
export function useGallery(onWaitingChange?: (isWaiting: boolean) => void) {
  const { showAlert } = useContext(AlertContext);
  const showRequestedAlert: ShowAlert = (request) => showAlert(toAlertOptions(request));
  const reportWaiting = <Picked>(pick: Promise<Picked>) => {
    onWaitingChange?.(true);
    return pick.finally(() => onWaitingChange?.(false));
  };
  return {
    openGallery: (onPicked: OnPicked<PickedFile>, onSettingsFailure: ShowAlert, side: number = IMAGE_SIZE.AD) =>
      reportWaiting(mediaPicker.pickOne(side)).then(
        (picture) => passFile(toPickedFile(picture), onPicked),
        (error: PickerError) => handleGalleryError(error, showRequestedAlert, onSettingsFailure),
      ),
    openMultiGallery: (onPicked: OnPicked<PickedFiles>, onSettingsFailure: ShowAlert, side: number = IMAGE_SIZE.AD) =>
      reportWaiting(mediaPicker.pickMany(side, MAX_PICTURES)).then(
        (pictures) => onPicked(pictures.map(toPickedFile)),
        (error: PickerError) => handleMultiGalleryError(error, showRequestedAlert, onSettingsFailure),
      ),
    openCamera: (onPicked: OnPicked<PickedFile>, side: number = IMAGE_SIZE.AD) =>
      reportWaiting(mediaPicker.takePhoto(side)).then(
        (photo) => passFile(toPickedFile(photo), onPicked),
        (error: PickerError) => handleCameraError(error, showRequestedAlert),
      ),
    openMultiCamera: (onPicked: OnPicked<PickedFiles>, side: number = IMAGE_SIZE.AD) =>
      reportWaiting(mediaPicker.takePhoto(side)).then(
        (photo) => onPicked([toPickedFile(photo)]),
        (error: PickerError) => handleMultiCameraError(error, showRequestedAlert),
      ),
    /** Deletes the picker's temporary files. Call it after the upload. */
    imageCleanup: () =>
      mediaPicker.clean().catch((error: PickerError) => handleCleanupError(error, showRequestedAlert)),
    documentPicker,
  };
}

function passFile(file: PickedFile | undefined, onPicked: OnPicked<PickedFile>) {
  if (file) onPicked(file);
}

type DocumentPickerArgs =
  [onPicked: OnPicked<PickedDocument>, multiple?: false] | [onPicked: OnPicked<PickedDocument[]>, multiple: true];

/**
 * Picks one PDF file or, if `multiple` is set, several PDF files and pictures. The arguments are typed as a tuple, so
 * that `multiple` determines what `onPicked` gets.
 */
async function documentPicker(...[onPicked, multiple]: DocumentPickerArgs) {
  const types = multiple ? ['application/pdf', 'image/*'] : ['application/pdf'];
  const documents = await pickDocuments({ types, multiple }).catch((): PickedDocument[] => []);
  if (!documents[0]) return;
  if (multiple) onPicked(documents);
  else onPicked(documents[0]);
}
