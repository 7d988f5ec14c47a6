import type { FormFile } from '@/services/records/posting';

/** Uploaded pictures have an id and a URL, new ones the URI of a local file. */
export const getPictureUri = ({ id, url, uri }: FormFile) => (id && url ? url : (uri ?? url ?? ''));
export const getPictureKey = (picture: FormFile) => String(picture.id || getPictureUri(picture));

/** Returns the list without the removed picture, and the picture to show next. */
export function removePicture(pictures: readonly FormFile[], removed: FormFile, shown: FormFile | undefined) {
  const remaining = pictures.filter((picture) => picture !== removed);
  const index = pictures.indexOf(removed);
  return { pictures: remaining, selectedPicture: shown === removed ? (remaining[index] ?? remaining.at(-1)) : shown };
}

export const toPictureFile = (uri: string): FormFile => ({ uri, name: uri.split('/').at(-1), type: 'image/jpeg' });
