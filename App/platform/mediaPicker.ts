import { Directory, Paths } from 'expo-file-system';
import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerControllerQualityType as Quality,
  VideoExportPreset,
} from 'expo-image-picker';
import { device } from './device';
import { __iOS__ } from './flags';
import { shrinkPicture } from './shrinkPicture';

export type PickedPicture = { path?: string; filename?: string | null; mime: string };

/** `duration` is in milliseconds, `size` in bytes. */
export type PickedVideo = PickedPicture & { duration?: number | null; size?: number };

/** The pickers reject with this error, even if the user only cancels. The app has messages for the listed codes. */
export type PickerError = {
  code:
    | 'E_NO_IMAGE_DATA_FOUND'
    | 'E_NO_LIBRARY_PERMISSION'
    | 'E_NO_CAMERA_PERMISSION'
    | 'E_PICKER_CANNOT_RUN_CAMERA_ON_SIMULATOR'
    | 'E_ERROR_WHILE_CLEANING_FILES'
    | (string & {});
  message: string;
};

/** Picked pictures are scaled down: the longer side has at most `side` pixels. */
export type MediaPicker = {
  pickOne(side: number): Promise<PickedPicture>;
  pickMany(side: number, maxCount: number): Promise<PickedPicture[]>;
  takePhoto(side: number): Promise<PickedPicture>;
  pickVideo(): Promise<PickedVideo>;
  /** Recording stops after `seconds`, except in some Android camera apps. */
  recordVideo(seconds: number): Promise<PickedVideo>;
  /** Deletes the picker's temporary files. */
  clean(): Promise<void>;
  /** Converts a file path to a URI. Paths that are already URIs stay the same. */
  fileAddress(path: string): string;
};

const createPickerError = (code: PickerError['code'], message: unknown): PickerError => ({
  code,
  message: String(message),
});

/** Returns the picked files. Throws a `PickerError` if the user cancels or a file can't be read. */
async function getPickedFiles(pick: Promise<ImagePickerResult>) {
  const { assets } = await pick.catch(({ code, message }: PickerError) => {
    // Only the camera needs a permission, the photo library doesn't.
    if (/PERMISSION/.test(code)) throw createPickerError('E_NO_CAMERA_PERMISSION', message);
    // These error codes mean that a file couldn't be read, for example from iCloud while offline.
    throw createPickerError(/FAILED|UNEXPECTED|UNSUPPORTED/.test(code) ? 'E_NO_IMAGE_DATA_FOUND' : code, message);
  });
  if (!assets) throw createPickerError('E_PICKER_CANCELLED', 'Cancelled');
  return assets;
}

async function openCamera(options?: ImagePickerOptions) {
  // Opening the camera would crash the app on iOS simulators, which have none.
  if (__iOS__ && (await device.isEmulator()))
    throw createPickerError('E_PICKER_CANNOT_RUN_CAMERA_ON_SIMULATOR', 'No camera');
  return getPickedFiles(launchCameraAsync(options));
}

/** Scales the pictures down. An unreadable picture results in an entry without `path`. Throws if all are unreadable. */
async function shrinkPictures(files: readonly ImagePickerAsset[], side: number) {
  const pictures: PickedPicture[] = [];
  // One picture at a time, to save memory.
  for (const file of files) pictures.push(await shrinkPicture(file, side).catch(() => ({ mime: '' })));
  if (pictures.every(({ path }) => !path)) throw createPickerError('E_NO_IMAGE_DATA_FOUND', 'Unreadable');
  return pictures;
}

/** The video's `path` is undefined if the file is unreadable. */
async function toPickedVideo(files: Promise<ImagePickerAsset[]>): Promise<PickedVideo> {
  const [video] = await files.catch((error: PickerError) => {
    if (error.code === 'E_NO_IMAGE_DATA_FOUND') return [];
    throw error;
  });
  return { path: video?.uri, mime: video?.mimeType ?? '', duration: video?.duration, size: video?.fileSize };
}

export const mediaPicker: MediaPicker = {
  async pickOne(side) {
    const [picture] = await shrinkPictures(await getPickedFiles(launchImageLibraryAsync()), side);
    return picture!;
  },
  async pickMany(side, maxCount) {
    const options = { allowsMultipleSelection: true, selectionLimit: maxCount, orderedSelection: true };
    return shrinkPictures(await getPickedFiles(launchImageLibraryAsync(options)), side);
  },
  async takePhoto(side) {
    const [photo] = await shrinkPictures(await openCamera(), side);
    return photo!;
  },
  pickVideo() {
    // Videos are exported in medium quality, because iPhone originals are large and some browsers can't play them.
    const options: ImagePickerOptions = { mediaTypes: 'videos', videoExportPreset: VideoExportPreset.MediumQuality };
    return toPickedVideo(getPickedFiles(launchImageLibraryAsync(options)));
  },
  recordVideo(seconds) {
    const options: ImagePickerOptions = {
      mediaTypes: 'videos',
      videoMaxDuration: seconds,
      videoQuality: Quality.Medium,
    };
    return toPickedVideo(openCamera(options));
  },
  async clean() {
    for (const name of ['ImagePicker', 'ImageManipulator']) {
      const folder = new Directory(Paths.cache, name);
      if (folder.exists) folder.delete();
    }
  },
  fileAddress: (path) => (path.startsWith('file://') ? path : `file://${path}`),
};
