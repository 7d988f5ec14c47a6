import { type ComponentProps, useEffect, useRef } from 'react';
import type { ShrinkToFit as NativeShrinkToFit } from './ShrinkToFit';

/** Reduces the font size of its parent until the text fits on one line: browsers have no `adjustsFontSizeToFit`. */
export function ShrinkToFit({ text }: ComponentProps<typeof NativeShrinkToFit>) {
  const marker = useRef<HTMLSpanElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed text must be measured again.
  useEffect(() => {
    const textElement = marker.current?.parentElement;
    if (!textElement) return;
    const textElements = [textElement, ...textElement.querySelectorAll('span')];
    document.fonts.ready.then(() => {
      for (const { style } of textElements) style.fontSize = '';
      if (textElement.scrollWidth <= textElement.clientWidth) return;
      // One pixel of tolerance, because the measured widths are rounded.
      const scale = (textElement.clientWidth - 1) / (textElement.scrollWidth + 1);
      const sizes = textElements.map((element) => Number.parseFloat(getComputedStyle(element).fontSize));
      for (const [index, { style }] of textElements.entries())
        style.fontSize = `${Math.floor(sizes[index]! * scale * 10) / 10}px`;
    });
  }, [text]);
  return <span ref={marker} aria-hidden />;
}
