import { memo } from 'react';
import { createStyleHook } from '@/theme/createStyleHook';
import { Picture, type PictureProps } from './Picture';

/** A URL, an image that is bundled with the app (`require`), or a URL with request headers and a priority. */
export type PictureSource =
  string | number | { uri?: string; headers?: Record<string, string>; priority?: PictureProps['priority'] };

type Props = {
  imgSource?: PictureSource;
  imgStyle?: PictureProps['style'];
  resizeMode?: 'cover' | 'contain';
  alt?: string;
};

const noImage = require('@/Images/noImage.png');

/** A cached picture. Shows the "no image" picture while it loads, or if there is no picture. */
export const ZelImage = memo(function ZelImage({ imgSource, imgStyle, resizeMode = 'cover', alt = '' }: Props) {
  const styles = useStyle();
  const { uri, headers, priority } = typeof imgSource === 'object' ? imgSource : { uri: imgSource };
  // React Native represents an image that is bundled with the app by a number.
  const isBundled = typeof uri === 'number';
  const source = isBundled ? uri : { uri, headers };
  return (
    <Picture
      source={uri ? source : noImage}
      // Lists recycle their cells: without a key, the previous ad's picture stays until the new one has loaded.
      recyclingKey={String(uri)}
      placeholder={noImage}
      placeholderContentFit={resizeMode}
      contentFit={resizeMode}
      priority={priority}
      alt={alt}
      style={[styles.frame, imgStyle ?? styles.thumbnail]}
    />
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  frame: { backgroundColor: colors.background },
  thumbnail: { width: 50, height: 50, borderRadius: 8, overflow: 'hidden' },
}));
