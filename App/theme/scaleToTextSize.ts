import { textSize } from '@/platform/textSize';

/**
 * Scales the height of an element with one line of text to the text size in the phone's settings, but never below
 * `height`.
 */
export const scaleToTextSize = (height: number) => height * Math.max(1, textSize.scale());
