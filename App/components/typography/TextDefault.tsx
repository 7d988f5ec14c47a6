import { type ComponentRef, memo, type Ref } from 'react';
import { Platform, type StyleProp, Text, type TextProps, type TextStyle } from 'react-native';
import { isRTL } from '@/platform/flags';
import { fontScaling } from '@/platform/fontScaling';
import { createStyleHook } from '@/theme/createStyleHook';
import { Fonts } from '@/theme/fonts';
import { checkArabic } from '@/utils/checks';
import { Announcement } from './Announcement';
import { BrowserEllipsisFix } from './BrowserEllipsisFix';
import { getArabicTextPadding } from './getArabicTextPadding';
import { ShrinkToFit } from './ShrinkToFit';
import { ALIGNMENT_AND_CASE_STYLES, TYPOGRAPHY_STYLE } from './typographyStyle';

const FLAG_STYLE = { ...TYPOGRAPHY_STYLE, ...ALIGNMENT_AND_CASE_STYLES };
const FLAGS = Object.keys(FLAG_STYLE) as (keyof typeof FLAG_STYLE)[];

/** To switch a flag off, pass `undefined`: even `false` would apply its style. */
type TextFlags = { [Flag in keyof typeof FLAG_STYLE]?: true };

export type TextDefaultProps = TextProps &
  TextFlags & {
    ref?: Ref<ComponentRef<typeof Text>>;
    /** Set to `false` for texts by users, so that their writing direction depends on their letters. */
    forceRTL?: boolean;
    textColor?: StyleProp<TextStyle>;
  };

/**
 * Invisible character at the start of the Arabic app's texts on Android, which takes a text's direction from its first
 * letter. Otherwise, a text that starts with a Latin name would be written from left to right.
 */
const RIGHT_TO_LEFT_MARK = '\u200F';

const AUTO_DIRECTION_STYLE: TextStyle = { writingDirection: 'auto', textAlign: 'left' };

const useStyle = createStyleHook(({ colors }) => ({
  text: {
    color: colors.mainFontColor,
    fontSize: Fonts.size.regular,
    writingDirection: isRTL ? 'rtl' : 'ltr',
    includeFontPadding: false,
    textAlignVertical: 'center',
    // Without this style, browsers would align each text by its own writing direction. In the Arabic app, `left` aligns
    // texts to the right, because React Native swaps left and right.
    ...Platform.select({ web: { textAlign: 'left' } }),
  },
}));

/**
 * The app's text component. Weight, size and alignment are flags, as in `<TextDefault semiBold link>`. Without
 * `forceRTL`, the writing direction depends on the letters of the text instead of the app's language.
 */
export const TextDefault = memo(function TextDefault(props: TextDefaultProps) {
  const { children, forceRTL = true, numberOfLines = 0, textColor, style, ...rest } = props;
  const styles = useStyle();
  // A flag is either `true` or missing.
  const flagStyles = FLAGS.filter((flag) => props[flag] !== undefined).map((flag) => FLAG_STYLE[flag]);
  const directionStyle = forceRTL ? undefined : AUTO_DIRECTION_STYLE;
  const textStyle = [styles.text, directionStyle, TYPOGRAPHY_STYLE.regular, flagStyles, textColor, style];
  const isArabic = typeof children === 'string' ? checkArabic(children) : isRTL;
  const paddedStyle = [textStyle, isArabic && getArabicTextPadding(textStyle)];
  const { allowFontScaling, maxFontSizeMultiplier } = props;
  const scaledStyle = fontScaling.applyLimits(paddedStyle, { allowFontScaling, maxFontSizeMultiplier });
  // The errors of form fields are the only alerts that are announced politely.
  const isFieldError = props['aria-live'] === 'polite' && props.role === 'alert';
  return (
    <Text {...rest} numberOfLines={numberOfLines} style={scaledStyle}>
      {Platform.OS === 'android' && isRTL && forceRTL ? RIGHT_TO_LEFT_MARK : null}
      {/* These three draw nothing. They add what browsers and the screen readers of phones lack. */}
      {props.adjustsFontSizeToFit && <ShrinkToFit text={children} />}
      {props['aria-live'] && (
        <Announcement text={children} urgent={props['aria-live'] === 'assertive'} isFieldError={isFieldError} />
      )}
      {!forceRTL && numberOfLines > 1 && <BrowserEllipsisFix lines={numberOfLines} text={children} />}
      {children}
    </Text>
  );
});
