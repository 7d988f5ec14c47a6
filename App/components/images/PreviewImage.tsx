import { memo, type ReactNode } from 'react';
import {
  Image,
  type ImageURISource,
  Pressable,
  type PressableProps,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { useTranslation } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';
import { VideoStill } from './VideoStill';

type Props = {
  imgSource?: ImageURISource;
  /** A new key loads the picture again, such as after it was edited. */
  imgKey?: string | number;
  isCover?: boolean;
  isSelected?: boolean;
  imageRemove?: () => void;
  boxStyle?: StyleProp<ViewStyle>;
  btnProps?: Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> };
  /** For a video: the style of the whole box. */
  videoIconStyle?: StyleProp<ViewStyle>;
  /** Drawn over the picture. */
  children?: ReactNode;
};

/** A cross that can be told from any picture under it. An iPhone draws no shadow without an offset. */
const cross = (color: string, textShadowColor: string) => ({
  color,
  style: { textShadowColor, textShadowRadius: 4, textShadowOffset: { width: 0, height: 0 } },
});
const light = cross('white', 'black');
const dark = cross('black', 'white');

const noImage = require('@/Images/noImage.png');

/** A picture or video that the user picked, with a cross to take it back. */
export const PreviewImage = memo(function PreviewImage(props: Props) {
  const { imgSource, imgKey, isCover = false, isSelected = false, imageRemove, videoIconStyle, children } = props;
  const { style, ...touch } = props.btnProps ?? {};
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
        {videoIconStyle && imgSource ? (
          <VideoStill key={imgKey} source={imgSource} />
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
      {/* Beside the picture, not in it: a screen reader does not reach a button within another one. */}
      {!touch.disabled && (
        <Pressable
          role="button"
          aria-label={`${t('common:remove')} ${label}`}
          onPress={() => imageRemove?.()}
          android_ripple={{ color: styles.crossPressed.backgroundColor, radius: 15 }}
          style={({ pressed }) => [styles.cross, pressed && styles.crossPressed]}
        >
          <VectorIcon name="close" size={15} {...(videoIconStyle ? light : dark)} />
        </Pressable>
      )}
    </View>
  );
});

const useStyle = themedStyles(({ colors }) => ({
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
  cross: { position: 'absolute', top: 0, right: 0, ...Alignment.Psmall },
  crossPressed: { borderRadius: 20, backgroundColor: colors.rippleColor },
}));
