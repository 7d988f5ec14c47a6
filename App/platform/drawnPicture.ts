import type { ComponentRef, RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import { mediaPicker } from './mediaPicker';

/** What a picture is saved from: a view that shows it at its own size, with an SVG drawing over it. */
export interface DrawnPicture {
  view: RefObject<ComponentRef<typeof View> | null>;
  uri: string;
  width: number;
  height: number;
}

/** Saves a picture with what was drawn on it as a JPEG file of its own. */
export const saveDrawnPicture = async ({ view }: DrawnPicture): Promise<string> =>
  mediaPicker.fileAddress(await captureRef(view, { format: 'jpg', quality: 0.9 }));
