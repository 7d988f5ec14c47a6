import { Image, type ImageProps } from 'expo-image';

export type PictureProps = Pick<
  ImageProps,
  'contentFit' | 'placeholderContentFit' | 'priority' | 'recyclingKey' | 'onError' | 'style'
> & {
  onLoad?: () => void;
  source: { uri: string; headers?: Record<string, string> } | number;
  placeholder?: number;
  /** Description for screen readers. Without it, the picture counts as decorative. */
  alt?: string;
};

/** An image view that caches pictures on the phone. */
export const Picture = ({ alt = '', ...props }: PictureProps) => (
  <Image accessible={!!alt} accessibilityLabel={alt} {...props} />
);
