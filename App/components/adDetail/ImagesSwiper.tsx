import { memo, type ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { ListImagesSwiper } from '@/components/adCards/ListImagesSwiper';
import { IconButton } from '@/components/buttons/IconButton';
import { LeftButton } from '@/components/headers/LeftButton';
import { RightButton } from '@/components/headers/RightButton';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { type MenuOption, ZelMenu } from '@/components/popupMenu/ZelMenu';
import { isDeepEqual } from '@/store/selectors/isDeepEqual';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

type Props = {
  pictures: readonly string[];
  /** Full-size versions of `pictures`. */
  swiperImages: readonly { url: string }[];
  imageSizeContain?: boolean;
  refresh?: () => void;
  share?: () => void;
  menu?: readonly MenuOption[];
  /** Set in the preview of an ad form: the button that publishes or updates the ad. */
  publish?: { title: string; action?: () => void };
  /** The favourite button. */
  children?: ReactNode;
};

/** Picture swiper at the top of an ad's page, with buttons over the pictures. It extends behind the status bar. */
export const ImagesSwiper = memo(function ImagesSwiper(props: Props) {
  const { pictures, swiperImages: fullSizePictures, imageSizeContain, menu = [], publish, children } = props;
  const { width } = useWindowDimensions();
  const top = useSafeAreaTop();
  const styles = useStyle();
  const publishAd = useThrottledCallback(publish?.action);
  const renderIconButton = (icon: 'REFRESH' | 'SHARE', onPress?: () => void) =>
    onPress && <RightButton rightButtonText={icon} nextScreen={onPress} style={styles.disc} />;
  return (
    <View style={{ height: width * 0.75 }}>
      <ListImagesSwiper
        fromDetail
        pictures={pictures}
        swiperImages={fullSizePictures}
        imageSizeContain={imageSizeContain}
      />
      <View style={[styles.header, { top }]}>
        <LeftButton style={styles.disc} />
        <View style={styles.spacer} />
        {publish && <IconButton title={publish.title} onPress={() => publishAd()} />}
        {renderIconButton('REFRESH', props.refresh)}
        {renderIconButton('SHARE', props.share)}
        {menu.length > 0 && (
          <ZelMenu
            options={menu}
            iconProp={{ iconColor: COLORS.white, iconSize: Metrics.icons.xSmall }}
            btnStyle={styles.disc}
          />
        )}
      </View>
      {children && <View style={styles.favouriteButton}>{children}</View>}
    </View>
  );
}, isDeepEqual);

const BUTTON_SIZE = 40;
export const overlayButtonStyle = {
  width: BUTTON_SIZE,
  height: BUTTON_SIZE,
  borderRadius: BUTTON_SIZE / 2,
  alignItems: 'center',
  justifyContent: 'center',
  marginLeft: 0,
  marginRight: 0,
  paddingHorizontal: 0,
  // A dark background keeps white icons visible on light pictures.
  backgroundColor: COLORS.blackO3,
} as const;

const useStyle = createStyleHook(() => ({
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
  spacer: { flex: 1 },
  disc: overlayButtonStyle,
  favouriteButton: { position: 'absolute', end: 10, bottom: 10, ...overlayButtonStyle },
}));
