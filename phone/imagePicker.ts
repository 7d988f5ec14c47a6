import { isIPhone } from './bundle';
import { PICKED } from './files';
import type { Services } from './services';

type Options = {
  mediaTypes?: string[];
  allowsMultipleSelection?: boolean;
  selectionLimit?: number;
  videoExportPreset?: number;
};

/** What the native side rejects with. */
export const failure = (code: string, message: string) => Object.assign(new Error(message), { code });

/** The native side of expo-image-picker, which copies what is picked under a name of its own. */
export function makeImagePicker(services: Services, request: (permission: string) => Promise<string>) {
  let copied = 0;
  /** The type and the end of the name that the copy has. */
  function formOf({ name, type }: File, isFilm: boolean, isExported: boolean) {
    const end = name.split('.').at(-1) ?? '';
    if (!isFilm) return [type, isIPhone || /png|gif|bmp|webp/.test(end) ? end : 'jpeg'];
    if (!isIPhone) return [type, 'mp4'];
    return isExported ? ['video/mp4', 'mp4'] : ['video/quicktime', 'mov'];
  }
  function copy(file: File, { mediaTypes = ['images'], videoExportPreset = 0 }: Options, isTaken: boolean) {
    if (!file.size) throw failure(isIPhone ? 'ERR_FAILED_TO_READ_IMAGE' : 'ERR_FAILED_TO_WRITE_FILE', 'Not there');
    const isFilm = mediaTypes.includes('videos');
    // The camera's films stay as they are.
    const [type, end] = formOf(file, isFilm, !isTaken && videoExportPreset > 0);
    copied += 1;
    const uri = `${PICKED}${copied}.${end}`;
    services.files.set(uri, new File([file], `${copied}.${end}`, { type }));
    return {
      type: isFilm ? 'video' : 'image',
      uri,
      fileName: isIPhone && isTaken ? null : file.name,
      fileSize: file.size,
      mimeType: type,
      ...services.pickSize,
    };
  }
  function pick(options: Options, isTaken = false) {
    const most = isTaken || !options.allowsMultipleSelection ? 1 : options.selectionLimit || undefined;
    const assets = services.picks.slice(0, most).map((file) => copy(file, options, isTaken));
    return assets.length ? { canceled: false, assets } : { canceled: true, assets: null };
  }
  const ExponentImagePicker = {
    // The system's own picker needs no permission.
    launchImageLibraryAsync: async (options: Options) => pick(options),
    async launchCameraAsync(options: Options) {
      // An iPhone's does not ask.
      if (isIPhone && !services.granted.has('CAMERA'))
        throw failure('ERR_MISSING_CAMERA_PERMISSION', 'Missing camera or camera roll permission');
      if ((await request('CAMERA')) !== 'granted')
        throw failure('ERR_USER_REJECTED_PERMISSIONS', 'User rejected permissions');
      if (isIPhone && options.mediaTypes?.includes('videos')) await request('MICROPHONE');
      return pick(options, true);
    },
  };
  return { ExponentImagePicker };
}
