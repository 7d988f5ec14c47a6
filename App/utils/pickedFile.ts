import { mediaPicker, type PickedPicture } from '@/platform/mediaPicker';

/** A picked picture, ready for upload. */
export type PickedFile = { uri: string; name: string; type: string };

const lastPart = (path: string) => path.split('\\').at(-1)?.split('/').at(-1);

/** Nothing for a picture that the picker names no place of. */
export function pickedFile({ path, sourceURL, filename, mime }: PickedPicture): PickedFile | undefined {
  const place = path || sourceURL;
  return place
    ? { uri: mediaPicker.fileAddress(place), name: lastPart(place) || filename || '', type: mime }
    : undefined;
}

/** A photo of the camera's list keeps its address as it is, and the name that the camera gave it. */
export function takenFile({ path, sourceURL, filename, mime }: PickedPicture): PickedFile | undefined {
  const uri = path || sourceURL;
  return uri ? { uri, name: filename || uri.split('/').at(-1) || '', type: mime } : undefined;
}
