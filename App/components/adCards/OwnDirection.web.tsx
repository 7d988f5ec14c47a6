import { isRTL } from '@/platform/flags';

const style = { display: 'block', textAlign: isRTL ? 'right' : 'left' } as const;

/** A browser would run a text, and shorten it, in the direction of its page. */
export const OwnDirection = ({ children }: { children: string }) => <bdi style={style}>{children}</bdi>;
