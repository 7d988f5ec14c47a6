import { useContext } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { alertOptions } from '@/components/alert/alertOptions';
import { IMAGE_SIZE } from '@/config/ScreenConstants';
import { type PickedDocument, pickDocuments } from '@/platform/documentPicker';
import { mediaPicker, type PickerError } from '@/platform/mediaPicker';
import type { OnAlert } from '@/utils/alertRequest';
import { type PickedFile, pickedFile } from '@/utils/pickedFile';
import {
  handleCameraError,
  handleCleanupError,
  handleGalleryError,
  handleMultiCameraError,
  handleMultiGalleryError,
} from '@/utils/pickerErrors';

const MOST_PICTURES = 20;

type OnPicked<Picked> = (picked: Picked) => void;

/** An entry is empty where the picker names no file. */
type PickedFiles = (PickedFile | undefined)[];

/**
 * The one way to take pictures and documents from the phone. A pick that fails or is called off hands over nothing.
 * `wait` hears when a pick begins, and when its pictures are ready: many take several seconds.
 */
export function useGallery(wait?: (isWaiting: boolean) => void) {
  const { showAlert } = useContext(AlertContext);
  const report: OnAlert = (request) => showAlert(alertOptions(request));
  const awaited = <Picked>(pick: Promise<Picked>) => {
    wait?.(true);
    return pick.finally(() => wait?.(false));
  };
  return {
    openGallery: (onPicked: OnPicked<PickedFile>, onSettingsFailure: OnAlert, side: number = IMAGE_SIZE.AD) =>
      awaited(mediaPicker.pickOne(side)).then(
        (picture) => handOver(pickedFile(picture), onPicked),
        (error: PickerError) => handleGalleryError(error, report, onSettingsFailure),
      ),
    openMultiGallery: (onPicked: OnPicked<PickedFiles>, onSettingsFailure: OnAlert, side: number = IMAGE_SIZE.AD) =>
      awaited(mediaPicker.pickMany(side, MOST_PICTURES)).then(
        (pictures) => onPicked(pictures.map(pickedFile)),
        (error: PickerError) => handleMultiGalleryError(error, report, onSettingsFailure),
      ),
    openCamera: (onPicked: OnPicked<PickedFile>, side: number = IMAGE_SIZE.AD) =>
      awaited(mediaPicker.takePhoto(side)).then(
        (photo) => handOver(pickedFile(photo), onPicked),
        (error: PickerError) => handleCameraError(error, report),
      ),
    openMultiCamera: (onPicked: OnPicked<PickedFiles>, side: number = IMAGE_SIZE.AD) =>
      awaited(mediaPicker.takePhoto(side)).then(
        (photo) => onPicked([pickedFile(photo)]),
        (error: PickerError) => handleMultiCameraError(error, report),
      ),
    /** Deletes the picker's copies, once they have been sent. */
    imageCleanup: () => mediaPicker.clean().catch((error: PickerError) => handleCleanupError(error, report)),
    documentPicker,
  };
}

function handOver(file: PickedFile | undefined, onPicked: OnPicked<PickedFile>) {
  if (file) onPicked(file);
}

type DocumentRequest =
  [onPicked: OnPicked<PickedDocument>, multiple?: false] | [onPicked: OnPicked<PickedDocument[]>, multiple: true];

/** One PDF file, or several and pictures too. */
async function documentPicker(...[onPicked, multiple]: DocumentRequest) {
  const types = multiple ? ['application/pdf', 'image/*'] : ['application/pdf'];
  const documents = await pickDocuments({ types, multiple }).catch((): PickedDocument[] => []);
  if (!documents[0]) return;
  if (multiple) onPicked(documents);
  else onPicked(documents[0]);
}
