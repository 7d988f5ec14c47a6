import type { ComponentProps } from 'react';
import type * as phone from './Drawing';
import drawings from './drawings.json';

/** A browser draws SVG by itself. */
export function Drawing({ name, ...props }: ComponentProps<typeof phone.Drawing>) {
  const { viewBox, paths } = drawings[name];
  return (
    // biome-ignore lint/a11y/noSvgWithoutTitle: whoever places it names it or hides it.
    <svg viewBox={viewBox} fill="none" strokeLinecap="round" strokeLinejoin="round" {...props}>
      {paths.map((path) => (
        <path key={path.d} {...path} />
      ))}
    </svg>
  );
}
