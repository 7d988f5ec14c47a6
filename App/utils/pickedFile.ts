import { mediaPicker, type PickedPicture } from '@/platform/mediaPicker';

export type PickedFile = { uri: string; name: string; type: string };

const getFileName = (path: string) => path.split(/[\\/]/).at(-1);

export function toPickedFile({ path, filename, mime }: PickedPicture): PickedFile | undefined {
  return path
    ? { uri: mediaPicker.fileAddress(path), name: getFileName(path) || filename || '', type: mime }
    : undefined;
}
