import { type CSSProperties, useEffect, useRef } from 'react';
import { BAND, DURATION, path, type SweepProps } from './sweepPath';

export function Sweep({ width, children }: SweepProps) {
  const window = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
    const shimmerPath = path(width);
    const animate = (element: HTMLDivElement | null, offsets: readonly number[]) =>
      element?.animate(
        offsets.map((offset) => ({ transform: translateX(offset) })),
        { duration: DURATION, iterations: Number.POSITIVE_INFINITY },
      );
    const animations = [animate(window.current, shimmerPath.window), animate(content.current, shimmerPath.content)];
    return () => {
      for (const animation of animations) animation?.cancel();
    };
  }, [width]);

  const [start] = path(width).window;
  return (
    <div ref={window} style={{ ...band, transform: translateX(start) }}>
      <div ref={content} style={{ width, transform: translateX(-start) }}>
        {children}
      </div>
    </div>
  );
}

const translateX = (x: number) => `translateX(${x}px)`;

const band: CSSProperties = {
  position: 'absolute',
  insetBlock: 0,
  insetInlineStart: 0,
  width: BAND,
  overflow: 'hidden',
  maskImage: 'linear-gradient(90deg, transparent, black, transparent)',
};
