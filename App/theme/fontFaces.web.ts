type Weight = 300 | 400 | 500 | 600 | 700;

const getLatinFonts = (): Record<Weight | 800, string> => ({
  300: require('@expo-google-fonts/public-sans/300Light/PublicSans_300Light.ttf'),
  400: require('@expo-google-fonts/public-sans/400Regular/PublicSans_400Regular.ttf'),
  500: require('@expo-google-fonts/public-sans/500Medium/PublicSans_500Medium.ttf'),
  600: require('@expo-google-fonts/public-sans/600SemiBold/PublicSans_600SemiBold.ttf'),
  700: require('@expo-google-fonts/public-sans/700Bold/PublicSans_700Bold.ttf'),
  800: require('@expo-google-fonts/public-sans/800ExtraBold/PublicSans_800ExtraBold.ttf'),
});
const getArabicFonts = (): Record<Weight, string> => ({
  300: require('@expo-google-fonts/ibm-plex-sans-arabic/300Light/IBMPlexSansArabic_300Light.ttf'),
  400: require('@expo-google-fonts/ibm-plex-sans-arabic/400Regular/IBMPlexSansArabic_400Regular.ttf'),
  500: require('@expo-google-fonts/ibm-plex-sans-arabic/500Medium/IBMPlexSansArabic_500Medium.ttf'),
  600: require('@expo-google-fonts/ibm-plex-sans-arabic/600SemiBold/IBMPlexSansArabic_600SemiBold.ttf'),
  700: require('@expo-google-fonts/ibm-plex-sans-arabic/700Bold/IBMPlexSansArabic_700Bold.ttf'),
});

const icons: string = require('../../assets/fonts/custom_icons.ttf');

const ARABIC_LETTERS = 'U+0600-06FF, U+0750-077F, U+08A0-08FF, U+FB50-FDFF, U+FE70-FEFC';

function createFontRules(family: string, files: Record<number, string>, unicodeRange = 'U+0-10FFFF') {
  return Object.entries(files).map(
    ([weight, file]) =>
      `@font-face { font-family: "${family}"; font-weight: ${weight}; src: url("${file}"); font-display: swap; unicode-range: ${unicodeRange} }`,
  );
}

/**
 * Adds the fonts as CSS rules. The browser only loads the weights that it needs, and shows a fallback font until then.
 */
export function registerFontFaces() {
  if (typeof document === 'undefined') return;
  const arabicFonts = getArabicFonts();
  const styleElement = document.createElement('style');
  styleElement.textContent = [
    ...createFontRules('Public Sans', getLatinFonts()),
    // Public Sans has no Arabic letters. Phones automatically use another font for them, but browsers need a rule.
    ...createFontRules('Public Sans', { ...arabicFonts, 800: arabicFonts[700] }, ARABIC_LETTERS),
    ...createFontRules('IBM Plex Sans Arabic', arabicFonts),
    `@font-face { font-family: ZelIcomoon; src: url("${icons}"); font-display: block }`,
  ].join('\n');
  document.head.append(styleElement);
}
