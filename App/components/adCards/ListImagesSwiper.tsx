import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { Picture } from '@/components/images/Picture';
import { t } from '@/i18n/translate';
import { DataUsageSelector } from '@/store/auth/selectors';
import { isEqual } from '@/store/selectors/isEqual';
import { PicturePager } from '../images/PicturePager';
import { useImageViewer } from '../images/useImageViewer';
import { AdPicture } from './AdPicture';

type Look = {
  pictures?: readonly (string | { url?: string; id?: string | number })[];
  /** The width of a page; that of the window unless given. */
  swiperWidth?: number;
  /** Fits pictures into their page instead of filling it. */
  imageSizeContain?: boolean;
  /** A job's one picture is a logo, which is never cropped. */
  employmentType?: string;
};

type Props = Look & {
  swipeAble?: boolean;
  /** What a tap does; without it the tap goes to the card that the pictures lie in. */
  clickAction?: () => void;
  /** For the gallery of an ad's page: a tap opens the `swiperImages` on the whole screen. */
  fromDetail?: boolean;
  swiperImages?: readonly { url: string }[];
};

/** An ad's pictures as pages to swipe through, or the first one alone. */
export const ListImagesSwiper = memo(function ListImagesSwiper({ fromDetail = false, ...props }: Props) {
  return fromDetail ? <GalleryPictures {...props} /> : <CardPictures {...props} />;
}, isEqual);

/** Users who save data get one picture a card. */
function CardPictures({ swipeAble = true, clickAction, ...look }: Props) {
  const { lowDataUsage } = useAppSelector(DataUsageSelector);
  return <Pictures {...look} swipes={swipeAble && !lowDataUsage} onPress={clickAction && (() => clickAction())} />;
}

/** The pictures that the phone has from a list stand at once; users who save data see larger ones when they ask for them. */
function GalleryPictures({ swipeAble = true, swiperImages = [], ...look }: Props) {
  const { lowDataUsage } = useAppSelector(DataUsageSelector);
  const { viewer, loadImageViewer } = useImageViewer(
    swiperImages.map(({ url }, index) => ({ url, preview: addressOf(look.pictures?.[index]) })),
  );
  const originals = lowDataUsage ? [] : swiperImages;
  const onPress = swiperImages.length ? loadImageViewer : undefined;
  return (
    <>
      <Pictures {...look} originals={originals} swipes={swipeAble} onPress={onPress} waits />
      {viewer}
    </>
  );
}

const addressOf = (picture?: NonNullable<Look['pictures']>[number]) =>
  typeof picture === 'object' ? picture.url : picture;

type Shown = Look & {
  swipes: boolean;
  onPress?: (index: number) => void;
  /** Cover the pictures as soon as they are here. */
  originals?: readonly { url: string }[];
  /** Lets all else on the screen load first. */
  waits?: boolean;
};

function Pictures({ pictures = [], originals = [], swipes, swiperWidth, onPress, waits = false, ...look }: Shown) {
  const pages = pictures.length;
  const single = !swipes || pages < 2;
  const draw = (index: number) => {
    const uri = addressOf(pictures[index]);
    const original = originals[index]?.url;
    const whole = look.imageSizeContain || (single && !!look.employmentType);
    const drawn = (
      <>
        <AdPicture uri={uri} whole={whole} priority={waits || index ? 'low' : 'normal'} />
        {original && original !== uri && (
          <Picture
            source={{ uri: original }}
            contentFit={whole ? 'contain' : 'cover'}
            priority="low"
            style={styles.over}
          />
        )}
      </>
    );
    if (!onPress) return drawn;
    return (
      <Pressable
        role="button"
        aria-label={`${t('spoken:picture')} ${index + 1}`}
        onPress={() => onPress(index)}
        style={styles.fill}
      >
        {drawn}
      </Pressable>
    );
  };
  if (single) return draw(0);
  return (
    <PicturePager pages={pages} width={swiperWidth} aria-hidden={!onPress}>
      {draw}
    </PicturePager>
  );
}

const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  over: { position: 'absolute', width: '100%', height: '100%' },
});
