import Svg, { Path } from 'react-native-svg';
import drawings from './drawings.json';

export type SvgDrawingProps = {
  width?: number;
  height?: number;
  /** Replaces `currentColor` in the drawing. Fixed colours don't change. */
  color?: string;
  role?: 'img';
  'aria-label'?: string;
  'aria-hidden'?: boolean;
};

/** An SVG drawing. `npm run icons` generates `drawings.json` from the files in `dev/icons/pictures`. */
export function SvgDrawing({ name, ...props }: SvgDrawingProps & { name: keyof typeof drawings }) {
  const { viewBox, paths } = drawings[name];
  return (
    <Svg viewBox={viewBox} fill="none" strokeLinecap="round" strokeLinejoin="round" {...props}>
      {paths.map((path, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the paths keep their order, and two can be identical.
        <Path key={index} {...path} />
      ))}
    </Svg>
  );
}
