import { type CSSProperties, useEffect, useRef } from 'react';
import { BAND, DURATION, path, type SweepProps } from './sweepPath';

/** The browser moves the light by itself, and softens its edges. */
export function Sweep({ width, children }: SweepProps) {
  const window = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
    const way = path(width);
    const move = (part: HTMLDivElement | null, places: readonly number[]) =>
      part?.animate(
        places.map((place) => ({ transform: at(place) })),
        { duration: DURATION, iterations: Number.POSITIVE_INFINITY },
      );
    const moves = [move(window.current, way.window), move(content.current, way.content)];
    return () => {
      for (const running of moves) running?.cancel();
    };
  }, [width]);

  const [start] = path(width).window;
  return (
    <div ref={window} style={{ ...band, transform: at(start) }}>
      <div ref={content} style={{ width, transform: at(-start) }}>
        {children}
      </div>
    </div>
  );
}

const at = (x: number) => `translateX(${x}px)`;

const band: CSSProperties = {
  position: 'absolute',
  insetBlock: 0,
  insetInlineStart: 0,
  width: BAND,
  overflow: 'hidden',
  maskImage: 'linear-gradient(90deg, transparent, black, transparent)',
};
