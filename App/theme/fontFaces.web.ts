type Weight = 300 | 400 | 500 | 600 | 700;

/** The address of each font file, by its weight. */
const latin = (): Record<Weight | 800, string> => ({
  300: require('@expo-google-fonts/public-sans/300Light/PublicSans_300Light.ttf'),
  400: require('@expo-google-fonts/public-sans/400Regular/PublicSans_400Regular.ttf'),
  500: require('@expo-google-fonts/public-sans/500Medium/PublicSans_500Medium.ttf'),
  600: require('@expo-google-fonts/public-sans/600SemiBold/PublicSans_600SemiBold.ttf'),
  700: require('@expo-google-fonts/public-sans/700Bold/PublicSans_700Bold.ttf'),
  800: require('@expo-google-fonts/public-sans/800ExtraBold/PublicSans_800ExtraBold.ttf'),
});
const arabicAndLatin = (): Record<Weight, string> => ({
  300: require('@expo-google-fonts/ibm-plex-sans-arabic/300Light/IBMPlexSansArabic_300Light.ttf'),
  400: require('@expo-google-fonts/ibm-plex-sans-arabic/400Regular/IBMPlexSansArabic_400Regular.ttf'),
  500: require('@expo-google-fonts/ibm-plex-sans-arabic/500Medium/IBMPlexSansArabic_500Medium.ttf'),
  600: require('@expo-google-fonts/ibm-plex-sans-arabic/600SemiBold/IBMPlexSansArabic_600SemiBold.ttf'),
  700: require('@expo-google-fonts/ibm-plex-sans-arabic/700Bold/IBMPlexSansArabic_700Bold.ttf'),
});

const icons: string = require('../../assets/fonts/custom_icons.ttf');

const ARABIC_LETTERS = 'U+0600-06FF, U+0750-077F, U+08A0-08FF, U+FB50-FDFF, U+FE70-FEFC';

const rules = (family: string, faces: Record<number, string>, letters = 'U+0-10FFFF') =>
  Object.entries(faces).map(
    ([weight, file]) =>
      `@font-face { font-family: "${family}"; font-weight: ${weight}; src: url("${file}"); font-display: swap; unicode-range: ${letters} }`,
  );

/** A browser then fetches only the weights that a page shows, and draws its text with another font until they are here. */
export function registerFontFaces() {
  if (typeof document === 'undefined') return;
  const both = arabicAndLatin();
  const sheet = document.createElement('style');
  sheet.textContent = [
    ...rules('Public Sans', latin()),
    // Public Sans has no Arabic letters: phones take them from another font by themselves, a browser is told which.
    ...rules('Public Sans', { ...both, 800: both[700] }, ARABIC_LETTERS),
    ...rules('IBM Plex Sans Arabic', both),
    `@font-face { font-family: ZelIcomoon; src: url("${icons}"); font-display: block }`,
  ].join('\n');
  document.head.append(sheet);
}
