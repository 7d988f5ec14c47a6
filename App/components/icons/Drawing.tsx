import Svg, { Path, type SvgProps } from 'react-native-svg';
import drawings from './drawings.json';

/** One of the vector drawings that `npm run icons` reads from `dev/icons/pictures`. */
export function Drawing({ name, ...props }: SvgProps & { name: keyof typeof drawings }) {
  const { viewBox, paths } = drawings[name];
  return (
    <Svg viewBox={viewBox} fill="none" strokeLinecap="round" strokeLinejoin="round" {...props}>
      {paths.map((path) => (
        <Path key={path.d} {...path} />
      ))}
    </Svg>
  );
}
