import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { Picture } from '@/components/images/Picture';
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
  return <Pictures {...settings} swipes={swipeAble && !lowDataUsage} onPress={clickAction && (() => clickAction())} />;
}

/**
 * Shows the small pictures first, since a list may have cached them, and draws the full-size pictures over them once
 * loaded. In low data mode, only the full-screen viewer loads full-size pictures.
 */
function GalleryPictures({ swipeAble = true, swiperImages = [], ...settings }: Props) {
  const { lowDataUsage } = useAppSelector(DataUsageSelector);
  const { viewer, loadImageViewer } = useImageViewer(
    swiperImages.map(({ url }, index) => ({ url, preview: getUrl(settings.pictures?.[index]) })),
  );
  const originals = lowDataUsage ? [] : swiperImages;
  const onPress = swiperImages.length ? loadImageViewer : undefined;
  return (
    <>
      <Pictures {...settings} originals={originals} swipes={swipeAble} onPress={onPress} waits />
      {viewer}
    </>
  );
}

const getUrl = (picture?: NonNullable<SharedProps['pictures']>[number]) =>
  typeof picture === 'object' ? picture.url : picture;

type PicturesProps = SharedProps & {
  swipes: boolean;
  onPress?: (index: number) => void;
  /** Full-size versions of `pictures`, drawn over them once loaded. */
  originals?: readonly { url: string }[];
  /** Loads the pictures with low priority. */
  waits?: boolean;
};

function Pictures({
  pictures = [],
  originals = [],
  swipes,
  swiperWidth,
  onPress,
  waits = false,
  ...settings
}: PicturesProps) {
  const pages = pictures.length;
  const isSinglePicture = !swipes || pages < 2;
  const renderPicture = (index: number) => {
    const uri = getUrl(pictures[index]);
    const original = originals[index]?.url;
    const isUncropped = settings.imageSizeContain || (isSinglePicture && !!settings.employmentType);
    const content = (
      <>
        <AdPicture uri={uri} whole={isUncropped} priority={waits || index ? 'low' : 'normal'} />
        {original && original !== uri && (
          <Picture
            source={{ uri: original }}
            contentFit={isUncropped ? 'contain' : 'cover'}
            priority="low"
            style={styles.over}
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
    <PicturePager pages={pages} width={swiperWidth} aria-hidden={!onPress}>
      {renderPicture}
    </PicturePager>
  );
}

const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  over: { position: 'absolute', width: '100%', height: '100%' },
});
