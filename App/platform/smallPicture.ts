import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import type { ImagePickerAsset } from 'expo-image-picker';
import { __ANDROID__ } from './flags';

/** Makes a small file of a picked picture, and deletes the picker's copy. The longer side has at most `side` pixels. */
export async function smallPicture({ uri, mimeType = '' }: ImagePickerAsset, side: number) {
  // Decoded at this size: a phone's own photo may have 200 megapixels.
  const small = ImageManipulator.manipulate(uri, { maxWidth: side, maxHeight: side });
  const picture = await small.renderAsync();
  // Android would paint transparent pixels black in a JPEG; an iPhone paints them white.
  const isPng = __ANDROID__ && /png|gif/.test(mimeType);
  const saved = await picture.saveAsync({ compress: 0.8, format: isPng ? SaveFormat.PNG : SaveFormat.JPEG });
  for (const held of [small, picture]) held.release();
  // Only the copy in the app's cache, never the user's own file.
  if (uri.startsWith('file:')) new File(uri).delete();
  return { path: saved.uri, mime: isPng ? 'image/png' : 'image/jpeg' };
}
