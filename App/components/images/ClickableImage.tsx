import { memo } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable } from '@/components/Pressable';
import { t } from '@/i18n/translate';
import type { PictureProps } from './Picture';
import { type PictureSource, ZelImage } from './ZelImage';

type Props = {
  imgSource?: PictureSource;
  imgStyle?: PictureProps['style'];
  containerStyle?: StyleProp<ViewStyle>;
  clickAction?: () => void;
  /** Set for jobs only. Their pictures are logos, so they are not cropped. */
  employmentType?: string;
  imageSizeContain?: boolean;
  label?: string;
};

export const ClickableImage = memo(function ClickableImage(props: Props) {
  const { imgSource, imgStyle = styles.picture, containerStyle = styles.fill, clickAction } = props;
  const { employmentType = '', imageSizeContain = false, label = t('spoken:picture') } = props;
  // The picture of a job is a company logo. Logos and the "no image" picture are shown as a whole.
  const isLogo = employmentType !== '';
  const shouldCrop = imgSource && !isLogo && !imageSizeContain;
  return (
    <Pressable role="button" aria-label={label} onPress={() => clickAction?.()} style={containerStyle}>
      <ZelImage imgSource={imgSource} imgStyle={imgStyle} resizeMode={shouldCrop ? 'cover' : 'contain'} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  picture: { flex: 1, borderRadius: 8, overflow: 'hidden' },
});
