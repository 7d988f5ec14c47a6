import { clean, openCamera, openPicker } from 'react-native-image-crop-picker';

export type PickedPicture = { path?: string; sourceURL?: string; filename?: string | null; mime: string };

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

/** Pictures arrive as JPEG files whose longer side has at most `side` pixels. */
export type MediaPicker = {
  pickOne(side: number): Promise<PickedPicture>;
  pickMany(side: number, most: number): Promise<PickedPicture[]>;
  takePhoto(side: number): Promise<PickedPicture>;
  pickVideo(): Promise<PickedVideo>;
  recordVideo(): Promise<PickedVideo>;
  /** Deletes the picker's temporary files. */
  clean(): Promise<void>;
  /** The address under which the app shows and uploads the file at `path`. */
  fileAddress(path: string): string;
};

const photo = (side: number) => ({
  mediaType: 'photo' as const,
  compressImageMaxWidth: side,
  compressImageMaxHeight: side,
  compressImageQuality: 0.8,
});

export const mediaPicker: MediaPicker = {
  pickOne: (side) => openPicker({ ...photo(side), forceJpg: true }),
  pickMany: (side, most) => openPicker({ ...photo(side), forceJpg: true, multiple: true, maxFiles: most }),
  takePhoto: (side) => openCamera(photo(side)),
  pickVideo: () => openPicker({ mediaType: 'video' }),
  recordVideo: () => openCamera({ mediaType: 'video' }),
  clean,
  fileAddress: (path) => `file://${path.split('file://').at(-1)}`,
};
