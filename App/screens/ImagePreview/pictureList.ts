import type { FormFile } from '@/services/records/posting';

/** A stored picture lies on the back end, a new one in a file. */
export const addressOf = ({ id, url, uri }: FormFile) => (id && url ? url : (uri ?? url ?? ''));
export const keyOf = (picture: FormFile) => String(picture.id || addressOf(picture));

/** The list without a picture, and the one that is shown then. */
export function without(pictures: readonly FormFile[], removed: FormFile, shown: FormFile | undefined) {
  const left = pictures.filter((one) => one !== removed);
  const at = pictures.indexOf(removed);
  return { pictures: left, shown: shown === removed ? (left[at] ?? left.at(-1)) : shown };
}

/** A picture that was drawn on is a new one. */
export const drawnPicture = (uri: string): FormFile => ({ uri, name: uri.split('/').at(-1), type: 'image/jpeg' });
