import Svg, { Path } from 'react-native-svg';
import drawings from './drawings.json';

export type DrawingProps = {
  width?: number;
  height?: number;
  /** The colour of the lines that have none of their own. */
  color?: string;
  role?: 'img';
  'aria-label'?: string;
  'aria-hidden'?: boolean;
};

/** One of the vector drawings that `npm run icons` reads from `dev/icons/pictures`. */
export function Drawing({ name, ...props }: DrawingProps & { name: keyof typeof drawings }) {
  const { viewBox, paths } = drawings[name];
  return (
    <Svg viewBox={viewBox} fill="none" strokeLinecap="round" strokeLinejoin="round" {...props}>
      {paths.map((path, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines stay in their order, and some are drawn twice.
        <Path key={index} {...path} />
      ))}
    </Svg>
  );
}
