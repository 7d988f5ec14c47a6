import { Platform, type TextStyle } from 'react-native';
import { __iOS__, isRTL } from '@/platform/flags';
import { createStyleHook } from '@/theme/createStyleHook';
import { fontFamily as FontFamily, Fonts } from '@/theme/fonts';
import { scaleByFontScale } from '@/theme/scaleByFontScale';

const MAX_MULTILINE_HEIGHT = scaleByFontScale(__iOS__ ? 116 : 110);

/** Shared styles of the inputs, also used by range filters and by fields for additional phone numbers. */
export const useStyle = createStyleHook(({ colors }) => ({
  paperInputRow: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleByFontScale(50),
    backgroundColor: 'transparent',
  },
  multiLineStyle: { height: 'auto', minHeight: scaleByFontScale(50), maxHeight: MAX_MULTILINE_HEIGHT },
  multiLineText: { maxHeight: MAX_MULTILINE_HEIGHT - scaleByFontScale(22) },
  // Aligns the icon with the text, which is in the lower part of the field because of the label.
  paperIconBox: {
    height: scaleByFontScale(50),
    alignSelf: 'center',
    paddingTop: scaleByFontScale(18),
    paddingBottom: 4,
  },
  paperInputStyle: {
    flex: 1,
    ...Fonts.style.link,
    paddingHorizontal: 0,
    borderRadius: 0,
    // By default, iOS aligns Latin letters and digits to the left, even in Arabic.
    textAlign: __iOS__ && isRTL ? 'right' : undefined,
  },
  inputFamily: { fontFamily: FontFamily.Regular.fontFamily, color: colors.mainFontColor },
  disabledText: { color: colors.lightFontColor },
  inputRow: { flexDirection: 'row', alignItems: 'center', height: scaleByFontScale(50) },
  inputStyle: {
    flex: 1,
    width: '100%',
    // Lets the input shrink, so that a long text can't push out the content after it.
    minWidth: 0,
    paddingVertical: 0,
    ...Fonts.style.link,
    // No `textAlign`: in text inputs, Android doesn't swap `left` and `right` for Arabic. By default, the writing
    // direction determines the alignment.
    writingDirection: isRTL ? 'rtl' : 'ltr',
  },
  // Only used in the Arabic app: phone numbers are written from left to right, but aligned to the right like other
  // texts.
  phoneNumber: Platform.select<TextStyle>({
    // Browsers detect the writing direction of the number themselves.
    web: {},
    default: { direction: 'ltr', writingDirection: 'ltr', textAlign: 'right' },
  }),
  // Only used in the Arabic app: aligns a phone number to the left, next to its country code. In browsers, React Native
  // swaps `left` and `right` for Arabic.
  afterCode: { textAlign: Platform.OS === 'web' ? 'right' : 'left' },
  bgColor: { backgroundColor: colors.background },
  bgTrans: { backgroundColor: 'transparent' },
  errorHelper: { color: colors.errorBox },
  errorMargin: { marginStart: 30 },
  rangeRow: { flexDirection: 'row', justifyContent: 'space-between' },
  textBorder: { borderColor: colors.horizontalLine },
  appendableInput: { flexDirection: 'row', alignItems: 'center' },
  rightText: { color: colors.primary },
}));
