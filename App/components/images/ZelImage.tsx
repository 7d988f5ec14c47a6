import { memo } from 'react';
import { themedStyles } from '@/theme/themedStyles';
import { Picture, type PictureProps } from './Picture';

/** An address, a picture of the app's own, or an address with how to load it. */
export type PictureSource =
  string | number | { uri?: string; headers?: Record<string, string>; priority?: PictureProps['priority'] };

type Props = {
  imgSource?: PictureSource;
  imgStyle?: PictureProps['style'];
  resizeMode?: 'cover' | 'contain';
  /** Read out; without it the picture only decorates. */
  alt?: string;
};

const noImage = require('@/Images/noImage.png');

/** A cached picture; the no-image picture stands in until it is here, and for good where there is none. */
export const ZelImage = memo(function ZelImage({ imgSource, imgStyle, resizeMode = 'cover', alt = '' }: Props) {
  const styles = useStyle();
  const { uri, headers, priority } = typeof imgSource === 'object' ? imgSource : { uri: imgSource };
  return (
    <Picture
      source={typeof uri === 'string' && uri ? { uri, headers } : uri || noImage}
      // A list reuses its cells: without this the previous ad's picture stays until the next one is loaded.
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

const useStyle = themedStyles(({ colors }) => ({
  frame: { backgroundColor: colors.background },
  thumbnail: { width: 50, height: 50, borderRadius: 8, overflow: 'hidden' },
}));
