import { type CSSProperties, useEffect, useRef } from 'react';
import { getShimmerOffsets, SHIMMER_DURATION_MS, SHIMMER_WIDTH, type ShimmerEffectProps } from './shimmerAnimation';

export function ShimmerEffect({ width, children }: ShimmerEffectProps) {
  const band = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
    const shimmerOffsets = getShimmerOffsets(width);
    const animate = (element: HTMLDivElement | null, offsets: readonly number[]) =>
      element?.animate(
        offsets.map((offset) => ({ transform: translateX(offset) })),
        { duration: SHIMMER_DURATION_MS, iterations: Number.POSITIVE_INFINITY },
      );
    const animations = [animate(band.current, shimmerOffsets.band), animate(content.current, shimmerOffsets.content)];
    return () => {
      for (const animation of animations) animation?.cancel();
    };
  }, [width]);

  const [start] = getShimmerOffsets(width).band;
  return (
    <div ref={band} style={{ ...bandStyle, transform: translateX(start) }}>
      <div ref={content} style={{ width, transform: translateX(-start) }}>
        {children}
      </div>
    </div>
  );
}

const translateX = (x: number) => `translateX(${x}px)`;

const bandStyle: CSSProperties = {
  position: 'absolute',
  insetBlock: 0,
  insetInlineStart: 0,
  width: SHIMMER_WIDTH,
  overflow: 'hidden',
  maskImage: 'linear-gradient(90deg, transparent, black, transparent)',
};
