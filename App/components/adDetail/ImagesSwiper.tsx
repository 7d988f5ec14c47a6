import { memo, type ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { ListImagesSwiper } from '@/components/adCards/ListImagesSwiper';
import { IconButton } from '@/components/buttons/IconButton';
import { LeftButton } from '@/components/headers/LeftButton';
import { RightButton } from '@/components/headers/RightButton';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import { useThrottle } from '@/components/hooks/useThrottle';
import { type MenuOption, ZelMenu } from '@/components/popupMenu/ZelMenu';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { isEqual } from '@/store/selectors/isEqual';
import { COLORS } from '@/theme/colors';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';

type Props = {
  pictures: readonly string[];
  /** The same in their full size. */
  swiperImages: readonly { url: string }[];
  /** Shows whole pictures instead of filling the frame. */
  imageSizeContain?: boolean;
  refresh?: () => void;
  share?: () => void;
  menu?: readonly MenuOption[];
  /** The one button of an ad that is still being written. */
  publish?: { title: string; action?: () => void };
  /** The heart. */
  children?: ReactNode;
};

/** An ad's pictures, with what can be done over them. They run up under the status bar. */
export const ImagesSwiper = memo(function ImagesSwiper(props: Props) {
  const { pictures, swiperImages, imageSizeContain, refresh, share, menu = [], publish, children } = props;
  const { width } = useWindowDimensions();
  const top = useSafeAreaTop();
  const styles = useStyle();
  const once = useThrottle((action?: () => void) => action?.());
  return (
    <View style={{ height: width * 0.75 }}>
      <ListImagesSwiper
        fromDetail
        pictures={pictures}
        swiperImages={swiperImages}
        imageSizeContain={imageSizeContain}
      />
      <View style={[styles.header, { top }]}>
        <LeftButton style={styles.disc} />
        <View style={styles.room} />
        {publish && <IconButton title={publish.title} onPress={once(publish.action)} />}
        {refresh && <RightButton rightButtonText={ICONS_NAME.REFRESH} nextScreen={refresh} style={styles.disc} />}
        {share && <RightButton rightButtonText={ICONS_NAME.SHARE} nextScreen={share} style={styles.disc} />}
        {menu.length > 0 && (
          <ZelMenu
            options={menu}
            iconProp={{ iconColor: COLORS.white, iconSize: Metrics.icons.xSmall }}
            btnStyle={styles.disc}
          />
        )}
      </View>
      {children && <View style={styles.heart}>{children}</View>}
    </View>
  );
}, isEqual);

const SIZE = 40;
/** What stands over a picture. */
export const disc = {
  width: SIZE,
  height: SIZE,
  borderRadius: SIZE / 2,
  alignItems: 'center',
  justifyContent: 'center',
  marginLeft: 0,
  marginRight: 0,
  paddingHorizontal: 0,
  // A dark disc keeps white icons visible over a white picture.
  backgroundColor: COLORS.blackO3,
} as const;

const useStyle = themedStyles(() => ({
  header: {
    position: 'absolute',
    start: 10,
    end: 10,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 10,
    paddingTop: 8,
    pointerEvents: 'box-none',
  },
  room: { flex: 1 },
  disc,
  heart: { position: 'absolute', end: 10, bottom: 10, ...disc },
}));
