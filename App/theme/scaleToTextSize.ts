import { textSize } from '@/platform/textSize';

/**
 * Increases the height of an element so that its text still fits if the user has set a larger text size on the phone.
 */
export const scaleToTextSize = (height: number) => height * Math.max(1, textSize.scale());
