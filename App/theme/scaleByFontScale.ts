import { fontScaling } from '@/platform/fontScaling';

/**
 * Increases the height of an element so that its text still fits if the user has set a larger text size on the phone.
 */
export const scaleByFontScale = (height: number) => height * Math.max(1, fontScaling.scale());
