import { textSize } from '@/platform/textSize';

/** The height of what holds a line of text: it grows with the text size that the user has set on the phone. */
export const forText = (height: number) => height * Math.max(1, textSize.scale());
