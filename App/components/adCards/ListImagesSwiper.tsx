import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { Picture } from '@/components/images/Picture';
import { Pressable } from '@/components/Pressable';
import { t } from '@/i18n/translate';
import { DataUsageSelector } from '@/store/auth/selectors';
import { isDeepEqual } from '@/store/selectors/isDeepEqual';
import { PicturePager } from '../images/PicturePager';
import { useImageViewer } from '../images/useImageViewer';
import { AdPicture } from './AdPicture';

type SharedProps = {
  pictures?: readonly (string | { url?: string; id?: string | number })[];
  /** Width of one picture; defaults to the window's width. */
  swiperWidth?: number;
  /** Fits whole pictures into their frame instead of cropping them. */
  imageSizeContain?: boolean;
  /** Set for jobs. Their only picture is a company logo, which must not be cropped. */
  employmentType?: string;
};

type Props = SharedProps & {
  swipeAble?: boolean;
  /** Called when a picture is tapped. Without it, taps go to the card that contains the pictures. */
  clickAction?: () => void;
  /** Set on the detail screen, where a tap opens the `swiperImages` in the full-screen viewer. */
  fromDetail?: boolean;
  swiperImages?: readonly { url: string }[];
};

/** Swiper for the pictures of an ad. Shows only the first one if `swipeAble` is false. */
export const ListImagesSwiper = memo(function ListImagesSwiper({ fromDetail = false, ...props }: Props) {
  return fromDetail ? <GalleryPictures {...props} /> : <ListPictures {...props} />;
}, isDeepEqual);

function ListPictures({ swipeAble = true, clickAction, ...settings }: Props) {
  const { lowDataUsage } = useAppSelector(DataUsageSelector);
  // `onPress` gets the index of the tapped picture, but `clickAction` takes no arguments.
  const onPress = clickAction && (() => clickAction());
  return <Pictures {...settings} isSwipeable={swipeAble && !lowDataUsage} onPress={onPress} />;
}

/**
 * Shows the small pictures first, since a list may have cached them, and draws the full-size pictures over them once
 * loaded. In low data mode, only the full-screen viewer loads full-size pictures.
 */
function GalleryPictures(props: Props) {
  const { pictures: smallPictures = [], swiperImages: fullSizePictures = [], swipeAble = true, ...settings } = props;
  const { lowDataUsage } = useAppSelector(DataUsageSelector);
  const { viewer, loadImageViewer } = useImageViewer(
    fullSizePictures.map(({ url }, index) => ({ url, preview: getUrl(smallPictures[index]) })),
  );
  return (
    <>
      <Pictures
        {...settings}
        pictures={smallPictures}
        fullSizePictures={lowDataUsage ? [] : fullSizePictures}
        isSwipeable={swipeAble}
        onPress={fullSizePictures.length ? loadImageViewer : undefined}
        hasLowPriority
      />
      {viewer}
    </>
  );
}

function getUrl(picture?: NonNullable<SharedProps['pictures']>[number]) {
  return typeof picture === 'object' ? picture.url : picture;
}

type PicturesProps = SharedProps & {
  isSwipeable: boolean;
  onPress?: (index: number) => void;
  /** Full-size versions of `pictures`, drawn over them once loaded. */
  fullSizePictures?: readonly { url: string }[];
  /** Loads the pictures with low priority. */
  hasLowPriority?: boolean;
};

function Pictures({
  pictures = [],
  fullSizePictures = [],
  isSwipeable,
  swiperWidth,
  onPress,
  hasLowPriority = false,
  ...settings
}: PicturesProps) {
  const isSinglePicture = !isSwipeable || pictures.length < 2;
  const renderPicture = (index: number) => {
    const uri = getUrl(pictures[index]);
    const fullSizeUri = fullSizePictures[index]?.url;
    const isCompanyLogo = isSinglePicture && !!settings.employmentType;
    const isUncropped = settings.imageSizeContain || isCompanyLogo;
    const priority = index === 0 && !hasLowPriority ? 'normal' : 'low';
    const content = (
      <>
        <AdPicture uri={uri} isUncropped={isUncropped} priority={priority} />
        {fullSizeUri && fullSizeUri !== uri && (
          <Picture
            source={{ uri: fullSizeUri }}
            contentFit={isUncropped ? 'contain' : 'cover'}
            priority="low"
            style={styles.overlay}
          />
        )}
      </>
    );
    if (!onPress) return content;
    return (
      <Pressable
        role="button"
        aria-label={`${t('spoken:picture')} ${index + 1}`}
        onPress={() => onPress(index)}
        style={styles.fill}
      >
        {content}
      </Pressable>
    );
  };
  if (isSinglePicture) return renderPicture(0);
  return (
    // Pictures that can't be tapped offer nothing to users of a screen reader.
    <PicturePager pages={pictures.length} width={swiperWidth} aria-hidden={!onPress}>
      {renderPicture}
    </PicturePager>
  );
}

const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  overlay: { position: 'absolute', width: '100%', height: '100%' },
});
