import { IMAGES_EXT } from '@/config/AdFormConstants';
import type { FormFile } from '@/services/records/posting';
import type { PickedFile } from '@/utils/pickedFile';

/** Adds the picked pictures, up to the maximum. If only one picture is allowed, the new one replaces it. */
export function addPickedPictures(
  current: readonly FormFile[],
  picked: readonly (PickedFile | undefined)[],
  maxPictures: number,
) {
  const newPictures = picked.filter((file): file is PickedFile => file !== undefined && IMAGES_EXT.includes(file.type));
  const remainingPictures = maxPictures === 1 && newPictures.length ? [] : current;
  return {
    pictures: [...remainingPictures, ...newPictures].slice(0, maxPictures),
    hasOnlyPictures: newPictures.length === picked.length,
  };
}

export function moveToFront<Picture>(pictures: readonly Picture[], index = 0): readonly Picture[] {
  const cover = pictures.slice(index, index + 1);
  return [...cover, ...pictures.slice(0, index), ...pictures.slice(index + 1)];
}
