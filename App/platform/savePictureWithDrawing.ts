import type { ComponentRef, RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import { mediaPicker } from './mediaPicker';

/** `view` shows the picture at `uri` in its full size, covered by an SVG with the user's drawing. */
export interface PictureWithDrawing {
  view: RefObject<ComponentRef<typeof View> | null>;
  uri: string;
  width: number;
  height: number;
}

/** Saves the picture and the drawing on it as a new JPEG file. Returns the file's URI. */
export const savePictureWithDrawing = async ({ view }: PictureWithDrawing): Promise<string> =>
  mediaPicker.fileAddress(await captureRef(view, { format: 'jpg', quality: 0.9 }));
