import { isIPhone } from './bundle';
import { PICKED_MEDIA_FOLDER } from './files';
import type { Services } from './services';

type Options = {
  mediaTypes?: string[];
  allowsMultipleSelection?: boolean;
  selectionLimit?: number;
  videoExportPreset?: number;
};

export const createNativeError = (code: string, message: string) => Object.assign(new Error(message), { code });

/** Native side of expo-image-picker. It copies the picked files into the cache, under new names. */
export function createImagePickerModule(
  services: Services,
  requestPermission: (permission: string) => Promise<string>,
) {
  let copyCount = 0;
  function getPictureFormat({ name, type }: File) {
    const extension = name.split('.').at(-1) ?? '';
    const keepsExtension = isIPhone || /png|gif|bmp|webp/.test(extension);
    return { type, extension: keepsExtension ? extension : 'jpeg' };
  }
  function getVideoFormat({ type }: File, isConverted: boolean) {
    if (!isIPhone) return { type, extension: 'mp4' };
    return isConverted ? { type: 'video/mp4', extension: 'mp4' } : { type: 'video/quicktime', extension: 'mov' };
  }
  function copy(file: File, { mediaTypes = ['images'], videoExportPreset = 0 }: Options, isFromCamera: boolean) {
    // An empty file stands for one in the cloud that can't be downloaded.
    if (!file.size)
      throw createNativeError(isIPhone ? 'ERR_FAILED_TO_READ_IMAGE' : 'ERR_FAILED_TO_WRITE_FILE', 'Not there');
    const isVideo = mediaTypes.includes('videos');
    // Videos from the camera are not converted.
    const isConverted = !isFromCamera && videoExportPreset > 0;
    const { type, extension } = isVideo ? getVideoFormat(file, isConverted) : getPictureFormat(file);
    copyCount += 1;
    const uri = `${PICKED_MEDIA_FOLDER}${copyCount}.${extension}`;
    services.files.set(uri, new File([file], `${copyCount}.${extension}`, { type }));
    return {
      type: isVideo ? 'video' : 'image',
      uri,
      fileName: isIPhone && isFromCamera ? null : file.name,
      fileSize: file.size,
      mimeType: type,
      ...services.pickSize,
    };
  }
  function pick(options: Options, { isFromCamera }: { isFromCamera: boolean }) {
    const isSingle = isFromCamera || !options.allowsMultipleSelection;
    // The limit 0 means that there is none.
    const limit = isSingle ? 1 : options.selectionLimit || Number.POSITIVE_INFINITY;
    const assets = services.picks.slice(0, limit).map((file) => copy(file, options, isFromCamera));
    return assets.length ? { canceled: false, assets } : { canceled: true, assets: null };
  }
  const ExponentImagePicker = {
    launchImageLibraryAsync: async (options: Options) => pick(options, { isFromCamera: false }),
    async launchCameraAsync(options: Options) {
      // On an iPhone, the package doesn't request the camera permission itself but fails without it.
      if (isIPhone && !services.granted.has('CAMERA'))
        throw createNativeError('ERR_MISSING_CAMERA_PERMISSION', 'Missing camera or camera roll permission');
      if ((await requestPermission('CAMERA')) !== 'granted')
        throw createNativeError('ERR_USER_REJECTED_PERMISSIONS', 'User rejected permissions');
      if (isIPhone && options.mediaTypes?.includes('videos')) await requestPermission('MICROPHONE');
      return pick(options, { isFromCamera: true });
    },
  };
  return { ExponentImagePicker };
}
