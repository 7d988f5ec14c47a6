import { isRTL } from '@/platform/flags';

/** A browser would also let the letters choose the side. It is named as browsers do: "right" alone means the far side. */
export const ownDirection: object = { writingDirection: 'auto', textAlign: isRTL ? '-webkit-right' : '-webkit-left' };
