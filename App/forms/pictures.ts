import { IMAGES_EXT } from '@/config/AdFormConstants';
import type { FormFile } from '@/services/records/posting';
import type { PickedFile } from '@/utils/pickedFile';

/** The pictures with those just picked, as many as an ad takes. The one of an ad that takes no more is replaced. */
export function withPicked(held: readonly FormFile[], picked: readonly (PickedFile | undefined)[], most: number) {
  const fresh = picked.filter((file): file is PickedFile => file !== undefined && IMAGES_EXT.includes(file.type));
  const before = most === 1 && fresh.length ? [] : held;
  return { pictures: [...before, ...fresh].slice(0, most), areAllPictures: fresh.length === picked.length };
}

export function asCover<Picture>(pictures: readonly Picture[], at = 0): readonly Picture[] {
  const cover = pictures.slice(at, at + 1);
  return [...cover, ...pictures.slice(0, at), ...pictures.slice(at + 1)];
}
