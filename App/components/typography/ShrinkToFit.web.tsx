import { type ComponentProps, useEffect, useRef } from 'react';
import type { ShrinkToFit as Phones } from './ShrinkToFit';

/** Makes the line that it stands in as small as its box needs: a browser has no `adjustsFontSizeToFit`. */
export function ShrinkToFit({ text }: ComponentProps<typeof Phones>) {
  const mark = useRef<HTMLSpanElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another text is measured anew.
  useEffect(() => {
    const line = mark.current?.parentElement;
    if (!line) return;
    const parts = [line, ...line.querySelectorAll('span')];
    document.fonts.ready.then(() => {
      for (const { style } of parts) style.fontSize = '';
      if (line.scrollWidth <= line.clientWidth) return;
      // Measured widths are rounded to whole pixels.
      const fits = (line.clientWidth - 1) / (line.scrollWidth + 1);
      const sizes = parts.map((part) => Number.parseFloat(getComputedStyle(part).fontSize));
      for (const [index, { style }] of parts.entries())
        style.fontSize = `${Math.floor(sizes[index]! * fits * 10) / 10}px`;
    });
  }, [text]);
  return <span ref={mark} aria-hidden />;
}
