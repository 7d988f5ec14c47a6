import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { ZelImage } from '@/components/images/ZelImage';
import { isEqual } from '@/store/selectors/isEqual';

export type SwiperPicture = string | { url?: string; id?: string | number };

type Props = {
  pictures?: readonly SwiperPicture[];
  /** Without it a tap is left to what the pictures lie in. */
  clickAction?: () => void;
  swiperWidth?: number;
  swipeAble?: boolean;
  imageSizeContain?: boolean;
  /** A job's picture is a logo, which is never cropped. */
  employmentType?: string;
};

const addressOf = (picture?: SwiperPicture) => (typeof picture === 'object' ? picture.url : picture) || undefined;

export const ListImagesSwiper = memo(function ListImagesSwiper(props: Props) {
  const { pictures = [], employmentType = '', imageSizeContain = false } = props;
  const uri = addressOf(pictures[0]);
  const contain = !uri || employmentType || imageSizeContain;
  return <ZelImage imgSource={uri} imgStyle={styles.page} resizeMode={contain ? 'contain' : 'cover'} />;
}, isEqual);

const styles = StyleSheet.create({ page: { width: '100%', height: '100%' } });
