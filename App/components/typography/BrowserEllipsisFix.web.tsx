import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { isRTL } from '@/platform/flags';
import type { BrowserEllipsisFix as NativeEllipsisFix } from './BrowserEllipsisFix';

/**
 * Reserves space for the "…" at the end of a truncated text. Without it, browsers cut off the "…" if the text has
 * another writing direction than the page, such as an English title in the Arabic app.
 */
export function BrowserEllipsisFix({ lines, text }: ComponentProps<typeof NativeEllipsisFix>) {
  const spacer = useRef<HTMLSpanElement>(null);
  const [isNeeded, setIsNeeded] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed text must be measured again.
  useEffect(() => {
    let isUnmounted = false;
    document.fonts.ready.then(() => {
      const textElement = spacer.current?.parentElement;
      if (isUnmounted || !textElement) return;
      const { direction, fontSize } = getComputedStyle(textElement);
      // Ignores small differences, because letters extend slightly above and below their line.
      const isTruncated = textElement.scrollHeight - textElement.clientHeight > Number.parseFloat(fontSize) / 2;
      setIsNeeded(isTruncated && (direction === 'rtl') !== isRTL);
    });
    return () => {
      isUnmounted = true;
    };
  }, [text]);

  const spacerStyle = {
    float: isRTL ? 'right' : 'left',
    width: '1.1em',
    height: `${lines}lh`,
    shapeOutside: `inset(${lines - 1}lh 0 0 0)`,
  } as const;
  return <span ref={spacer} aria-hidden style={isNeeded ? spacerStyle : undefined} />;
}
