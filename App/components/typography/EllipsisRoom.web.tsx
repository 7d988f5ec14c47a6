import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { isRTL } from '@/platform/flags';
import type { EllipsisRoom as Phones } from './EllipsisRoom';

/**
 * A browser puts a line in its place before it cuts it, so the "…" of a Latin text falls off the right edge of an Arabic
 * card, and that of an Arabic text off the left edge of an English one. This keeps a place free for it in the last line.
 */
export function EllipsisRoom({ lines, text }: ComponentProps<typeof Phones>) {
  const room = useRef<HTMLSpanElement>(null);
  const [needed, setNeeded] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another text is measured anew.
  useEffect(() => {
    let gone = false;
    document.fonts.ready.then(() => {
      const box = room.current?.parentElement;
      if (gone || !box) return;
      const { direction, fontSize } = getComputedStyle(box);
      // Letters reach a little above and below their line.
      const isCut = box.scrollHeight - box.clientHeight > Number.parseFloat(fontSize) / 2;
      setNeeded(isCut && (direction === 'rtl') !== isRTL);
    });
    return () => {
      gone = true;
    };
  }, [text]);

  const place = {
    float: isRTL ? 'right' : 'left',
    width: '1.1em',
    height: `${lines}lh`,
    shapeOutside: `inset(${lines - 1}lh 0 0 0)`,
  } as const;
  return <span ref={room} aria-hidden style={needed ? place : undefined} />;
}
