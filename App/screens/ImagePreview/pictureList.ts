import type { FormFile } from '@/services/records/posting';

/** Returns the URL of an uploaded picture, or the URI of a new picture's local file. */
export function getPictureUri({ id, url, uri }: FormFile) {
  if (id && url) return url;
  // Some uploaded pictures have a URL, but no id.
  return uri ?? url ?? '';
}
export const getPictureKey = (picture: FormFile) => String(picture.id || getPictureUri(picture));

/** Returns the list without the removed picture, and the picture to show next. */
export function removePicture(pictures: readonly FormFile[], removed: FormFile, shown: FormFile | undefined) {
  const remaining = pictures.filter((picture) => picture !== removed);
  const index = pictures.indexOf(removed);
  return { pictures: remaining, selectedPicture: shown === removed ? (remaining[index] ?? remaining.at(-1)) : shown };
}

export const toPictureFile = (uri: string): FormFile => ({ uri, name: uri.split('/').at(-1), type: 'image/jpeg' });
