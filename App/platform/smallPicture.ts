import { File } from 'expo-file-system';
import { Image, type ImageRef as SharedImage } from 'expo-image';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import type { ImagePickerAsset } from 'expo-image-picker';
import { __ANDROID__ } from './flags';

/** Android cannot edit an animated picture in memory; read from its file, it is the first frame. */
function openStill(small: SharedImage, { uri, width, height }: ImagePickerAsset, side: number) {
  try {
    return ImageManipulator.manipulate(small);
  } catch {
    const scale = Math.min(1, side / Math.max(width, height));
    return ImageManipulator.manipulate(uri).resize({ width: Math.round(width * scale) });
  }
}

/** Makes a small file of a picked picture, and deletes the picker's copy. The longer side has at most `side` pixels. */
export async function smallPicture(picked: ImagePickerAsset, side: number) {
  const { uri, mimeType = '' } = picked;
  // Decoded at this size: a phone's own photo may have 200 megapixels. From Expo 58 on, ImageManipulator can do this.
  const small = await Image.loadAsync(uri, { maxWidth: side, maxHeight: side });
  const still = openStill(small, picked, side);
  const picture = await still.renderAsync();
  // Android would paint transparent pixels black in a JPEG; an iPhone paints them white.
  const isPng = __ANDROID__ && /png|gif/.test(mimeType);
  const saved = await picture.saveAsync({ compress: 0.8, format: isPng ? SaveFormat.PNG : SaveFormat.JPEG });
  for (const held of [small, still, picture]) held.release();
  // Only the copy in the app's cache, never the user's own file.
  if (uri.startsWith('file:')) new File(uri).delete();
  return { path: saved.uri, mime: isPng ? 'image/png' : 'image/jpeg' };
}
