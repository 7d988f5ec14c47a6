import { memo, type ReactNode } from 'react';
import { Image, type ImageURISource, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Pressable } from '@/components/Pressable';
import { TextDefault } from '@/components/typography/TextDefault';
import { useTranslation } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { VideoThumbnail } from './VideoThumbnail';

type Props = {
  imgSource?: ImageURISource;
  /** Changing the key reloads the picture, for example after it was edited. */
  imgKey?: string | number;
  isCover?: boolean;
  isSelected?: boolean;
  imageRemove?: () => void;
  boxStyle?: StyleProp<ViewStyle>;
  btnProps?: Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> };
  /**
   * Replaces all other styles of the thumbnail. Only set for videos: without this style, the file is shown as a
   * picture.
   */
  videoIconStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The shadow keeps the icon visible on any picture. iOS only draws the shadow if an offset is set. */
const createCrossIcon = (color: string, textShadowColor: string) => ({
  color,
  style: { textShadowColor, textShadowRadius: 4, textShadowOffset: { width: 0, height: 0 } },
});
const lightCross = createCrossIcon('white', 'black');
const darkCross = createCrossIcon('black', 'white');

const noImage = require('@/Images/noImage.png');

/** Thumbnail of a picture or video that the user selected for an ad, with a button to remove it. */
export const PreviewImage = memo(function PreviewImage(props: Props) {
  const { imgSource, imgKey, isCover = false, isSelected = false, imageRemove, videoIconStyle, children } = props;
  const { style, ...touch } = props.btnProps ?? {};
  // Only videos have this style.
  const isVideo = !!videoIconStyle;
  const { t } = useTranslation(['spoken', 'adForm']);
  const styles = useStyle();
  const thumbnail = [styles.thumbnail, props.boxStyle, isSelected && styles.selected, style];
  const label = [t('picture'), isCover && t('coverPhoto')].filter(Boolean).join(', ');
  return (
    <View style={videoIconStyle ?? thumbnail}>
      <Pressable
        role="button"
        aria-label={label}
        aria-selected={isSelected}
        {...touch}
        style={({ pressed }) => [styles.fill, pressed && styles.pressed]}
      >
        {isVideo && imgSource ? (
          <VideoThumbnail key={imgKey} source={imgSource} />
        ) : (
          <Image key={imgKey} source={imgSource ?? noImage} style={styles.fill} />
        )}
        {isCover && (
          <View style={styles.cover}>
            <TextDefault small medium numberOfLines={1} adjustsFontSizeToFit style={styles.coverText}>
              {t('coverPhoto')}
            </TextDefault>
          </View>
        )}
        {children}
      </Pressable>
      {/* This button is not inside the `Pressable` of the picture, because screen readers can't reach a button inside
          another one. */}
      {!touch.disabled && (
        <Pressable
          role="button"
          aria-label={`${t('common:remove')} ${label}`}
          onPress={() => imageRemove?.()}
          android_ripple={{ color: styles.removeButtonPressed.backgroundColor, radius: 15 }}
          style={({ pressed }) => [styles.removeButton, pressed && styles.removeButtonPressed]}
        >
          <VectorIcon name="close" size={15} {...(isVideo ? lightCross : darkCross)} />
        </Pressable>
      )}
    </View>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  thumbnail: {
    width: 110,
    maxWidth: '28%',
    aspectRatio: 1,
    borderRadius: 5,
    overflow: 'hidden',
    backgroundColor: colors.lightButtonBackground,
    ...Alignment.MxSmall,
  },
  selected: { borderWidth: 2, borderColor: colors.primary },
  fill: { width: '100%', height: '100%' },
  pressed: { opacity: 0.7 },
  cover: {
    position: 'absolute',
    bottom: 5,
    width: '95%',
    alignItems: 'center',
    marginHorizontal: 3,
    paddingVertical: 2,
    backgroundColor: colors.primary,
  },
  coverText: { color: colors.whiteFontColor },
  removeButton: { position: 'absolute', top: 0, right: 0, ...Alignment.Psmall },
  removeButtonPressed: { borderRadius: 20, backgroundColor: colors.rippleColor },
}));
