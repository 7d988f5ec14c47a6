import { mediaPicker, type PickedPicture } from '@/platform/mediaPicker';

export type PickedFile = { uri: string; name: string; type: string };

const getFileName = (path: string) => path.split('\\').at(-1)?.split('/').at(-1);

/** Returns undefined if the picker has returned no path. */
export function toPickedFile({ path, filename, mime }: PickedPicture): PickedFile | undefined {
  return path
    ? { uri: mediaPicker.fileAddress(path), name: getFileName(path) || filename || '', type: mime }
    : undefined;
}
