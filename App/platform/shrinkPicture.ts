import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import type { ImagePickerAsset } from 'expo-image-picker';
import { __ANDROID__ } from './flags';

/** Saves a copy whose longer side has at most `side` pixels, and deletes the picker's temporary file. */
export async function shrinkPicture({ uri, mimeType = '' }: ImagePickerAsset, side: number) {
  // With `maxWidth` and `maxHeight`, the picture is never decoded in full size. A photo with 200 megapixels could
  // exhaust the memory.
  const resized = ImageManipulator.manipulate(uri, { maxWidth: side, maxHeight: side });
  const picture = await resized.renderAsync();
  // Pictures that may be transparent are saved as PNG, because Android would turn transparent pixels black in a JPEG.
  const isPng = __ANDROID__ && /png|gif/.test(mimeType);
  const saved = await picture.saveAsync({ compress: 0.8, format: isPng ? SaveFormat.PNG : SaveFormat.JPEG });
  for (const resource of [resized, picture]) resource.release();
  // Only `file:` URIs are temporary copies. Others may be the user's original.
  if (uri.startsWith('file:')) new File(uri).delete();
  return { path: saved.uri, mime: isPng ? 'image/png' : 'image/jpeg' };
}
