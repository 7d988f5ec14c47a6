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
import { smallPicture } from './smallPicture';

export type PickedPicture = { path?: string; filename?: string | null; mime: string };

/** The length is in milliseconds, the size in bytes. */
export type PickedVideo = PickedPicture & { duration?: number | null; size?: number };

/** What every pick rejects with, a cancelled one too. The codes that mean something to the user: */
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

/** Pictures arrive as small files: the longer side has at most `side` pixels. */
export type MediaPicker = {
  pickOne(side: number): Promise<PickedPicture>;
  pickMany(side: number, most: number): Promise<PickedPicture[]>;
  takePhoto(side: number): Promise<PickedPicture>;
  pickVideo(): Promise<PickedVideo>;
  /** The camera stops by itself after so many seconds, except for some camera apps on Android. */
  recordVideo(seconds: number): Promise<PickedVideo>;
  /** Deletes the picker's temporary files. */
  clean(): Promise<void>;
  /** The address under which the app shows and uploads the file at `path`. */
  fileAddress(path: string): string;
};

const problem = (code: PickerError['code'], message: unknown): PickerError => ({ code, message: String(message) });

/** The files that were picked, or the app's own word for what went wrong. */
async function filesOf(pick: Promise<ImagePickerResult>) {
  const { assets } = await pick.catch(({ code, message }: PickerError) => {
    if (/PERMISSION/.test(code)) throw problem('E_NO_CAMERA_PERMISSION', message);
    // Such as a file that lies in iCloud, without a network, or a film that an iPhone cannot convert.
    throw problem(/FAILED|UNEXPECTED|UNSUPPORTED/.test(code) ? 'E_NO_IMAGE_DATA_FOUND' : code, message);
  });
  if (!assets) throw problem('E_PICKER_CANCELLED', 'Cancelled');
  return assets;
}

async function fromCamera(options?: ImagePickerOptions) {
  // A simulator has no camera, and the app would crash.
  if (__iOS__ && (await device.isEmulator())) throw problem('E_PICKER_CANNOT_RUN_CAMERA_ON_SIMULATOR', 'No camera');
  return filesOf(launchCameraAsync(options));
}

/** A picture that cannot be read has no path, unless it is the only one. */
async function picturesOf(files: readonly ImagePickerAsset[], side: number) {
  const pictures: PickedPicture[] = [];
  // One after the other, to save memory.
  for (const file of files) pictures.push(await smallPicture(file, side).catch(() => ({ mime: '' })));
  if (pictures.every(({ path }) => !path)) throw problem('E_NO_IMAGE_DATA_FOUND', 'Unreadable');
  return pictures;
}

/** A film that cannot be read comes without a path. */
async function filmOf(files: Promise<ImagePickerAsset[]>): Promise<PickedVideo> {
  const [film] = await files.catch((error: PickerError) => {
    if (error.code === 'E_NO_IMAGE_DATA_FOUND') return [];
    throw error;
  });
  return { path: film?.uri, mime: film?.mimeType ?? '', duration: film?.duration, size: film?.fileSize };
}

export const mediaPicker: MediaPicker = {
  pickOne: async (side) => (await picturesOf(await filesOf(launchImageLibraryAsync()), side))[0]!,
  async pickMany(side, most) {
    const options = { allowsMultipleSelection: true, selectionLimit: most, orderedSelection: true };
    return picturesOf(await filesOf(launchImageLibraryAsync(options)), side);
  },
  takePhoto: async (side) => (await picturesOf(await fromCamera(), side))[0]!,
  pickVideo() {
    // An iPhone's own films are large, and not every browser plays them.
    const options: ImagePickerOptions = { mediaTypes: 'videos', videoExportPreset: VideoExportPreset.MediumQuality };
    return filmOf(filesOf(launchImageLibraryAsync(options)));
  },
  recordVideo(seconds) {
    const options: ImagePickerOptions = {
      mediaTypes: 'videos',
      videoMaxDuration: seconds,
      videoQuality: Quality.Medium,
    };
    return filmOf(fromCamera(options));
  },
  async clean() {
    for (const name of ['ImagePicker', 'ImageManipulator']) {
      const folder = new Directory(Paths.cache, name);
      if (folder.exists) folder.delete();
    }
  },
  fileAddress: (path) => `file://${path.split('file://').at(-1)}`,
};
