import { Image, type ImageProps } from 'expo-image';

export type PictureProps = Pick<
  ImageProps,
  'contentFit' | 'placeholderContentFit' | 'priority' | 'recyclingKey' | 'onError' | 'style'
> & {
  onLoad?: () => void;
  source: { uri: string; headers?: Record<string, string> } | number;
  /** A picture of the app's own that stands in until the source is here. */
  placeholder?: number;
  /** Read out; without it the picture only decorates. */
  alt?: string;
};

/** The cached image view, as the app uses it. */
export const Picture = ({ alt = '', ...props }: PictureProps) => (
  <Image accessible={!!alt} accessibilityLabel={alt} {...props} />
);
