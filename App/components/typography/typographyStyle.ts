import { StyleSheet } from 'react-native';
import { fontFamily as FontFamily, Fonts } from '@/theme/fonts';

/** Styles of the flags of `TextDefault`. If flags conflict, the last one in this table wins. */
export const TYPOGRAPHY_STYLE = StyleSheet.create({
  bold: FontFamily.Bold,
  semiBold: FontFamily.SemiBold,
  medium: FontFamily.Medium,
  regular: FontFamily.Regular,
  light: FontFamily.Light,
  heavy: FontFamily.Heavy,
  H6: Fonts.style.h6,
  H5: Fonts.style.h5,
  H4: Fonts.style.h4,
  H3: Fonts.style.h3,
  H2: Fonts.style.h2,
  H1: Fonts.style.h1,
  normal: Fonts.style.normal,
  description: Fonts.style.description,
  link: Fonts.style.link,
  terms: Fonts.style.terms,
  small: Fonts.style.small,
  extraSmall: Fonts.style.extraSmall,
  tiny: Fonts.style.tiny,
});

export const ALIGNMENT_AND_CASE_STYLES = StyleSheet.create({
  upperCase: { textTransform: 'uppercase' },
  rightAlign: { textAlign: 'right' },
  center: { textAlign: 'center' },
});
