import { mediaPicker, type PickedPicture } from '@/platform/mediaPicker';

/** A picked picture, ready for upload. */
export type PickedFile = { uri: string; name: string; type: string };

const lastPart = (path: string) => path.split('\\').at(-1)?.split('/').at(-1);

/** Nothing for a picture that the picker names no place of. */
export function pickedFile({ path, filename, mime }: PickedPicture): PickedFile | undefined {
  return path ? { uri: mediaPicker.fileAddress(path), name: lastPart(path) || filename || '', type: mime } : undefined;
}
