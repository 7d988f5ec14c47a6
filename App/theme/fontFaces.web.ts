/** The address of each font file, by its weight. */
const facesOf = (): Record<string, Record<number, string>> => ({
  'Public Sans': {
    300: require('@expo-google-fonts/public-sans/300Light/PublicSans_300Light.ttf'),
    400: require('@expo-google-fonts/public-sans/400Regular/PublicSans_400Regular.ttf'),
    500: require('@expo-google-fonts/public-sans/500Medium/PublicSans_500Medium.ttf'),
    600: require('@expo-google-fonts/public-sans/600SemiBold/PublicSans_600SemiBold.ttf'),
    700: require('@expo-google-fonts/public-sans/700Bold/PublicSans_700Bold.ttf'),
    800: require('@expo-google-fonts/public-sans/800ExtraBold/PublicSans_800ExtraBold.ttf'),
  },
  'IBM Plex Sans Arabic': {
    300: require('@expo-google-fonts/ibm-plex-sans-arabic/300Light/IBMPlexSansArabic_300Light.ttf'),
    400: require('@expo-google-fonts/ibm-plex-sans-arabic/400Regular/IBMPlexSansArabic_400Regular.ttf'),
    500: require('@expo-google-fonts/ibm-plex-sans-arabic/500Medium/IBMPlexSansArabic_500Medium.ttf'),
    600: require('@expo-google-fonts/ibm-plex-sans-arabic/600SemiBold/IBMPlexSansArabic_600SemiBold.ttf'),
    700: require('@expo-google-fonts/ibm-plex-sans-arabic/700Bold/IBMPlexSansArabic_700Bold.ttf'),
  },
});

/** A browser then fetches only the weights that a page shows, and draws its text with another font until they are here. */
export function registerFontFaces() {
  if (typeof document === 'undefined') return;
  const rules = Object.entries(facesOf()).flatMap(([family, faces]) =>
    Object.entries(faces).map(
      ([weight, file]) =>
        `@font-face { font-family: "${family}"; font-weight: ${weight}; src: url("${file}"); font-display: swap }`,
    ),
  );
  const sheet = document.createElement('style');
  sheet.textContent = rules.join('\n');
  document.head.append(sheet);
}
