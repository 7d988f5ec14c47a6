import { Platform, type TextStyle } from 'react-native';
import { __iOS__, isRTL } from '@/platform/flags';
import { fontFamily as FontFamily, Fonts } from '@/theme/fonts';
import { forText } from '@/theme/forText';
import { themedStyles } from '@/theme/themedStyles';

/** A long text scrolls within its field from here on. */
const TALLEST = forText(__iOS__ ? 116 : 110);

/** Sizes and fonts of the inputs; the filter's ranges and the appended phone numbers borrow entries of it. */
export const useStyle = themedStyles(({ colors }) => ({
  paperInputRow: { flexDirection: 'row', alignItems: 'center', height: forText(50), backgroundColor: 'transparent' },
  multiLineStyle: { height: 'auto', minHeight: forText(50), maxHeight: TALLEST },
  multiLineText: { maxHeight: TALLEST - forText(22) },
  // On the line of the text, which a label leaves the lower part of the field.
  paperIconBox: { height: forText(50), alignSelf: 'center', paddingTop: forText(18), paddingBottom: 4 },
  paperInputStyle: {
    flex: 1,
    ...Fonts.style.link,
    paddingHorizontal: 0,
    borderRadius: 0,
    // By itself an iPhone sets Latin letters and digits to the left, in Arabic too.
    textAlign: __iOS__ && isRTL ? 'right' : undefined,
  },
  inputFamily: { fontFamily: FontFamily.Regular.fontFamily, color: colors.mainFontColor },
  disabledText: { color: colors.lightFontColor },
  inputRow: { flexDirection: 'row', alignItems: 'center', height: forText(50) },
  inputStyle: {
    flex: 1,
    width: '100%',
    // A long text scrolls in its field, and leaves what stands behind it in sight.
    minWidth: 0,
    // Android adds its own.
    paddingVertical: 0,
    ...Fonts.style.link,
    // Without an alignment the text stands on the reading side: Android does not turn that of a field.
    writingDirection: isRTL ? 'rtl' : 'ltr',
  },
  // In Arabic too, a phone number runs from left to right: up to the reading side, or from its country code.
  phoneNumber: Platform.select<TextStyle>({
    // A browser sees by itself how a text runs, and takes sides by the page.
    web: {},
    default: { direction: 'ltr', writingDirection: 'ltr', textAlign: 'right' },
  }),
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
